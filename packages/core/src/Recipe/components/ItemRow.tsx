/*
 * Draws a heading and, below it, one cell for each item in a horizontal list. The row is generic,
 * so a caller gets its own item type back in `onPress`, as long as the items have an `id`. These
 * ids serve as list keys and must be unique within a row.
 */
import { getTheme } from '@kelvo/theme';
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native';

import { SidewaysScrollView } from '../../UI/lists';
import { Text } from '../../UI/text';
import { DetailAndSubstituteItemCell } from './DetailAndSubstituteItemCell';

/** Horizontal padding of the screen that contains an `ItemRow`. */
export const PAGE_PADDING = 10;

interface ItemRowProps<Item> {
  title: string;
  items: readonly Item[];
  onPress: (item: Item) => void;
  style?: ViewStyle;
  testID?: string;
}

/** Pictures that open another screen, in a horizontally scrolling row as wide as the screen. */
export function ItemRow<Item extends { id: number; name?: string | null; image?: string | null }>({
  title,
  items,
  onPress,
  style,
  testID,
}: ItemRowProps<Item>) {
  return (
    <View testID={testID} style={style}>
      <Text accessibilityRole="header" style={[styles.title, { color: getTheme().colors.darkGrey }]}>
        {title}
      </Text>
      <FlatList
        horizontal
        data={items}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <DetailAndSubstituteItemCell
            imageUrl={item.image}
            title={item.name ?? ''}
            onCellPress={() => {
              onPress(item);
            }}
          />
        )}
        renderScrollComponent={(props) => <SidewaysScrollView {...props} />}
        style={styles.row}
        contentContainerStyle={styles.cells}
      />
    </View>
  );
}

/**
 * The margins of -10 cancel the padding of the page, so that pictures scroll right up to the
 * screen's edges. The left padding of 10 then puts the first picture back in line with the title.
 */
const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  row: { marginHorizontal: -PAGE_PADDING },
  cells: { paddingLeft: PAGE_PADDING },
});
