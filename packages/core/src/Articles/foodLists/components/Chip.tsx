import { getTheme } from '@kelvo/theme';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';

interface ChipProps {
  text: string;
  ground?: string;
  ink: string;
  textStyles?: StyleProp<TextStyle>;
}

/** A word on a coloured pill. */
export const Chip = ({ text, ground, ink, textStyles }: ChipProps) => (
  <View style={[styles.pill, { backgroundColor: ground }]}>
    <Text style={[styles.text, { color: ink }, textStyles]}>{text}</Text>
  </View>
);

type Style = Pick<ChipProps, 'textStyles'>;

export function AllergenChip(style: Style) {
  const { dusk2, white } = getTheme().colors;
  return <Chip {...style} text={useFormatMessage()({ id: 'articles.foodList.allergen' })} ground={dusk2} ink={white} />;
}

export function CrossAllergenChip(style: Style) {
  const { cornflowerBlue, dusk3 } = getTheme().colors;
  return <Chip {...style} text={useFormatMessage()({ id: 'articles.foodList.crossAllergen' })} ground={cornflowerBlue} ink={dusk3} />;
}

const styles = StyleSheet.create({
  pill: { borderRadius: 100, paddingHorizontal: 8, paddingVertical: 2 },
  text: { fontSize: 12, lineHeight: 16 },
});
