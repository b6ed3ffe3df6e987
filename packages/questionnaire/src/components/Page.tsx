import { isSmallScreen } from '@kelvo/app-config/constants';
import { ColorText } from '@kelvo/core/UI/markup';
import { SafeAreaViewWithInsets } from '@kelvo/core/UI/layouts';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

interface PageProps {
  picture: ReactNode;
  /** A small line above the title. */
  header: string;
  /** May contain our text markup, like `text`. */
  title: string;
  text: string;
  children?: ReactNode;
  /** Fixed at the bottom, so that they stay visible while the user scrolls. */
  buttons: ReactNode;
}

/** The title and text may contain our text markup. */
export function Introduction({ header, title, text }: Pick<PageProps, 'header' | 'title'> & { text?: string }) {
  const { colors, fonts, typography } = getTheme();
  const headline = { fontSize: isSmallScreen() ? 19 : 21, lineHeight: isSmallScreen() ? 26 : 30, fontFamily: fonts.medium };
  const body = { ...typography.normal, color: typography.color };
  return (
    <View style={styles.introduction}>
      <Text type="small" style={{ color: colors.darkGrey }}>
        {header}
      </Text>
      <View role="heading" aria-level={1}>
        <ColorText regularTextStyle={{ ...headline, color: colors.dusk }} coloredTextStyle={headline} boldTextStyle={headline}>
          {title}
        </ColorText>
      </View>
      {Boolean(text) && (
        <ColorText regularTextStyle={body} coloredTextStyle={body} boldTextStyle={{ ...body, fontFamily: fonts.semibold }}>
          {text}
        </ColorText>
      )}
    </View>
  );
}

/** A page between the questions, with a picture, a text and buttons. */
export function Page({ picture, children, buttons, ...texts }: PageProps) {
  return (
    <View style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.picture}>{picture}</View>
        <Introduction {...texts} />
        {children}
      </ScrollView>
      <SafeAreaViewWithInsets edges={['bottom']} style={styles.buttons}>
        {buttons}
      </SafeAreaViewWithInsets>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 24, gap: 24 },
  picture: { alignItems: 'center' },
  introduction: { gap: 8 },
  buttons: { paddingHorizontal: 24, paddingVertical: 12, gap: 4 },
});
