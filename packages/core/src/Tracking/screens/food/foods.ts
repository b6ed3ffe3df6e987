import {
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
