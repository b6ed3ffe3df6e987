import { localDatabase } from '../localDatabase';

interface Meal {
  foodIds: readonly number[];
  /** Those of `foodIds` that were already stored when the meal was downloaded. */
  knownIds: readonly number[];
}

/**
 * Meals with foods that are not stored yet. On a new device, the journal may arrive before the food database, but a meal can only link to
 * stored foods. Keeping these meals in memory is enough, because the next start downloads the journal again.
 */
const meals = new Map<string, Meal>();

export function rememberAwaitedFoods(mealId: string, meal: Meal): void {
  if (meal.knownIds.length < meal.foodIds.length) {
    meals.set(mealId, meal);
  } else {
    meals.delete(mealId);
  }
}

/** The ids of a meal's foods that are not stored on this device yet. The user has not removed them, so uploads must still include them. */
export function getAwaitedFoodIds(mealId: string): number[] {
  const { foodIds = [], knownIds = [] } = meals.get(mealId) ?? {};
  return foodIds.filter((id) => !knownIds.includes(id));
}

/**
 * Links the missing foods to their meals once they are stored. Must be called inside a write transaction. If the user has changed a
 * meal's foods meanwhile, the missing ones are added to the user's choice.
 */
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
    rememberAwaitedFoods(mealId, { foodIds: allIds, knownIds: meal.foodItemSchemas.map(({ id }) => id) });
  }
}
