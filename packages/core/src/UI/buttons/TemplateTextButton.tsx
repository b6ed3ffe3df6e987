/*
 * Shows a button made of text alone, with an optional line below it. While loading, a spinner
 * stands in for the title and the button is announced as busy. A press first blocks further taps
 * and then calls the caller's handler, if there is one.
 */
import { refuseTaps } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View, type FlexAlignType, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '../text';
import { Spinner } from '../loading';
import { Touchable } from './Touchable';

export interface TemplateTextButtonProps {
  title: string;
  onPress?: () => void;
  underline?: boolean;
  /**
   * Places the title or spinner within the full width of the button. The line below centres itself
   * and doesn't follow this value.
   */
  alignItems?: FlexAlignType;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  isLoading?: boolean;
  /**
   * Applied last, so it can override the colour, the font and even the opacity that marks a
   * disabled title.
   */
  textStyle?: StyleProp<TextStyle>;
}

export function TemplateTextButton({
  title,
  onPress,
  underline = true,
  alignItems = 'center',
  disabled = false,
  style,
  testID,
  accessibilityLabel,
  isLoading = false,
  textStyle,
}: TemplateTextButtonProps) {
  const { colors, fonts } = getTheme();
  return (
    <Touchable
      accessibilityLabel={title || accessibilityLabel}
      disabled={disabled}
      aria-busy={isLoading}
      hitSlop={10}
      onPress={({ currentTarget }) => {
        refuseTaps(currentTarget); // a double tap must not trigger the action twice
        onPress?.();
      }}
      testID={testID}
      style={[styles.button, { alignItems }, style]}
    >
      {isLoading ? (
        <Spinner color={colors.primary} style={styles.spinner} />
      ) : (
        <Text style={[styles.title, { color: colors.sea, fontFamily: fonts.sourceCodeProBold, opacity: disabled ? 0.4 : 1 }, textStyle]}>
          {title}
        </Text>
      )}
      {underline && <View style={[styles.line, { backgroundColor: colors.sea }]} />}
    </Touchable>
  );
}

/**
 * The line has a fixed width of 215, whatever the length of the title. It stays in place while
 * loading, since only the title is exchanged.
 */
const styles = StyleSheet.create({
  button: { width: '100%' },
  title: { textTransform: 'uppercase', marginVertical: 12 },
  // As high as the title, so that the layout doesn't shift when the spinner replaces it.
  spinner: { height: 48, justifyContent: 'center' },
  line: { alignSelf: 'center', width: 215, height: 1 },
});
