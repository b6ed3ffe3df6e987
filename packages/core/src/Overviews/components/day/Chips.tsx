/*
 * Draws a row of filled labels that wraps onto further lines when the names need more width.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../UI/text';

/** Shows names, such as tags and ingredients, in coloured boxes. */
export function Chips({ names }: { names: readonly string[] }) {
  const { colors, fonts } = getTheme();
  // Renders nothing for an empty list, so that a parent with a gap between its children leaves no
  // space for it.
  if (names.length === 0) {
    return null;
  }
  return (
    <View style={styles.chips}>
      {names.map((name, index) => (
        <View key={index} style={[styles.chip, { backgroundColor: colors.primary }]}>
          <Text type="small" style={{ color: colors.white, fontFamily: fonts.semibold }}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The limit of 100% keeps a long name within the row.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 14 },
});
