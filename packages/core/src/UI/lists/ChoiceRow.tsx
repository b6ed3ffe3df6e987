import { getTheme } from '@kelvo/theme';
import { type ComponentType, memo } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../buttons';
import { Icon } from '../icons';
import { Text } from '../text';

export interface ChoiceRowProps<Item> {
  item: Item;
  name: string;
  isSelected: boolean;
  onPress: (item: Item, isSelected: boolean) => void;
  /** Stands before the name. */
  Picture?: ComponentType<{ item: Item }>;
  testID?: string;
}

export const CHOICE_ROW_HEIGHT = 52;

/** Something that is chosen with one touch and given up with another. */
function Row<Item>({ item, name, isSelected, onPress, Picture, testID }: ChoiceRowProps<Item>) {
  const { colors } = getTheme();
  const web: object = {
    'aria-pressed': isSelected,
    // The search field keeps the focus, else the keyboard would go and come with each choice.
    onMouseDown: (event: MouseEvent) => {
      event.preventDefault();
    },
  };
  return (
    <Button
      {...web}
      testID={testID}
      onPress={() => {
        onPress(item, isSelected);
      }}
      style={[styles.row, { borderBottomColor: colors.ultraLightGrey }]}
    >
      {Picture && <Picture item={item} />}
      <Text numberOfLines={2} style={[styles.name, { color: isSelected ? colors.primaryDark : colors.darkGrey }]}>
        {name}
      </Text>
      <Icon name={isSelected ? 'correct' : 'add'} color={isSelected ? colors.primary : colors.mediumGrey} />
    </Button>
  );
}

/** Lists hold thousands: a row is drawn again only when something of it changes. */
export const ChoiceRow = memo(Row) as typeof Row;

const styles = StyleSheet.create({
  row: { height: CHOICE_ROW_HEIGHT, flexDirection: 'row', gap: 12, paddingHorizontal: 12, borderBottomWidth: 1 },
  name: { flex: 1, fontSize: 15, lineHeight: 20 },
});
