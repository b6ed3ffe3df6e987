import { memo, useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { ChangingRows, SidewaysScrollView } from '../../../UI/lists';
import { type MealFood } from '../../trackingTypes';
import { FoodTagListItem } from './IngredientChips';

interface ChosenIngredientsProps {
  foodItems: readonly MealFood[];
  handleTouchTagItem: (item: MealFood) => void;
}

/** The chosen ingredients in one line. It keeps its height when it is empty, so that the list below never moves under the finger. */
export const ChosenIngredients = memo(function ChosenIngredients({ foodItems, handleTouchTagItem }: ChosenIngredientsProps) {
  const formatMessage = useFormatMessage();
  const line = useRef<ScrollView>(null);
  return (
    <ChangingRows shown={foodItems.map((food) => food.getId()).join(' ')}>
      <SidewaysScrollView
        ref={line}
        testID="chosen_ingredients"
        role="group"
        accessibilityLabel={formatMessage({ id: 'addtracking.food.selectedIngredients' })}
        // Scrolls to the newest ingredient, which is at the end.
        onContentSizeChange={() => line.current?.scrollToEnd({ animated: false })}
        style={styles.line}
        contentContainerStyle={styles.chips}
      >
        {foodItems.map((food) => (
          <FoodTagListItem key={food.getId()} item={food} handleTouchTagItem={handleTouchTagItem} />
        ))}
      </SidewaysScrollView>
    </ChangingRows>
  );
});

const styles = StyleSheet.create({
  line: { height: 50 },
  chips: { alignItems: 'center', gap: 6, paddingHorizontal: 12 },
});
