import { MAX_TEXT_SCALE, scaleTextStyle } from '@kelvo/platform/textScale';
import { getTheme } from '@kelvo/theme';
import { type Ref } from 'react';
import { Text as PlatformText, type TextProps } from 'react-native';

export type TextType = 'header1' | 'header2' | 'header3' | 'header4' | 'header5' | 'normal' | 'small';

export interface ThemedTextProps extends TextProps {
  ref?: Ref<PlatformText>;
  type?: TextType;
  /** Adds the usual margin below the text. */
  gutterBottom?: boolean;
}

export function Text({ type = 'normal', gutterBottom = false, style, maxFontSizeMultiplier, ...rest }: ThemedTextProps) {
  const { typography, colors, spacing } = getTheme();
  const isHeader = type.startsWith('header');
  const gutter = isHeader ? spacing.md : spacing.sm;
  const maxScale = maxFontSizeMultiplier || MAX_TEXT_SCALE;
  // `minWidth: 0` lets long words break. Otherwise they would push elements beside the text, such as a delete button, off the screen.
  const base = { color: isHeader ? colors.dusk : typography.color, minWidth: 0 };
  return (
    <PlatformText
      {...rest}
      maxFontSizeMultiplier={maxScale}
      style={scaleTextStyle([typography[type], base, gutterBottom && { marginBottom: gutter }, style], maxScale)}
    />
  );
}
