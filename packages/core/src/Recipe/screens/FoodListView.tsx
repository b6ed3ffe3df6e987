import {
  type FoodItemSchema,
  localDatabase,
  mapRealmFoodItemSchemaToFoodItem,
  searchFoodItems,
  sortFoodItemsByName,
} from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { memo, useCallback, useDeferredValue, useMemo, useState } from 'react';

import { OfflineWarning, SkeletonPlaceholder } from '../../Articles/components';
import { avoidedTags, useTolerance } from '../../Diet';
import { useFormatMessage } from '../../Language';
import { PersonalizedRecipesScreenNames } from '../../Routes';
import { LongList } from '../../UI/lists';
import { getRetryHandler } from '../../UI/loading';
import { FoundCount, Search } from '../../UI/search';
import { FoodListItemView, FOOD_ROW_HEIGHT } from '../components/FoodListItemView';
import { FoodPage } from '../components/FoodPage';

const readFoods = () => sortFoodItemsByName(localDatabase.objects('FoodItemSchema').map(mapRealmFoodItemSchemaToFoodItem));

/** Every food of the food database, with a warning on those that the user must avoid, and a search by name and synonym. */
export function FoodListView() {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const [all] = useState(readFoods);
  const tolerance = useTolerance();
  const retry = getRetryHandler(tolerance);
  // No food is shown until it is known which ones need a warning.
  const avoided = useMemo(() => tolerance.data && avoidedTags(tolerance.data), [tolerance.data]);
  const [searchQuery, setSearchQuery] = useState<string>();
  // The list is updated with a lower priority than the text field, so that typing never lags. `trim` removes the space that phone
  // keyboards add after a suggested word.
  const query = useDeferredValue(searchQuery)?.trim();
  const found = useMemo(() => (query === undefined ? all : searchFoodItems(all, query)), [all, query]);
  const open = useCallback(
    (foodItem: FoodItemSchema) => {
      navigation.navigate(PersonalizedRecipesScreenNames.FoodItemDetail, { foodItem });
    },
    [navigation],
  );
  return (
    <FoodPage testID="food_list_view" title={formatMessage({ id: 'recipe.foodList', defaultMessage: 'Food List' })}>
      <Search
        noIcon
        testID="food_list_search"
        placeholder={formatMessage({ id: 'recipe.foodList.Search', defaultMessage: 'Search' })}
        placeholderTextColor={colors.primary}
        value={searchQuery ?? ''}
        onChangeText={setSearchQuery}
        containerStyle={{ backgroundColor: colors.primary }}
        inputStyle={{ backgroundColor: colors.white, color: colors.primary, fontSize: 15 }}
      />
      <FoundCount query={query} count={avoided && found.length} />
      {avoided ? (
        <Foods foods={found} avoided={avoided} onPress={open} />
      ) : retry ? (
        <OfflineWarning onRetry={retry} />
      ) : (
        <SkeletonPlaceholder type="FOOD_LIST" numberOfItems={5} />
      )}
    </FoodPage>
  );
}

interface FoodsProps {
  foods: FoodItemSchema[];
  avoided: ReadonlySet<number>;
  onPress: (food: FoodItemSchema) => void;
}

/** Memoised: it re-renders when other foods are found, not with each key typed into the search field. */
const Foods = memo(function Foods({ foods, avoided, onPress }: FoodsProps) {
  return (
    <LongList
      testID="food_list"
      items={foods}
      rowHeight={FOOD_ROW_HEIGHT}
      renderRow={(food) => <FoodListItemView item={food} avoided={avoided} handleTouchOnCard={onPress} />}
    />
  );
});
