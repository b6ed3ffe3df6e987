import { useQuery } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type Ref, useCallback, useDeferredValue, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { useUnsavedChoice } from '../../hooks/useUnsavedChoice';
import { ChangingRows } from '../../../UI/lists';
import { Loading } from '../../../UI/loading';
import { FoundCount, returnFocusToSearch, type SearchHandle, SearchBar } from '../../../UI/search';
import { type MealFood } from '../../trackingTypes';
import { ChosenIngredients } from './ChosenIngredients';
import { getAllFoods, parseFoods, serializeFoods } from './foods';
import { IngredientList, type IngredientListProps } from './IngredientList';
import { searchIngredients } from './ingredientSearch';
import { useSuggestedFoods } from './useSuggestedFoods';

interface TrackingFoodSearchViewProps {
  /** The search field. */
  ref?: Ref<SearchHandle>;
  /** The ingredients of the meal before the search. */
  foodItems: readonly MealFood[];
  onSaveFromSearchView: (foodItems: readonly MealFood[]) => void;
  dismiss: () => void;
}

export function TrackingFoodSearchView({ ref, foodItems, onSaveFromSearchView, dismiss }: TrackingFoodSearchViewProps) {
  const formatMessage = useFormatMessage();
  const [chosen, setChosen] = useState(foodItems);
  const [searchQuery, setSearchQuery] = useState('');
  // On a new phone the foods may not be downloaded yet.
  const hasFoods = useQuery('FoodItemSchema').length > 0;
  useUnsavedChoice('ingredients', serializeFoods(chosen), (kept) => setChosen(parseFoods(kept)), dismiss);
  const field = useRef<SearchHandle>(null);
  useImperativeHandle(ref, () => field.current as SearchHandle);

  /** Updates the latest state, not the rendered one, because several taps may come before the next render. */
  const toggle = useCallback((food: MealFood) => {
    setChosen((present) => {
      const others = present.filter((other) => other.getId() !== food.getId());
      return others.length < present.length ? others : [...present, food];
    });
  }, []);
  const toggleRow = useCallback(
    (food: MealFood, isSelected: boolean) => {
      toggle(food);
      if (!isSelected) {
        setSearchQuery('');
        returnFocusToSearch(field);
      }
    },
    [toggle],
  );
  return (
    <>
      <SearchBar
        ref={field}
        // eslint-disable-next-line jsx-a11y/no-autofocus -- the user came to type
        autoFocus
        done="_common.save"
        onCancel={dismiss}
        onDone={() => {
          Keyboard.dismiss();
          onSaveFromSearchView(chosen);
          dismiss();
        }}
        placeholder={formatMessage({ id: 'addtracking.food.ingredientsInYourDish' })}
        testID="tracking-search-header"
        value={searchQuery}
        onChangeText={setSearchQuery}
      />
      <ChosenIngredients foodItems={chosen} handleTouchTagItem={toggle} />
      {!hasFoods && <Loading color={getTheme().colors.primary} style={styles.loading} />}
      {/* After a choice the field is cleared, but the rows change a little later: a double tap would deselect the same food again. */}
      <ChangingRows shown={!searchQuery} style={styles.found}>
        <FoundIngredients key={String(hasFoods)} searchQuery={searchQuery} chosen={chosen} onPress={toggleRow} />
      </ChangingRows>
    </>
  );
}

interface FoundIngredientsProps extends Pick<IngredientListProps, 'chosen' | 'onPress'> {
  searchQuery: string;
}

const none: readonly MealFood[] = [];

/** Searches with a deferred query, so that typing stays fast. It reads the list of all foods only once, on mount. */
function FoundIngredients({ searchQuery, chosen, onPress }: FoundIngredientsProps) {
  const [allFoods] = useState(getAllFoods);
  // Keyboards add a space after a suggested word.
  const query = useDeferredValue(searchQuery).trim();
  const foods = useMemo(() => (query ? searchIngredients(allFoods, query) : allFoods), [allFoods, query]);
  const suggestions = useSuggestedFoods(chosen);
  return (
    <>
      <FoundCount query={query} count={foods.length} />
      <IngredientList suggestions={query ? none : suggestions} foods={foods} chosen={chosen} onPress={onPress} />
    </>
  );
}

const styles = StyleSheet.create({ found: { flex: 1 }, loading: { padding: 16 } });
