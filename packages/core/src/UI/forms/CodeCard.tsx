import { getTheme, SCREEN_WIDTH } from '@kelvo/theme';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { TemplateTouchable } from '../buttons';
import { Text } from '../text';

export interface CodeCardProps {
  code?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  testID?: string;
  accessibilityLabel?: string;
  bgColor?: string;
  borderColor?: string;
  textColor?: string;
}

/** Smaller on narrow phones, so that three groups of four letters always fit on one line. */
const LETTER_SPACING = SCREEN_WIDTH < 360 ? 3 : 5;

/** A code to keep, such as the recovery code; a press usually copies it. */
export function CodeCard({
  code = '',
  style,
  onPress,
  testID = '',
  accessibilityLabel = '',
  bgColor,
  borderColor,
  textColor,
}: CodeCardProps) {
  const { colors, fonts } = getTheme();
  return (
    <TemplateTouchable
      onPress={() => {
        onPress?.();
      }}
      testID={testID}
      accessibilityLabel={accessibilityLabel || undefined}
      style={[styles.card, { backgroundColor: bgColor ?? colors.yellowBg, borderColor: borderColor ?? colors.yellowBorder }, style]}
    >
      <Text maxFontSizeMultiplier={1} style={[styles.code, { fontFamily: fonts.sourceCodeProSemiBold, color: textColor ?? colors.black }]}>
        {code}
      </Text>
    </TemplateTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 16,
    borderRadius: 16,
    borderWidth: 2,
    borderStyle: 'dashed',
  },
  // No `fontWeight`: the font is semibold already, and the browser would thicken its letters.
  code: { fontSize: 26, lineHeight: 30, textAlign: 'center', letterSpacing: LETTER_SPACING },
});
