import { useQuery } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type Ref, useCallback, useDeferredValue, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { useUnsavedChoice } from '../../hooks/useUnsavedChoice';
import { ChangingRows } from '../../../UI/lists';
import { Loading } from '../../../UI/loading';
import { FoundCount, goOnTyping, type SearchHandle, SearchBar } from '../../../UI/search';
import { type MealFood } from '../../trackingTypes';
import { ChosenIngredients } from './ChosenIngredients';
import { getAllFoods, readFoods, writeFoods } from './foods';
import { IngredientList, type IngredientListProps } from './IngredientList';
import { searchIngredients } from './ingredientSearch';
import { useSuggestedFoods } from './useSuggestedFoods';

interface TrackingFoodSearchViewProps {
  /** The search field. */
  ref?: Ref<SearchHandle>;
  /** The ingredients so far. */
  foodItems: readonly MealFood[];
  onSaveFromSearchView: (foodItems: readonly MealFood[]) => void;
  dismiss: () => void;
}

export function TrackingFoodSearchView({ ref, foodItems, onSaveFromSearchView, dismiss }: TrackingFoodSearchViewProps) {
  const formatMessage = useFormatMessage();
  const [chosen, setChosen] = useState(foodItems);
  const [searchQuery, setSearchQuery] = useState('');
  // On a new phone they may still be on their way.
  const hasFoods = useQuery('FoodItemSchema').length > 0;
  useUnsavedChoice('ingredients', writeFoods(chosen), (kept) => setChosen(readFoods(kept)), dismiss);
  const field = useRef<SearchHandle>(null);
  useImperativeHandle(ref, () => field.current as SearchHandle);

  /** Counts on the latest choice, not on the one that is drawn: touches may come quickly. */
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
        goOnTyping(field);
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
      {/* The rows follow an emptied field a little later. A second tap would hit the same one, and take its food away again. */}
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

/** The field follows each key at once; this comes after when it can. It knows the foods that were there when it appeared. */
function FoundIngredients({ searchQuery, chosen, onPress }: FoundIngredientsProps) {
  const [allFoods] = useState(getAllFoods);
  // Keyboards add a blank after a word that they suggested.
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
