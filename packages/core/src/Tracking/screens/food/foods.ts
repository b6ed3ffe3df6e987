import {
  CustomFoodItem,
  localDatabase,
  mapRealmCustomFoodItemToCustomFoodItem,
  mapRealmFoodItemSchemaToFoodItem,
  sortFoodItemsByName,
} from '@kelvo/database';

import { type MealFood } from '../../trackingTypes';

/** Those of the food database and the user's own. */
export const getAllFoods = (): MealFood[] =>
  sortFoodItemsByName([
    ...localDatabase.objects('FoodItemSchema').map(mapRealmFoodItemSchemaToFoodItem),
    ...localDatabase.objects('CustomFoodItem').map(mapRealmCustomFoodItemToCustomFoodItem),
  ]);

/** `id` is what `getId` gives, as a text. Empty for a food that is gone. */
export function findFood(id: string): MealFood[] {
  const stored = /^\d+$/.test(id) ? localDatabase.objectForPrimaryKey('FoodItemSchema', Number(id)) : null;
  const own = localDatabase.objectForPrimaryKey('CustomFoodItem', id);
  return [...(stored ? [mapRealmFoodItemSchemaToFoodItem(stored)] : []), ...(own ? [mapRealmCustomFoodItemToCustomFoodItem(own)] : [])];
}

/** Foods as a text, for what is not stored yet. A new one of the user's own is known by its name only. */
export const writeFoods = (foods: readonly MealFood[]): string =>
  JSON.stringify(foods.map((food) => [String(food.getId()), food.isFoodItemCustom() ? food.name : '']));

export const readFoods = (text: string): MealFood[] =>
  (JSON.parse(text) as [id: string, ownName: string][]).flatMap(([id, ownName]) => {
    const stored = findFood(id);
    return stored.length === 0 && ownName ? new CustomFoodItem(id, ownName) : stored;
  });
