import { Platform, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** How much larger than designed a text gets at most. */
const MAX_SCALE = 1.3;

/** A browser size that follows the text size which the reader set there. React Native's types know numbers only. */
const scaled = (points: number) => `min(${points / 16}rem, ${Number((points * MAX_SCALE).toFixed(2))}px)` as unknown as number;

export function scaledText(style: StyleProp<TextStyle>): TextStyle {
  const { fontSize, lineHeight, ...rest } = StyleSheet.flatten(style) ?? {};
  if (Platform.OS !== 'web') {
    return { ...rest, fontSize, lineHeight };
  }
  return {
    ...rest,
    ...(typeof fontSize === 'number' && { fontSize: scaled(fontSize) }),
    ...(typeof lineHeight === 'number' && { lineHeight: scaled(lineHeight) }),
  };
}
