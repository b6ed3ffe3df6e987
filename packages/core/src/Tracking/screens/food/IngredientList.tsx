import { Fragment, memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { type MealFood } from '../../trackingTypes';
import { ChangingRows, CHOICE_ROW_HEIGHT, ChoiceRow, LongList, SECTION_HEADER_HEIGHT, SectionHeader } from '../../../UI/lists';
import { FoodPicture } from './FoodPicture';

export interface IngredientListProps {
  suggestions: readonly MealFood[];
  /** All foods, or the results of the search. */
  foods: readonly MealFood[];
  chosen: readonly MealFood[];
  onPress: (food: MealFood, isSelected: boolean) => void;
}

/** Memoised, so that it doesn't re-render with every letter that the user types into the search field. */
export const IngredientList = memo(function IngredientList({ suggestions, foods, chosen, onPress }: IngredientListProps) {
  const formatMessage = useFormatMessage();
  const shown = useMemo(() => [suggestions, foods], [suggestions, foods]);
  const chosenIds = useMemo(() => new Set(chosen.map((food) => food.getId())), [chosen]);
  const row = (food: MealFood) => (
    <ChoiceRow item={food} name={food.getLocalName()} isSelected={chosenIds.has(food.getId())} onPress={onPress} Picture={FoodPicture} />
  );
  const hasSuggestions = suggestions.length > 0;
  return (
    <ChangingRows shown={shown} style={styles.list}>
      <LongList
        testID="ingredient_list"
        items={foods}
        rowHeight={CHOICE_ROW_HEIGHT}
        renderRow={row}
        headerHeight={(hasSuggestions ? 2 : 1) * SECTION_HEADER_HEIGHT + suggestions.length * CHOICE_ROW_HEIGHT}
        header={
          <>
            {hasSuggestions && <SectionHeader title={formatMessage({ id: 'addtracking.food.suggestedIngredients' })} />}
            {suggestions.map((food) => (
              <Fragment key={food.getId()}>{row(food)}</Fragment>
            ))}
            <SectionHeader title={formatMessage({ id: 'addtracking.food.searchResults' })} />
          </>
        }
      />
    </ChangingRows>
  );
});

const styles = StyleSheet.create({ list: { flex: 1 } });
