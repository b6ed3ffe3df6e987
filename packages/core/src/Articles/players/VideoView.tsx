import { programFilesPath } from '@kelvo/app-config/constants';
import { files } from '@kelvo/platform/files';
import { useMediaControls } from '@kelvo/platform/mediaControls';
import { Video, type VideoHandle } from '@kelvo/platform/video';
import { getTheme } from '@kelvo/theme';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useAutomaticLogout } from '../../Features/TwoFactorAuthentication';
import { PlayIconSvg } from '../../Images/ProgramIllustrations/marks';
import { useFormatMessage } from '../../Language';
import { RoundCloseButton } from '../../UI/buttons';
import { useInsets } from '../../UI/layouts';
import { Layer } from '../../UI/modals';
import { useFileUrl } from '../../UI/pictures';
import { NotFound } from '../components/NotFound';
import { cueAt, useCaptions } from './captions';
import { readPosition, writePosition } from './storedPosition';
import { useControlsVisibility } from './useControlsVisibility';
import { useNetworkAlert } from './useNetworkAlert';
import { VideoCaption } from './VideoCaption';
import { BottomBar, Shade, TopBar } from './VideoControls';
import { Loading } from '../../UI/loading';

export interface VideoViewProps {
  /** Seconds. */
  duration: number;
  title?: string;
  subtitle?: string;
  videoUrl: string;
  /** A picture for the phone's lock screen. */
  image?: string | null;
  captionUrl?: string | null;
  /** The video may have been downloaded into this program's folder. */
  programId: number;
  /** The key under which the playback position is stored. */
  timeKey: string;
  onEnd?: () => void;
  onDismissed: () => void;
}

const SEEK_MS = 500;

/** The path of the video on the phone if the program was downloaded, otherwise its URL. */
async function sourceOf(videoUrl: string, programId: number): Promise<string> {
  const file = `${programFilesPath}${programId}/${videoUrl.split('/').at(-1)}`;
  return (await files.exists(file).catch(() => false)) ? file : videoUrl;
}

/** The source of the video and its start position in seconds. `source` is `undefined` until both are known. */
function useStart({ videoUrl, programId, timeKey }: VideoViewProps) {
  const [start, setStart] = useState<{ source: string; position: number }>();
  useEffect(() => {
    let isCurrent = true;
    void Promise.all([sourceOf(videoUrl, programId), readPosition(timeKey)]).then(([source, position]) => {
      if (isCurrent) {
        setStart({ source, position });
      }
    });
    return () => {
      isCurrent = false;
    };
  }, [videoUrl, programId, timeKey]);
  return { source: useFileUrl(start?.source), position: start?.position ?? 0 };
}

function Player(props: VideoViewProps) {
  const { duration, title, subtitle, image, captionUrl, timeKey, onEnd, onDismissed } = props;
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const { source, position } = useStart(props);
  const captions = useCaptions(captionUrl);
  const controls = useControlsVisibility();
  const tellOfNetwork = useNetworkAlert();
  const { onActivity } = useAutomaticLogout();
  const video = useRef<VideoHandle>(null);
  const [isLoading, setLoading] = useState(true);
  const [isPaused, setPaused] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const [tries, setTries] = useState(0);
  const [isSeeking, setSeeking] = useState(false);
  const [seconds, setSeconds] = useState<number>();
  const seek = useRef<ReturnType<typeof setTimeout>>(undefined);
  const letGo = useRef<ReturnType<typeof setTimeout>>(undefined);
  const currentTime = seconds ?? position;

  useEffect(
    () => () => {
      clearTimeout(seek.current);
      clearTimeout(letGo.current);
    },
    [],
  );

  const pause = () => {
    setPaused(true);
    controls.show();
  };
  const play = () => {
    setPaused(false);
    controls.hideSoon();
  };
  const fail = () => {
    setFailed(true);
    setLoading(false);
    pause();
    tellOfNetwork();
  };
  const toggle = () => {
    if (hasFailed) {
      setFailed(false);
      setLoading(true);
      setTries(tries + 1);
    } else if (!isLoading) {
      (isPaused ? play : pause)();
    }
  };
  const seekTo = (target: number) => {
    clearTimeout(seek.current);
    setSeconds(target);
    seek.current = setTimeout(() => video.current?.seek(target), SEEK_MS);
  };
  const slide = (isSliding: boolean) => {
    clearTimeout(letGo.current);
    if (isSliding) {
      setSeeking(true);
      controls.show(); // the controls must not disappear while the user drags the thumb
    } else {
      letGo.current = setTimeout(() => {
        setSeeking(false);
      }, SEEK_MS);
      if (!isPaused) {
        controls.hideSoon();
      }
    }
  };
  const arrive = (at: number) => {
    setSeconds(at);
    void writePosition(timeKey, at);
  };
  useMediaControls({
    title: title ?? '',
    artist: subtitle,
    artwork: image ?? undefined,
    onPlay: play,
    onPause: pause,
    onSeek: seekTo,
  });

  return (
    <View style={styles.screen}>
      {source !== undefined && (
        <Video
          key={tries} // remounts the video on a retry, because it never recovers from a lost connection by itself
          ref={video}
          source={source}
          isPaused={isPaused || isSeeking}
          onLoad={() => {
            setLoading(false);
            video.current?.seek(currentTime);
            play();
          }}
          onProgress={(at) => {
            // While the user drags the thumb, the video still reports the old position.
            if (!isSeeking) {
              arrive(at);
              onActivity(); // watching counts as activity, so that the user isn't signed out
            }
          }}
          onSeek={arrive}
          onEnd={() => {
            onEnd?.();
            pause();
            void writePosition(timeKey, 0).then(onDismissed);
          }}
          onError={fail}
          onRefused={pause}
        />
      )}
      <View style={StyleSheet.absoluteFill}>
        {isPaused ? (
          <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.dusk2, opacity: 0.3 }]} />
        ) : (
          controls.isVisible && (
            <>
              <Shade isBelow={false} />
              <Shade isBelow />
            </>
          )
        )}
        {controls.isVisible && <TopBar title={title} subtitle={subtitle} captions={captions.cues.length > 0 ? captions : undefined} />}
        {isLoading ? (
          <View style={styles.middle}>
            <Loading size="large" color={colors.white} />
          </View>
        ) : (
          <Pressable
            role="button"
            testID="videoArea"
            accessibilityLabel={formatMessage({ id: isPaused ? 'articles.player.play' : 'articles.player.pause' })}
            onPress={toggle}
            style={styles.middle}
          >
            {isPaused && <PlayIconSvg />}
          </Pressable>
        )}
        {controls.isVisible && (
          <BottomBar {...{ duration, currentTime, isPaused }} onToggle={toggle} onSlide={slide} onSeek={seekTo} onClose={onDismissed} />
        )}
      </View>
      {captions.isOn && <VideoCaption text={cueAt(captions.cues, currentTime)} />}
    </View>
  );
}

/** Plays a video in full screen, from the position where the user left it. */
export function VideoView(props: VideoViewProps) {
  const { duration, title, onDismissed } = props;
  const { top } = useInsets();
  return (
    <Layer isVisible label={title} onBack={onDismissed}>
      {duration > 0 ? (
        <Player {...props} />
      ) : (
        <View style={[styles.screen, { backgroundColor: getTheme().colors.white }]}>
          <NotFound />
          <RoundCloseButton onPress={onDismissed} style={[styles.close, { top: top + 12 }]} />
        </View>
      )}
    </Layer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 16 },
});
