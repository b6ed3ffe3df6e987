/*
 * Lays out one tip as a scrolling page: a picture with a round number badge, the texts, and the
 * button to continue. The carousel supplies the position and the callbacks, which go on to
 * `ChapterButton`, so the page itself doesn't know how paging works. Without a picture, there is
 * no badge either, just a small gap at the top.
 */
import { getTheme, markdownStyles } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TipsOverlaySvg } from '../../Images/Articles';
import { Markdown } from '../../Markdown';
import { useInsets } from '../../UI/layouts';
import { ColorText } from '../../UI/markup';
import { Text } from '../../UI/text';
import { type CarouselItem } from './CarouselArticleContainer';
import { ChapterButton } from './ChapterButton';
import { HeaderImage } from './IntroPage';

/**
 * Takes the position and callbacks from `CarouselItem`, but the chapter as separate texts, so the
 * page doesn't depend on the shape of a chapter.
 */
export interface CarouselSliderItemProps extends Omit<CarouselItem, 'chapter'> {
  title: string;
  heading: string;
  content: string;
  image?: string | null;
}

/** One page of an article with several tips. */
export function CarouselSliderItem({ title, heading, content, image, index, isLast, onNext, onFinish }: CarouselSliderItemProps) {
  const { colors, fonts, typography } = getTheme();
  // Only the bottom inset is used. With an inset of 34, the button ends 34 + 16 = 50 points above
  // the edge of the screen.
  const insets = useInsets();
  return (
    <ScrollView testID={`articleSlide_${index}`} contentContainerStyle={styles.page}>
      {image ? (
        <HeaderImage url={image} Overlay={TipsOverlaySvg}>
          <View aria-hidden style={[styles.badge, { backgroundColor: colors.lavender }]}>
            <Text maxFontSizeMultiplier={1} style={[styles.number, { color: colors.white, fontFamily: fonts.recoletaBold }]}>
              {index + 1}.
            </Text>
          </View>
        </HeaderImage>
      ) : (
        <View style={styles.top} />
      )}
      <View style={styles.texts}>
        <ColorText regularTextStyle={[styles.title, { color: colors.dusk }]}>{title}</ColorText>
        <Text role="heading" aria-level={2} style={[styles.heading, { color: colors.dusk, fontFamily: fonts.recoletaBold }]}>
          {heading}
        </Text>
        <Markdown styles={markdownStyles({ ...typography.normal, color: typography.color })}>{content}</Markdown>
      </View>
      <View style={[styles.button, { paddingBottom: insets.bottom + 16 }]}>
        <ChapterButton isLast={isLast} onNext={onNext} onFinish={onFinish} nextID="nextButton" />
      </View>
    </ScrollView>
  );
}

/**
 * The radius of `badge` is half its side, 36 of 72, which makes it a circle. Its size is fixed, so
 * the number inside ignores the user's font scaling. `texts` grows to push the button to the
 * bottom of short pages.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  top: { height: 24 },
  badge: {
    position: 'absolute',
    left: 20,
    bottom: 0,
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { fontSize: 36, lineHeight: 44 },
  texts: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 16, gap: 8 },
  title: { fontSize: 14, lineHeight: 20 },
  heading: { fontSize: 26, lineHeight: 34, marginBottom: 8 },
  button: { paddingHorizontal: 16, paddingTop: 16 },
});
