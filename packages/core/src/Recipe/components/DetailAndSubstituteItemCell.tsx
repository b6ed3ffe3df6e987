/*
 * Draws one pressable cell of a horizontal row: a square picture above a small caption. A picture
 * address that passes `isValidURL` goes to the cached image, and any other value to the plain one,
 * so a cell without a picture keeps its size and shows the skeleton colour.
 */
import { getTheme } from '@kelvo/theme';
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../UI/buttons';
import { CachedImage, isValidURL } from '../../UI/pictures';
import { Text } from '../../UI/text';

interface DetailAndSubstituteItemCellProps {
  imageUrl?: string | null;
  title: string;
  onCellPress: () => void;
}

export function DetailAndSubstituteItemCell({ imageUrl, title, onCellPress }: DetailAndSubstituteItemCellProps) {
  const { colors } = getTheme();
  // An empty `imageUrl` fails the first test, and `||` then turns it into null, just like
  // undefined.
  return (
    <Button activeOpacity={1} onPress={onCellPress} style={styles.cell}>
      <View style={[styles.picture, { backgroundColor: colors.skeleton }]}>
        {imageUrl && isValidURL(imageUrl) ? (
          <CachedImage uri={imageUrl} contentFit="cover" style={styles.picture} />
        ) : (
          <Image accessibilityLabel="" source={imageUrl || null} contentFit="cover" style={styles.picture} />
        )}
      </View>
      <Text type="small" style={[hyphenated, { color: colors.darkGrey }]}>
        {title}
      </Text>
    </Button>
  );
}

/** Otherwise a long word, such as "Frühlingszwiebel", covers a part of the next name. Not in the types of React Native. */
const hyphenated: object = { hyphens: 'auto', maxWidth: '100%' };

/**
 * The caption's `maxWidth` of 100% refers to the cell's width of 100.
 */
const styles = StyleSheet.create({
  cell: { width: 100, marginRight: 10, gap: 8, alignItems: 'flex-start', justifyContent: 'flex-start' },
  picture: { width: 100, height: 100, borderRadius: 3 },
});
