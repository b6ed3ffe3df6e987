/*
 * Shows a filled button whose title gives way to a spinner while loading. A press passes the focus
 * check of `Touchable`, then the haptic hook of `TemplateTouchable`, and then the handler here,
 * which blocks further taps before it calls the caller.
 */
import { refuseTaps } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../text';
import { Spinner } from '../loading';
import { TemplateTouchable } from './TemplateTouchable';

export interface TemplateButtonProps {
  /**
   * Also serves as the spoken label. `accessibilityLabel` takes its place only when the title is
   * empty.
   */
  title: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /**
   * Blocks presses like `disabled`, but keeps the normal background: only `disabled` switches to
   * the paler colour.
   */
  loading?: boolean;
  testID?: string;
  accessibilityLabel?: string;
}

/** The full-width main button of most screens. */
export function TemplateButton({
  title,
  onPress,
  style,
  disabled = false,
  loading = false,
  testID,
  accessibilityLabel,
}: TemplateButtonProps) {
  const { colors, fonts } = getTheme();
  return (
    <TemplateTouchable
      activeOpacity={0.75}
      disabled={disabled || loading}
      onPress={({ currentTarget }) => {
        refuseTaps(currentTarget); // a double tap must not trigger the action twice
        onPress();
      }}
      testID={testID}
      accessibilityLabel={title || accessibilityLabel}
      aria-busy={loading}
      style={[styles.button, { backgroundColor: disabled ? colors.seaDisabled : colors.sea }, style]}
    >
      <Text style={[styles.title, { color: colors.white, fontFamily: fonts.sourceCodeProBold }, loading && styles.hidden]}>{title}</Text>
      {loading && <Spinner color={colors.white} style={[StyleSheet.absoluteFill, styles.spinner]} />}
    </TemplateTouchable>
  );
}

/**
 * While loading, the title is made transparent rather than removed, so the button keeps the size
 * that its text gives it. The spinner lies over it and fills the whole button.
 */
const styles = StyleSheet.create({
  button: {
    width: '100%',
    minHeight: 48,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { textTransform: 'uppercase', textAlign: 'center' },
  hidden: { opacity: 0 },
  spinner: { alignItems: 'center', justifyContent: 'center' },
});
