import {
  CustomFoodItem,
  localDatabase,
  mapRealmCustomFoodItemToCustomFoodItem,
  mapRealmFoodItemSchemaToFoodItem,
  sortFoodItemsByName,
} from '@kelvo/database';

import { type MealFood } from '../../trackingTypes';

/** The foods of the food database and those that the user has added. */
export const getAllFoods = (): MealFood[] =>
  sortFoodItemsByName([
    ...localDatabase.objects('FoodItemSchema').map(mapRealmFoodItemSchemaToFoodItem),
    ...localDatabase.objects('CustomFoodItem').map(mapRealmCustomFoodItemToCustomFoodItem),
  ]);

/** `id` is the food's `getId()` as a string. The result is empty when the food no longer exists. */
export function findFood(id: string): MealFood[] {
  const stored = /^\d+$/.test(id) ? localDatabase.objectForPrimaryKey('FoodItemSchema', Number(id)) : null;
  const own = localDatabase.objectForPrimaryKey('CustomFoodItem', id);
  return [...(stored ? [mapRealmFoodItemSchemaToFoodItem(stored)] : []), ...(own ? [mapRealmCustomFoodItemToCustomFoodItem(own)] : [])];
}

/** Serialises foods of an unsaved selection. Includes the names of the user's own foods: new ones are not in the database yet. */
export const serializeFoods = (foods: readonly MealFood[]): string =>
  JSON.stringify(foods.map((food) => [String(food.getId()), food.isFoodItemCustom() ? food.name : '']));

export const parseFoods = (text: string): MealFood[] =>
  (JSON.parse(text) as [id: string, ownName: string][]).flatMap(([id, ownName]) => {
    const stored = findFood(id);
    return stored.length === 0 && ownName ? new CustomFoodItem(id, ownName) : stored;
  });
