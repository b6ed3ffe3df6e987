/*
 * Draws a white card that can be pressed, with an optional picture on the left and a title that
 * fills the rest of the row. It keeps no state, and the caller decides what a press does.
 */
import { TouchableBreath } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { ServerImage } from '../../../UI/pictures';
import { Text } from '../../../UI/text';

interface FoodCardProps {
  /**
   * When it is missing or empty, no picture is drawn and the title starts at the card's padding.
   */
  image?: string;
  title: string;
  onPress: () => void;
  testID?: string;
}

export function FoodCard({ image, title, onPress, testID }: FoodCardProps) {
  const { colors, fonts } = getTheme();
  return (
    <TouchableBreath testID={testID} onPress={onPress} style={[styles.card, { backgroundColor: colors.white }]}>
      {image ? <ServerImage accessibilityLabel="" source={image} style={styles.picture} /> : null}
      <Text maxFontSizeMultiplier={1} style={[styles.title, { fontFamily: fonts.medium, color: colors.dusk }]}>
        {title}
      </Text>
    </TouchableBreath>
  );
}

/**
 * The minimum height of 72 equals the 40 of the picture plus twice the padding of 16, so cards
 * with and without a picture are equally tall.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 72,
    padding: 16,
    borderRadius: 8,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.08)',
  },
  picture: { width: 40, height: 40 },
  title: { flex: 1 },
});
