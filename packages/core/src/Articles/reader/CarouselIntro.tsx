/*
 * Fills the shared `IntroPage` with what a text article needs: a header and, if there are chapters
 * to open, a button. An article without chapters gets no button, so `onOpen` can't lead to an
 * empty carousel.
 */
import { SCREEN_WIDTH } from '@kelvo/theme';
import { View } from 'react-native';

import { ArticelIntroOverlay } from '../../Images/Articles';
import { useFormatMessage } from '../../Language';
import { useInsets } from '../../UI/layouts';
import { HeaderImage, IntroPage } from './IntroPage';
import { type ShownArticle } from './kinds';

/** The intro of a text article, with a button that opens the chapters. */
export function CarouselIntro({ article, onOpen }: { article: ShownArticle; onOpen: () => void }) {
  const formatMessage = useFormatMessage();
  // Height of the empty header that replaces a missing picture.
  const { top } = useInsets();
  return (
    <IntroPage
      article={article}
      header={
        article.image ? (
          <HeaderImage url={article.image} width={SCREEN_WIDTH} Overlay={ArticelIntroOverlay} />
        ) : (
          <View style={{ height: top }} />
        )
      }
      button={
        article.chapters?.length
          ? { title: formatMessage({ id: '_common.continue', defaultMessage: 'Continue' }), onPress: onOpen }
          : undefined
      }
    />
  );
}
