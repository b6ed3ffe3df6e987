import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { ChangingRows } from '../../../UI/lists';
import { Text } from '../../../UI/text';
import { type MealFood } from '../../trackingTypes';

interface FoodTagListItemProps {
  item: MealFood;
  handleTouchTagItem: (item: MealFood) => void;
}

/** A chosen ingredient. A tap removes it. */
export function FoodTagListItem({ item, handleTouchTagItem }: FoodTagListItemProps) {
  const { colors } = getTheme();
  return (
    <Button
      testID="ingredient_chip"
      hitSlop={4}
      onPress={() => {
        handleTouchTagItem(item);
      }}
      style={[styles.chip, { backgroundColor: colors.aquaHaze }]}
    >
      <Text numberOfLines={1} style={[styles.name, { color: colors.darkGrey }]}>
        {item.getLocalName()}
      </Text>
      <Icon name="close" size={12} color={colors.grey} />
    </Button>
  );
}

interface IngredientChipsProps {
  foodItems: readonly MealFood[];
  onAdd: () => void;
  onChange: (foodItems: readonly MealFood[]) => void;
}

/** A button to add ingredients, followed by those of the meal. */
export function IngredientChips({ foodItems, onAdd, onChange }: IngredientChipsProps) {
  return (
    <ChangingRows shown={foodItems.map((food) => food.getId()).join(' ')} style={styles.chips}>
      <AddIngredientTagItemComponent onPress={onAdd} />
      {foodItems.map((item) => (
        <FoodTagListItem
          key={item.getId()}
          item={item}
          handleTouchTagItem={() => {
            onChange(foodItems.filter((other) => other.getId() !== item.getId()));
          }}
        />
      ))}
    </ChangingRows>
  );
}

function AddIngredientTagItemComponent({ onPress }: { onPress: () => void }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <Button testID="add_ingredients" hitSlop={4} onPress={onPress} style={[styles.chip, styles.outlined, { borderColor: colors.primary }]}>
      <Text style={[styles.plus, { color: colors.primaryDark }]}>+</Text>
      <Text style={[styles.name, { color: colors.primaryDark }]}>{formatMessage({ id: 'addtracking.food.addIngredients' })}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { height: 38, maxWidth: '100%', flexDirection: 'row', gap: 8, paddingHorizontal: 14, borderRadius: 19 },
  outlined: { borderWidth: 1 },
  name: { fontSize: 14, lineHeight: 20, flexShrink: 1 },
  plus: { fontSize: 18, lineHeight: 20 },
});
