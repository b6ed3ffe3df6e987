import { typography } from '@kelvo/theme';
import { Image, Platform, StyleSheet, type ImageResizeMode, type StyleProp, type TextProps, type TextStyle } from 'react-native';

import { shownText } from './asTyped';
import { ColorTextFormatting, type ColorTextElement } from './elements';

const { BOLD, ITALIC, UNDERLINE, STRIKETHROUGH, NEW_LINE, IMAGE, LINKED_IMAGE } = ColorTextFormatting;

/** The part of a span's style that its tags alone decide. */
export const formatStyle = ({ formatting, color }: ColorTextElement, regularColor = 'black'): TextStyle => ({
  color: color ?? regularColor,
  fontWeight: formatting === BOLD ? 'bold' : 'normal',
  fontStyle: formatting === ITALIC ? 'italic' : 'normal',
  textDecorationLine: formatting === UNDERLINE ? 'underline' : formatting === STRIKETHROUGH ? 'line-through' : 'none',
});

/** Each weight of our font is a family of its own. Without this the browser makes the bold one bolder still. */
export const noSmearedBold = Platform.OS === 'web' ? ({ fontSynthesisWeight: 'none' } as TextStyle) : undefined;

export function withRealBold(layers: StyleProp<TextStyle>): TextStyle {
  const style = StyleSheet.flatten(layers) ?? {};
  const { fontWeight, fontFamily = typography.regular } = style;
  const isLight = fontFamily === typography.regular || fontFamily === typography.medium;
  return fontWeight === 'bold' && isLight ? { ...style, fontFamily: typography.semibold } : style;
}

export const isPicture = ({ formatting }: ColorTextElement) => formatting === IMAGE || formatting === LINKED_IMAGE;

export const spanText = ({ value, formatting }: ColorTextElement) => shownText(value) + (formatting === NEW_LINE ? '\n' : '');

/** A picture within a text. */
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
 * Makes a span a link. It keeps the press from the area around it, even when it has nothing to do itself: who taps a link in the line of a
 * check box doesn't want to tick it.
 */
export function linkProps(press?: () => void): TextProps {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter') {
      event.stopPropagation();
      press?.();
    }
  };
  // React Native's types leave out what a text can do besides being pressed.
  const untyped = { onStartShouldSetResponder: () => true, ...(press && { onKeyDown }) };
  return { role: press && 'link', onPress: () => press?.(), ...untyped };
}
