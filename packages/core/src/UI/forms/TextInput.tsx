import { MAX_TEXT_SCALE, scaledText } from '@kelvo/platform/textScale';
import { getTheme } from '@kelvo/theme';
import { type Ref } from 'react';
import { TextInput as PlatformTextInput, type TextInputProps } from 'react-native';

/** Phones zoom into a field whose text is smaller. */
const SMALLEST_TEXT = 16;

export type FormTextInputProps = TextInputProps & { ref?: Ref<PlatformTextInput> };

export function TextInput({ style, maxFontSizeMultiplier, ...rest }: FormTextInputProps) {
  const maxScale = maxFontSizeMultiplier || MAX_TEXT_SCALE;
  const { colors, spacing, typography } = getTheme();
  const { fontSize, fontFamily, lineHeight } = typography.normal;
  return (
    <PlatformTextInput
      placeholderTextColor={typography.color}
      underlineColorAndroid="transparent"
      maxFontSizeMultiplier={maxScale}
      // Else browsers keep what stands in a field in files of their own, to bring it back after a crash: there anybody could read it.
      // In capitals: Android's keyboards would take the small word as a wish for no suggestions and no corrections.
      autoComplete={'OFF' as 'off'}
      {...rest}
      style={scaledText(
        [
          {
            marginBottom: spacing.md,
            borderWidth: 1,
            borderColor: colors.paleLilac,
            borderRadius: 4,
            padding: spacing.sm,
            fontSize,
            fontFamily,
            lineHeight,
            outlineColor: colors.sea,
          },
          style,
        ],
        maxScale,
        SMALLEST_TEXT,
      )}
    />
  );
}
