import { localDatabase, mapRealmCustomFoodItemToCustomFoodItem, mapRealmFoodItemSchemaToFoodItem } from '@kelvo/database';

import { type MealFood } from '../../trackingTypes';

export function byName(foods: readonly MealFood[]): MealFood[] {
  const named = foods.map((food) => ({ food, name: food.getLocalName().toLowerCase() }));
  return named.sort((one, other) => (one.name < other.name ? -1 : Number(one.name > other.name))).map(({ food }) => food);
}

/** Those of the food database and the user's own. */
export const getAllFoods = (): MealFood[] =>
  byName([
    ...localDatabase.objects('FoodItemSchema').map(mapRealmFoodItemSchemaToFoodItem),
    ...localDatabase.objects('CustomFoodItem').map(mapRealmCustomFoodItemToCustomFoodItem),
  ]);

/** `id` is what `getId` gives, as a text. Empty for a food that is gone. */
export function findFood(id: string): MealFood[] {
  const stored = /^\d+$/.test(id) ? localDatabase.objectForPrimaryKey('FoodItemSchema', Number(id)) : null;
  const own = localDatabase.objectForPrimaryKey('CustomFoodItem', id);
  return [...(stored ? [mapRealmFoodItemSchemaToFoodItem(stored)] : []), ...(own ? [mapRealmCustomFoodItemToCustomFoodItem(own)] : [])];
}
