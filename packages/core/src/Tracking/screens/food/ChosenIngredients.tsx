import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { type MealFood } from '../../trackingTypes';
import { FoodTagListItem } from './IngredientChips';

interface ChosenIngredientsProps {
  foodItems: readonly MealFood[];
  handleTouchTagItem: (item: MealFood) => void;
}

/** One line that keeps its height when it is empty, so that the list below never moves under the finger. */
export function ChosenIngredients({ foodItems, handleTouchTagItem }: ChosenIngredientsProps) {
  const formatMessage = useFormatMessage();
  const line = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={line}
      horizontal
      testID="chosen_ingredients"
      role="group"
      accessibilityLabel={formatMessage({ id: 'addtracking.food.selectedIngredients' })}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // The newest stands at the end.
      onContentSizeChange={() => line.current?.scrollToEnd({ animated: false })}
      style={styles.line}
      contentContainerStyle={styles.chips}
    >
      {foodItems.map((food) => (
        <FoodTagListItem key={food.getId()} item={food} handleTouchTagItem={handleTouchTagItem} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  line: { flexGrow: 0, flexShrink: 0, height: 50 },
  chips: { alignItems: 'center', gap: 6, paddingHorizontal: 12 },
});
