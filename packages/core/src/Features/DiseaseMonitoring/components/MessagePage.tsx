import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TemplateButton } from '../../../UI/buttons';
import { SafeAreaViewWithInsets, ScrollViewWithHint } from '../../../UI/layouts';
import { ColorText } from '../../../UI/markup';
import { Text } from '../../../UI/text';

interface MessagePageProps {
  header?: ReactNode;
  picture?: ReactNode;
  heading: string;
  /** `title` and `text` may contain markup such as "[b]bold[/b]", see `ColorText`. */
  title?: string;
  text?: string;
  children?: ReactNode;
  button: { title: string; onPress: () => void; testID: string; accessibilityLabel?: string };
}

/** Makes the scroll view focusable, so that the arrow keys scroll it even when the page has no other focusable content. */
const byKeyboard: object = { tabIndex: 0 };

/** The layout of the screens before and after the questions: introduction, result, and information about the flare-up mode. */
export function MessagePage({ header, picture, heading, title, text, children, button }: MessagePageProps) {
  const { colors, fonts, spacing } = getTheme();
  const large = { fontSize: 24, lineHeight: 32, fontFamily: fonts.semibold };
  const normal = { fontSize: 16, lineHeight: 24 };
  return (
    <View style={[styles.page, { backgroundColor: colors.white }]}>
      {header}
      <ScrollViewWithHint {...byKeyboard} contentContainerStyle={styles.scroll}>
        {!header && <SafeAreaViewWithInsets edges={['top']} />}
        {picture && <View style={[styles.picture, { marginVertical: spacing.lg }]}>{picture}</View>}
        <View style={[styles.texts, !picture && { paddingTop: spacing.lg }]}>
          <Text type="small" style={{ color: colors.darkGrey, fontFamily: fonts.medium }}>
            {heading}
          </Text>
          <View role="heading" aria-level={1}>
            <ColorText regularTextStyle={[large, { color: colors.black }]} coloredTextStyle={large}>
              {title}
            </ColorText>
          </View>
          <ColorText
            regularTextStyle={[normal, { color: colors.dusk2, fontFamily: fonts.regular }]}
            boldTextStyle={[normal, { color: colors.black, fontFamily: fonts.semibold }]}
          >
            {text}
          </ColorText>
          {children}
        </View>
      </ScrollViewWithHint>
      <SafeAreaViewWithInsets edges={['bottom']} style={styles.bottom}>
        <TemplateButton {...button} />
      </SafeAreaViewWithInsets>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flexGrow: 1 },
  picture: { alignItems: 'center' },
  texts: { paddingHorizontal: 24, paddingBottom: 24, gap: 12 },
  bottom: { paddingHorizontal: 24, paddingVertical: 16 },
});
