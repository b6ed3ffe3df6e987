import { sortFoodItemsByName } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { getRecentlyUsedFoodItemsById } from '../../../Account';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { type MealFood, RecentlyUsedFavouriteComponentType } from '../../trackingTypes';
import { RecentlyUsedPresenter } from '../panels/RecentlyUsedPresenter';
import { FoodPicture } from './FoodPicture';
import { findFood } from './foods';
import { useMeal } from './useMeal';

/** Offers the ingredients of the latest meals. */
export function RecentlyUsedFoodContainer() {
  const { foodItems, change } = useMeal();
  const recent = useSelector(getRecentlyUsedFoodItemsById, shallowEqual);
  const foods = useMemo(() => sortFoodItemsByName(Object.keys(recent).flatMap(findFood)), [recent]);
  const chosen = new Set(foodItems.map((food) => food.getId()));
  return (
    <RecentlyUsedPresenter
      componentType={RecentlyUsedFavouriteComponentType.RecentlyUsedFood}
      data={foods.filter((food) => !chosen.has(food.getId()))}
      keyOf={(food) => String(food.getId())}
      renderCell={(food) => (
        <RecentlyUsedFoodCell
          foodItem={food}
          onPress={() => {
            change((meal) => ({ foodItems: [...meal.foodItems, food] }));
          }}
        />
      )}
    />
  );
}

function RecentlyUsedFoodCell({ foodItem, onPress }: { foodItem: MealFood; onPress: () => void }) {
  return (
    <Button testID="recent_food" onPress={onPress} style={styles.cell}>
      <FoodPicture item={foodItem} />
      <Text numberOfLines={1} style={[styles.name, { color: getTheme().colors.darkGrey }]}>
        {foodItem.getLocalName()}
      </Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  cell: { height: 50, flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  name: { flex: 1 },
});
