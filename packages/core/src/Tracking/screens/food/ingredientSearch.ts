import { CustomFoodItem, searchFoodItems } from '@kelvo/database';
import { uuid1 } from '@kelvo/platform/cryptography';

import { type MealFood } from '../../trackingTypes';

/** The foods that match, best first, and at the end the query itself as a new one unless a food is called exactly that. */
export function searchIngredients(foods: readonly MealFood[], query: string): MealFood[] {
  const found = searchFoodItems(foods, query);
  const isKnown = found.some((food) => food.matchingSynonym(query)?.toUpperCase() === query.toUpperCase());
  return isKnown ? found : [...found, new CustomFoodItem(uuid1(), query)];
}
