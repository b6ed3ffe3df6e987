import { localDatabase } from '../localDatabase';

interface Meal {
  foodIds: number[];
  /** Those that were stored when the meal came. */
  knownIds: number[];
}

/**
 * On a new device the journal may arrive before the food database, and a meal can only point to stored foods. The next start
 * downloads the journal again, so it is enough to remember them for this run.
 */
const meals = new Map<string, Meal>();

export function awaitFoods(mealId: string, meal: Meal): void {
  if (meal.knownIds.length < meal.foodIds.length) {
    meals.set(mealId, meal);
  }
}

/** Inside a write, once the foods are stored. A meal that the user has changed meanwhile stays as it is. */
export function linkAwaitedFoods(): void {
  for (const [mealId, { foodIds, knownIds }] of meals) {
    const meal = localDatabase.objectForPrimaryKey('MealItem', mealId);
    if (meal?.foodItemSchemas.map(({ id }) => id).join() === knownIds.join()) {
      meal.foodItemSchemas = foodIds.flatMap((id) => localDatabase.objectForPrimaryKey('FoodItemSchema', id) ?? []);
    }
  }
  meals.clear();
}
