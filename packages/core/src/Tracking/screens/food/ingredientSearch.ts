import { CustomFoodItem, searchFoodItems } from '@kelvo/database';
import { uuid1 } from '@kelvo/platform/cryptography';

import { type MealFood } from '../../trackingTypes';

/** The matching foods, best first. Unless a food has exactly the searched name, the query is appended as a new food. */
export function searchIngredients(foods: readonly MealFood[], query: string): MealFood[] {
  const found = searchFoodItems(foods, query);
  const wanted = query.toUpperCase();
  // Thousands of foods may match. Comparing the lengths first is fast and excludes most of them.
  const isKnown = found.some((food) => {
    const text = food.matchingSynonym(query) ?? '';
    return text.length <= wanted.length && text.toUpperCase() === wanted;
  });
  return isKnown ? found : [...found, new CustomFoodItem(uuid1(), query)];
}
