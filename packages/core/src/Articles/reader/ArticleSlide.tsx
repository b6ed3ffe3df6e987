/*
 * Shows one stored slide as a scrolling page: a picture with a large slide number, then the
 * article's title, the slide's heading and its text. All content comes from the props, so the page
 * loads nothing but the picture. Without a picture, the number is left out too, and an empty space
 * keeps the texts clear of the top inset.
 */
import { getTheme, markdownStyles, SCREEN_HEIGHT, SCREEN_WIDTH } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Markdown } from '../../Markdown';
import { useInsets } from '../../UI/layouts';
import { resizedCloudinaryImage, ServerImage } from '../../UI/pictures';
import { Text } from '../../UI/text';

/**
 * The slide's own texts, along with what it needs from the article around it.
 */
export interface ArticleSlideProps {
  /**
   * Null, undefined and an empty string all lead to the layout without a picture.
   */
  image?: string | null;
  heading: string;
  /** Markdown. */
  content: string;
  /**
   * Repeated in small type above the heading of each slide.
   */
  articleTitle: string;
  /**
   * Counts from 0, while the number on the picture counts from 1: index 2 is shown as 3.
   */
  index: number;
}

/** One slide of an article that is stored on the phone. */
export function ArticleSlide({ image, heading, content, articleTitle, index }: ArticleSlideProps) {
  // Used only without a picture. A picture starts at the very top of the page, behind the status
  // bar.
  const { top } = useInsets();
  const { colors, fonts } = getTheme();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {image ? (
        <View style={styles.picture}>
          <ServerImage
            accessibilityLabel=""
            source={resizedCloudinaryImage({ url: image, width: SCREEN_WIDTH })}
            contentFit="cover"
            style={StyleSheet.absoluteFill}
          />
          <Text aria-hidden maxFontSizeMultiplier={1} style={[styles.number, { color: colors.white, fontFamily: fonts.semibold }]}>
            {index + 1}
          </Text>
        </View>
      ) : (
        <View style={{ height: top }} />
      )}
      <View style={styles.texts}>
        <Text style={styles.title}>{articleTitle}</Text>
        <Text role="heading" aria-level={2} style={[styles.heading, { color: colors.dusk, fontFamily: fonts.semibold }]}>
          {heading}
        </Text>
        <Markdown styles={markdownStyles({ fontFamily: fonts.regular, fontSize: 16, lineHeight: 24, color: colors.dusk2 })}>
          {content}
        </Markdown>
      </View>
    </ScrollView>
  );
}

/**
 * The image fills `picture` absolutely and so takes no part in its layout, which leaves the number
 * centred on top of it. On a screen 840 points high, the picture gets 840 / 2.4 = 350 points.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  picture: { width: '100%', height: SCREEN_HEIGHT / 2.4, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  number: { fontSize: 190, lineHeight: 220, opacity: 0.85 },
  texts: { padding: 20, gap: 8 },
  title: { fontSize: 12, lineHeight: 16 },
  heading: { fontSize: 24, lineHeight: 32 },
});
