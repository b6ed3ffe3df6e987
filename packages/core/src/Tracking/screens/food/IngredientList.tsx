import { memo, startTransition, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { FlatList, Keyboard, StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { type MealFood } from '../../trackingTypes';
import { ChangingRows, CHOICE_ROW_HEIGHT, ChoiceRow, SECTION_HEADER_HEIGHT, SectionHeader } from '../../../UI/lists';
import { FoodPicture } from './FoodPicture';

interface IngredientListProps {
  suggestions: readonly MealFood[];
  /** All foods, or those that were searched. */
  foods: readonly MealFood[];
  chosen: readonly MealFood[];
  onPress: (food: MealFood, isSelected: boolean) => void;
}

/** As many as a phone shows. */
const FIRST_ROWS = 14;

/** A food, or the title of those below it. */
type Row = MealFood | string;

/** Thousands of rows. It is drawn only when its own properties change, not with each key typed above it. */
export const IngredientList = memo(function IngredientList({ suggestions, foods, chosen, onPress }: IngredientListProps) {
  const formatMessage = useFormatMessage();
  const list = useRef<FlatList<Row>>(null);
  const suggestedTitle = formatMessage({ id: 'addtracking.food.suggestedIngredients' });
  const resultsTitle = formatMessage({ id: 'addtracking.food.searchResults' });
  const rows = useMemo<Row[]>(
    () => [...(suggestions.length > 0 ? [suggestedTitle, ...suggestions] : []), resultsTitle, ...foods],
    [suggestions, foods, suggestedTitle, resultsTitle],
  );
  // A letter first changes what the screen shows; the rest follows, unless another letter comes before.
  const [complete, setComplete] = useState(foods);
  useEffect(() => {
    startTransition(() => {
      setComplete(foods);
    });
  }, [foods]);
  const chosenIds = useMemo(() => new Set(chosen.map((food) => food.getId())), [chosen]);
  const titles = suggestions.length > 0 ? [0, suggestions.length + 1] : [0];
  useLayoutEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [foods]);
  return (
    <ChangingRows shown={rows} style={styles.list}>
      <FlatList<Row>
        ref={list}
        testID="ingredient_list"
        data={complete === foods ? rows : rows.slice(0, FIRST_ROWS)}
        extraData={chosenIds}
        // A search fills the rows that are there with other foods, which takes half the time of new ones.
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item: row }) =>
          typeof row === 'string' ? (
            <SectionHeader title={row} />
          ) : (
            <ChoiceRow
              item={row}
              name={row.getLocalName()}
              isSelected={chosenIds.has(row.getId())}
              onPress={onPress}
              Picture={FoodPicture}
            />
          )
        }
        getItemLayout={(_, index) => {
          const titlesAbove = titles.filter((title) => title < index).length;
          return {
            length: titles.includes(index) ? SECTION_HEADER_HEIGHT : CHOICE_ROW_HEIGHT,
            offset: titlesAbove * SECTION_HEADER_HEIGHT + (index - titlesAbove) * CHOICE_ROW_HEIGHT,
            index,
          };
        }}
        initialNumToRender={FIRST_ROWS}
        windowSize={3}
        maxToRenderPerBatch={20}
        updateCellsBatchingPeriod={16}
        keyboardShouldPersistTaps="handled"
        onTouchMove={Keyboard.dismiss}
      />
    </ChangingRows>
  );
});

const styles = StyleSheet.create({ list: { flex: 1 } });
