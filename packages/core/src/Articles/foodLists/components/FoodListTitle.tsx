/*
 * Draws a heading of level 2, one below the page's title, whose default look the caller can
 * override because `style` comes last.
 */
import { getTheme } from '@kelvo/theme';
import { type StyleProp, type TextStyle } from 'react-native';

import { Text } from '../../../UI/text';

export function FoodListTitle({ title, style }: { title: string; style?: StyleProp<TextStyle> }) {
  const { colors, fonts } = getTheme();
  return (
    <Text role="heading" aria-level={2} style={[{ fontFamily: fonts.semibold, fontSize: 20, lineHeight: 26, color: colors.dusk }, style]}>
      {title}
    </Text>
  );
}
