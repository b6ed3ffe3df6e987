import { SCREEN_WIDTH } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCurrentProgram } from '../../Account';
import { VideoIntroOverlay } from '../../Images/Articles';
import { PlayIconSvg } from '../../Images/ProgramIllustrations/marks';
import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { resizedCloudinaryImage, ServerImage } from '../../UI/pictures';
import { VideoView } from '../players/VideoView';
import { HeaderImage, type IntroButton, IntroPage } from './IntroPage';
import { isArticle, type ShownArticle } from './kinds';

export interface CarouselVideoIntroProps {
  article: ShownArticle;
  /** Opens the chapters. */
  onOpen: () => void;
  onFinish: () => void;
}

/** Offers the video. If the article has no chapters, the user can finish it here after opening the video. */
export function CarouselVideoIntro({ article, onOpen, onFinish }: CarouselVideoIntroProps) {
  const formatMessage = useFormatMessage();
  const { programId } = useCurrentProgram();
  const [view, setView] = useState<'content' | 'video'>('content');
  const [wasOpened, setOpened] = useState(false);
  const { id, image, video_thumbnail: thumbnail, title, subtitle, chapters, duration, video, captions } = article;
  const openVideo = () => {
    setOpened(true);
    setView('video');
  };
  const watch = formatMessage({ id: 'articles.article.watchVideo', defaultMessage: 'Watch Video' });
  const button = (): IntroButton => {
    if (chapters?.length) {
      return { title: formatMessage({ id: '_common.continue', defaultMessage: 'Continue' }), onPress: onOpen };
    }
    return wasOpened
      ? { title: formatMessage({ id: 'articles.article.finish', defaultMessage: 'Finish' }), onPress: onFinish }
      : { title: watch, onPress: openVideo };
  };
  const preview = thumbnail || image;
  return (
    <>
      <IntroPage
        article={article}
        header={
          image &&
          thumbnail && (
            <HeaderImage url={image} width={SCREEN_WIDTH} Overlay={VideoIntroOverlay}>
              <View style={styles.edge} />
            </HeaderImage>
          )
        }
        button={button()}
      >
        <Button testID="articleVideoPreview" accessibilityLabel={watch} onPress={openVideo} style={styles.preview}>
          {preview ? (
            <ServerImage
              accessibilityLabel=""
              source={resizedCloudinaryImage({ url: preview, width: SCREEN_WIDTH })}
              contentFit="cover"
              style={[StyleSheet.absoluteFill, styles.rounded]}
            />
          ) : null}
          {/* Without this `View`, the icon would be behind the picture, which is positioned absolutely. */}
          <View>
            <PlayIconSvg />
          </View>
        </Button>
      </IntroPage>
      {view === 'video' && isArticle(article) && (
        <VideoView
          programId={programId}
          image={image}
          duration={Number(duration) || 0}
          videoUrl={video ?? ''}
          title={title}
          subtitle={subtitle}
          captionUrl={captions}
          timeKey={`${id}videoTime`}
          onDismissed={() => {
            setView('content');
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, left: 0, right: 0, height: 2, backgroundColor: '#fff' },
  preview: { width: '100%', aspectRatio: 16 / 9, marginTop: 16 },
  rounded: { borderRadius: 8 },
});
