import { localDatabase } from '../localDatabase';

interface Meal {
  foodIds: readonly number[];
  /** Those that were stored when the meal came. */
  knownIds: readonly number[];
}

/**
 * On a new device the journal may arrive before the food database, and a meal can only point to stored foods. The next start
 * downloads the journal again, so it is enough to remember them for this run.
 */
const meals = new Map<string, Meal>();

export function awaitFoods(mealId: string, meal: Meal): void {
  if (meal.knownIds.length < meal.foodIds.length) {
    meals.set(mealId, meal);
  } else {
    meals.delete(mealId);
  }
}

/** The foods of a meal that this device can't show yet. Nobody has taken them away, so whoever is told of the meal is told of them. */
export function getAwaitedFoodIds(mealId: string): number[] {
  const { foodIds = [], knownIds = [] } = meals.get(mealId) ?? {};
  return foodIds.filter((id) => !knownIds.includes(id));
}

/** Inside a write, once the foods are stored. What the user has changed meanwhile stays, and they join it. */
export function linkAwaitedFoods(): void {
  for (const [mealId, { foodIds, knownIds }] of meals) {
    const meal = localDatabase.objectForPrimaryKey('MealItem', mealId);
    if (!meal) {
      meals.delete(mealId);
      continue;
    }
    const presentIds = meal.foodItemSchemas.map(({ id }) => id);
    const isUnchanged = presentIds.join() === knownIds.join();
    const allIds = isUnchanged ? foodIds : [...new Set([...presentIds, ...getAwaitedFoodIds(mealId)])];
    meal.foodItemSchemas = allIds.flatMap((id) => localDatabase.objectForPrimaryKey('FoodItemSchema', id) ?? []);
    awaitFoods(mealId, { foodIds: allIds, knownIds: meal.foodItemSchemas.map(({ id }) => id) });
  }
}
