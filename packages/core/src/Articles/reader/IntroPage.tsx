import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { type Drawing } from '../../Images';
import { useFormatMessage } from '../../Language';
import { Markdown } from '../../Markdown';
import { TemplateButton } from '../../UI/buttons';
import { useInsets } from '../../UI/layouts';
import { ColorText } from '../../UI/markup';
import { resizedCloudinaryImage, ServerImage } from '../../UI/pictures';
import { Text } from '../../UI/text';
import { ArticleTypes, getArticleTitleFromType } from '../articleTypes';
import { getDuration } from '../model/duration';
import { markdownStyles } from '../model/markdownStyles';
import { type ShownArticle } from './kinds';

interface HeaderImageProps {
  url: string;
  /** The width in points for which the picture is resized. Omitted: the picture is loaded in its original size. */
  width?: number;
  Overlay: Drawing;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A photo with a decorative overlay. */
export function HeaderImage({ url, width, Overlay, style, children }: HeaderImageProps) {
  return (
    <View style={[styles.picture, style]}>
      <ServerImage
        accessibilityLabel=""
        source={resizedCloudinaryImage({ url, width })}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <Overlay width="100%" height="100%" preserveAspectRatio="none" style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

function Kind({ article: { type, duration } }: { article: ShownArticle }) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const minutes = getDuration({ type: ArticleTypes.text, duration });
  const length = duration ? `| ${formatMessage({ id: '_common.minutesAbbreviated', defaultMessage: '{minutes} min.' }, { minutes })}` : '';
  return (
    <Text style={[styles.kind, { color: colors.dusk, fontFamily: fonts.semibold }]}>
      {formatMessage(getArticleTitleFromType(type))} {length}
    </Text>
  );
}

export interface IntroButton {
  title: string;
  onPress: () => void;
}

interface IntroPageProps {
  article: ShownArticle;
  header: ReactNode;
  /** Shown between the text and the button. */
  children?: ReactNode;
  button?: IntroButton;
}

/** The first page of an article: what it is about, how long it takes, and a button to open it. */
export function IntroPage({ article, header, children, button }: IntroPageProps) {
  const { colors, fonts } = getTheme();
  const insets = useInsets();
  return (
    <ScrollView testID="articleIntro" contentContainerStyle={styles.page}>
      {header}
      <View style={styles.texts}>
        <View role="heading" aria-level={1}>
          <ColorText regularTextStyle={[styles.title, { color: colors.dusk, fontFamily: fonts.recoletaBold }]}>{article.title}</ColorText>
        </View>
        {Boolean(article.subtitle) && <Text style={styles.subtitle}>{article.subtitle}</Text>}
        <Kind article={article} />
        {Boolean(article.intro) && <Markdown styles={markdownStyles}>{article.intro ?? ''}</Markdown>}
      </View>
      <View style={styles.spacer} />
      {children}
      <View style={[styles.button, { paddingBottom: insets.bottom + 16 }]}>
        {button && <TemplateButton {...button} testID="articleIntroButton" />}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  picture: { width: '100%', aspectRatio: 3 / 2 },
  texts: { paddingHorizontal: 20, paddingTop: 16, gap: 8 },
  title: { fontSize: 28, lineHeight: 36 },
  subtitle: { fontSize: 18, lineHeight: 26 },
  kind: { fontSize: 12, lineHeight: 16, textTransform: 'uppercase', marginBottom: 8 },
  spacer: { flexGrow: 1 },
  button: { paddingHorizontal: 16, paddingTop: 16 },
});
