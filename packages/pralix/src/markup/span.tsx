import { typography } from '@kelvo/theme';
import { Image, Platform, StyleSheet, type ImageResizeMode, type StyleProp, type TextProps, type TextStyle } from 'react-native';

import { unescapeMarkup } from './escapeMarkup';
import { ColorTextFormatting, type ColorTextElement } from './elements';

const { BOLD, ITALIC, UNDERLINE, STRIKETHROUGH, NEW_LINE, IMAGE, LINKED_IMAGE } = ColorTextFormatting;

/** The part of a span's style that depends only on its tags. */
export const formatStyle = ({ formatting, color }: ColorTextElement, regularColor = 'black'): TextStyle => ({
  color: color ?? regularColor,
  fontWeight: formatting === BOLD ? 'bold' : 'normal',
  fontStyle: formatting === ITALIC ? 'italic' : 'normal',
  textDecorationLine: formatting === UNDERLINE ? 'underline' : formatting === STRIKETHROUGH ? 'line-through' : 'none',
});

/** Each weight of our font is a separate font family. Without this setting, the browser would make the bold family even bolder. */
export const noSmearedBold = Platform.OS === 'web' ? ({ fontSynthesisWeight: 'none' } as TextStyle) : undefined;

export function withRealBold(layers: StyleProp<TextStyle>): TextStyle {
  const style = StyleSheet.flatten(layers) ?? {};
  const { fontWeight, fontFamily = typography.regular } = style;
  const isLight = fontFamily === typography.regular || fontFamily === typography.medium;
  return fontWeight === 'bold' && isLight ? { ...style, fontFamily: typography.semibold } : style;
}

export const isPicture = ({ formatting }: ColorTextElement) => formatting === IMAGE || formatting === LINKED_IMAGE;

export const spanText = ({ value, formatting }: ColorTextElement) => unescapeMarkup(value) + (formatting === NEW_LINE ? '\n' : '');

export function InlinePicture({ element }: { element: ColorTextElement }) {
  const { value, formatting, imageSource, width, height, resizeMode } = element;
  return (
    <Image
      source={formatting === IMAGE ? { uri: value } : imageSource}
      style={{ width, height }}
      resizeMode={resizeMode as ImageResizeMode | undefined}
    />
  );
}

/**
 * Makes a span a link. The area around the link doesn't receive the press, even if the link has no handler: tapping a link in the label
 * of a check box must not tick the box.
 */
export function linkProps(press?: () => void): TextProps {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter') {
      event.stopPropagation();
      press?.();
    }
  };
  // React Native's types lack these properties of a text.
  const untyped = { onStartShouldSetResponder: () => true, ...(press && { onKeyDown }) };
  return { role: press && 'link', onPress: () => press?.(), ...untyped };
}
