import {
  type FoodItemSchema,
  localDatabase,
  mapRealmFoodItemSchemaToFoodItem,
  searchFoodItems,
  sortFoodItemsByName,
} from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { memo, useCallback, useDeferredValue, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { FlatList, Keyboard } from 'react-native';

import { OfflineWarning, SkeletonPlaceholder } from '../../Articles/components';
import { avoidedTags, useTolerance } from '../../Diet';
import { useFormatMessage } from '../../Language';
import { PersonalizedRecipesScreenNames } from '../../Routes';
import { retryOfMissing } from '../../UI/loading';
import { Search } from '../../UI/search';
import { FoodListItemView, FOOD_ROW_HEIGHT } from '../components/FoodListItemView';
import { FoodPage } from '../components/FoodPage';
import { isTolerated } from '../model/offers';

const readFoods = () => sortFoodItemsByName(localDatabase.objects('FoodItemSchema').map(mapRealmFoodItemSchemaToFoodItem));

/** Every food of the food database that the user may eat, and a search by name and synonym. */
export function FoodListView() {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const [all] = useState(readFoods);
  const tolerance = useTolerance();
  const retry = retryOfMissing(tolerance);
  const foods = useMemo(() => {
    const avoided = tolerance.data && avoidedTags(tolerance.data);
    return avoided && all.filter((food) => isTolerated(food, avoided));
  }, [all, tolerance.data]);
  const [searchQuery, setSearchQuery] = useState<string>();
  // The field follows each key at once; the list comes after when it can. Keyboards add a blank after a word that they suggested.
  const query = useDeferredValue(searchQuery)?.trim();
  const found = useMemo(() => (foods && query !== undefined ? searchFoodItems(foods, query) : foods), [foods, query]);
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
      {found ? (
        <Foods foods={found} onPress={open} />
      ) : retry ? (
        <OfflineWarning onRetry={retry} />
      ) : (
        <SkeletonPlaceholder type="FOOD_LIST" numberOfItems={5} />
      )}
    </FoodPage>
  );
}

/** Thousands of rows. They are drawn when others are found, not with each key typed above them. */
const Foods = memo(function Foods({ foods, onPress }: { foods: FoodItemSchema[]; onPress: (food: FoodItemSchema) => void }) {
  const list = useRef<FlatList<FoodItemSchema>>(null);
  useLayoutEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [foods]);
  return (
    <FlatList
      ref={list}
      testID="food_list"
      data={foods}
      // A search fills the rows that are there with other foods, which takes half the time of new ones.
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <FoodListItemView item={item} handleTouchOnCard={onPress} />}
      getItemLayout={(_, index) => ({ length: FOOD_ROW_HEIGHT, offset: index * FOOD_ROW_HEIGHT, index })}
      initialNumToRender={8}
      windowSize={3}
      maxToRenderPerBatch={20}
      updateCellsBatchingPeriod={16}
      keyboardShouldPersistTaps="handled"
      onTouchMove={Keyboard.dismiss}
    />
  );
});
