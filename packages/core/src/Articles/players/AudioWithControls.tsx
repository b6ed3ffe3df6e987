import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { useSound } from '@kelvo/platform/audio';
import { ColorText } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useCurrentProgram } from '../../Account';
import { ExerciseScene } from '../../Images/Articles';
import { useFormatMessage } from '../../Language';
import { useInsets } from '../../UI/layouts';
import { FullScreen } from '../../UI/modals';
import { Text } from '../../UI/text';
import { NotFound } from '../components/NotFound';
import { AudioSettings } from './AudioSettings';
import { trackOf } from './backgroundMusic';
import { BackgroundMusicPicker } from './BackgroundMusicPicker';
import { ExerciseControls, SKIP_SECONDS } from './ExerciseControls';
import { SeekBar } from './SeekBar';
import { readPosition, writePosition } from './storedPosition';
import { useAudioSettings } from './useAudioSettings';
import { useExerciseHeader } from './useExerciseHeader';

export interface AudioWithControlsProps {
  articleId?: number;
  /** The URL of the voice recording. When it is empty, no music is played either. */
  audioUrl: string;
  /** Seconds. */
  duration: number;
  title: string;
  subtitle: string;
  isPaused: boolean;
  /** Toggles between playing and pause. */
  audioAction: () => void;
  onProgress: (seconds: number) => void;
  onEnd: () => void;
  onError: () => void;
}

/** A guided exercise: a voice over music. */
export function AudioWithControls(props: AudioWithControlsProps) {
  const { articleId, audioUrl, duration, title, subtitle, isPaused, audioAction, onProgress, onEnd, onError } = props;
  const formatMessage = useFormatMessage();
  const { fonts } = getTheme();
  const insets = useInsets();
  const { programId } = useCurrentProgram();
  const timeKey = `${articleId}${programId}audioTime`;
  const { volumes, writeVolumes, selectedMusic, pickMusic } = useAudioSettings();
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const [isSeeking, setSeeking] = useState(false);
  const [wasPlayed, setPlayed] = useState(false);
  const [hasSettings, setSettings] = useState(false);
  const [currentTime, setCurrentTime] = useState(0);

  const report = (error: unknown) => {
    const extra = { audioUrl, section: 'AudioWithControls', articleId, programId };
    SentryUtil.captureException(error, { extra });
  };
  const isFromElsewhere = audioUrl !== '' && !audioUrl.includes('cloudinary');
  useEffect(() => {
    if (isFromElsewhere) {
      SentryUtil.captureException(new Error('audio url might not be in correct format'), {
        extra: { audioUrl, section: 'AudioWithControls', articleId, programId },
      });
    }
  }, [isFromElsewhere, audioUrl, articleId, programId]);

  const isPlaying = !isPaused && !isSeeking;
  const hasSound = duration > 0 && audioUrl !== '';
  const voice = useSound({
    source: hasSound && !hasFailed ? audioUrl : undefined,
    isPlaying,
    volume: volumes.voice,
    onLoad: () => {
      setLoading(false);
      if (currentTime > 0) {
        voice.seekTo(currentTime); // continues where the connection was lost
      }
    },
    onProgress: (seconds) => {
      if (wasPlayed && !isSeeking) {
        setCurrentTime(seconds);
        onProgress(seconds);
      }
    },
    onEnd: () => {
      onEnd();
      voice.seekTo(0);
    },
    onError: (error) => {
      report(error);
      setFailed(true);
      setLoading(false);
      if (!isPaused) {
        audioAction();
      }
      onError();
    },
  });
  useSound({
    source: hasSound && selectedMusic !== undefined ? trackOf(selectedMusic).asset : undefined,
    isPlaying,
    volume: volumes.music,
    isLooping: true,
    onError: report,
  });

  // Read in advance: on some phones, playback must start synchronously with the user's tap.
  const resume = useRef(0);
  useEffect(() => {
    void readPosition(timeKey).then((position) => {
      resume.current = position;
    });
  }, [timeKey]);
  useEffect(() => {
    if (wasPlayed) {
      void writePosition(timeKey, currentTime);
    }
  }, [wasPlayed, timeKey, currentTime]);

  const goTo = (seconds: number) => {
    const target = Math.min(duration, Math.max(0, seconds));
    setCurrentTime(target);
    voice.seekTo(target);
  };
  const press = () => {
    if (hasFailed) {
      setFailed(false); // loads the recording again
      setLoading(true);
    }
    if (!wasPlayed) {
      setPlayed(true);
      goTo(resume.current < duration - SKIP_SECONDS ? resume.current : 0);
    }
    audioAction();
  };

  useExerciseHeader({ isPaused, audioAction, openSettings: () => setSettings(true) });

  if (!(duration > 0)) {
    return <NotFound />;
  }
  const pick = formatMessage({ id: 'articles.audio.pickMusic', defaultMessage: 'Pick Music:' });
  const warning = formatMessage({
    id: 'articles.audio.warning',
    defaultMessage: 'Make sure you are in a safe environment where you can focus.',
  });
  return (
    <View style={styles.page}>
      <ExerciseScene width="100%" height="100%" preserveAspectRatio="xMidYMid slice" style={StyleSheet.absoluteFill} />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: insets.top + 72, paddingBottom: insets.bottom + 32 }]}>
        <View style={styles.texts}>
          <View role="heading" aria-level={1}>
            <ColorText textStyle={styles.centred} regularTextStyle={[styles.title, { fontFamily: fonts.recoletaBold }]}>
              {title}
            </ColorText>
          </View>
          <Text style={[styles.white, styles.centred]}>{wasPlayed ? subtitle : warning}</Text>
        </View>
        {!wasPlayed && selectedMusic !== undefined && (
          <View style={styles.music}>
            <Text style={[styles.white, styles.centred]}>{pick}</Text>
            <BackgroundMusicPicker label={pick} selectedMusic={selectedMusic} onPicked={pickMusic} />
          </View>
        )}
        <ExerciseControls
          isLoading={isLoading}
          isPaused={isPaused}
          onToggle={press}
          canSkip={wasPlayed}
          onSkip={(seconds) => {
            goTo(currentTime + seconds);
          }}
        />
        {wasPlayed && (
          <SeekBar
            duration={duration}
            currentTime={currentTime}
            onSeekStart={() => {
              setSeeking(true);
            }}
            onSeek={(seconds) => {
              goTo(seconds);
              setSeeking(false);
            }}
          />
        )}
      </ScrollView>
      <FullScreen
        isVisible={hasSettings}
        reachesTop
        label={formatMessage({ id: 'articles.audio.settings', defaultMessage: 'Settings' })}
        dismiss={() => {
          setSettings(false);
        }}
      >
        <AudioSettings
          audioVolume={volumes.voice}
          musicVolume={volumes.music}
          writeVolumes={writeVolumes}
          selectedMusic={selectedMusic}
          onMusicPicked={pickMusic}
          closeSettings={() => {
            setSettings(false);
          }}
        />
      </FullScreen>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 24, gap: 24, justifyContent: 'space-between' },
  texts: { gap: 12 },
  title: { color: '#fff', fontSize: 28, lineHeight: 36 },
  white: { color: '#fff' },
  centred: { textAlign: 'center' },
  music: { gap: 12 },
});
