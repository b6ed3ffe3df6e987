import { Platform, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** The largest factor by which texts grow when the user has set a larger text size. */
export const MAX_TEXT_SCALE = 1.3;

/** Outside the browser, React Native scales texts itself. In the browser, sizes in rem follow the text size that the user has set there. */
export function scaleTextStyle(style: StyleProp<TextStyle>, maxScale: number = MAX_TEXT_SCALE, smallest = 0): TextStyle {
  const flat = StyleSheet.flatten(style) ?? {};
  if (Platform.OS !== 'web') {
    return flat;
  }
  const scaled: TextStyle = { ...flat };
  for (const property of ['fontSize', 'lineHeight'] as const) {
    const points = flat[property];
    if (typeof points === 'number') {
      const least = property === 'fontSize' ? smallest : 0;
      const size = `min(${points / 16}rem, ${Number((points * maxScale).toFixed(2))}px)`;
      // React Native's types know numbers only; the browser takes any length.
      scaled[property] = (least ? `max(${least}px, ${size})` : size) as unknown as number;
    }
  }
  return scaled;
}
