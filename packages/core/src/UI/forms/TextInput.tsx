import { MAX_TEXT_SCALE, scaleTextStyle } from '@kelvo/platform/textScale';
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
      // Without "off", browsers save the field's text in their own files, to restore it after a crash. Anybody could read it there.
      // In capitals, because a lower-case "off" makes Android keyboards turn off suggestions and corrections.
      autoComplete={'OFF' as 'off'}
      {...rest}
      style={scaleTextStyle(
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
