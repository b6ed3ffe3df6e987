/*
 * Shows the tips of a recipe as Markdown under a title with a light bulb, using the theme's
 * Markdown styles with its own bullet and item spacing.
 */
import { getTheme, markdownStyles } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { LightBulb } from '../../../../Images/Recipe';
import { useFormatMessage } from '../../../../Language';
import { Markdown } from '../../../../Markdown';
import { Text } from '../../../../UI/text';

export function Tip({ tips }: { tips: string }) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  // Each bullet is 5 wide with a margin of 10, which puts the text 15 from the bullet's left edge.
  const bullet = { width: 5, height: 5, borderRadius: 2, marginRight: 10, backgroundColor: colors.dusk };
  return (
    <View style={styles.tips}>
      <View style={styles.title}>
        <LightBulb />
        <Text type="header4">{formatMessage({ id: 'recipe.detailScreen.tips', defaultMessage: 'Tips' })}</Text>
      </View>
      <Markdown styles={{ ...markdownStyles({ fontFamily: fonts.regular }, bullet), listItem: styles.item }}>{tips}</Markdown>
    </View>
  );
}

/**
 * `item` replaces the theme's `listItem` completely, because it is set after the spread.
 */
const styles = StyleSheet.create({
  tips: { gap: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  item: { marginBottom: 16 },
});
