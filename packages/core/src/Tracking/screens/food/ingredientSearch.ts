import { CustomFoodItem, searchFoodItems } from '@kelvo/database';
import { uuid1 } from '@kelvo/platform/cryptography';

import { type MealFood } from '../../trackingTypes';

/** The foods that match, best first, and at the end the query itself as a new one unless a food is called exactly that. */
export function searchIngredients(foods: readonly MealFood[], query: string): MealFood[] {
  const found = searchFoodItems(foods, query);
  const wanted = query.toUpperCase();
  // Thousands may match, and few are as short.
  const isKnown = found.some((food) => {
    const text = food.matchingSynonym(query) ?? '';
    return text.length <= wanted.length && text.toUpperCase() === wanted;
  });
  return isKnown ? found : [...found, new CustomFoodItem(uuid1(), query)];
}
