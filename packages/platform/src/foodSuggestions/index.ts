import { type UsualMeal, usualMeals } from './usualMeals';

const MOST = 10;

/** Hours between `hour` and the meal's usual time; 0 when `hour` lies within that time. */
function hoursAway({ from, to }: UsualMeal, hour: number): number {
  const length = (to - from + 24) % 24;
  const sinceStart = (hour - from + 24) % 24;
  return sinceStart <= length ? 0 : Math.min(sinceStart - length, 24 - sinceStart);
}

function suggestions(selected: ReadonlySet<number>, hour: number): number[] {
  const scores = new Map<number, number>();
  for (const meal of usualMeals) {
    const shared = meal.foods.filter((food) => selected.has(food)).length;
    // Foods that go with the chosen ones count more than the time of day.
    const score = 5 * shared ** 2 + 1 / (1 + hoursAway(meal, hour)) ** 2;
    for (const food of meal.foods) {
      scores.set(food, (scores.get(food) ?? 0) + score);
    }
  }
  return [...scores]
    .filter(([food]) => !selected.has(food))
    .sort(([, a], [, b]) => b - a)
    .slice(0, MOST)
    .map(([food]) => food);
}

export interface SuggestionRequest {
  /** Ids of the food database, in the order chosen. */
  selectedFoodItemsIds: readonly number[];
  /** The local hour, 0 to 23. */
  hoursOfDate: number;
  /** Ignored, because `hoursOfDate` is already local. */
  timeZone: string;
}

/** Foods that are usual at this time of day and go with those already chosen, from a fixed table: nothing is learnt or kept. */
export const foodSuggestions = {
  /** Does nothing: a phone's own suggestion module would load its model here, but the table needs no loading. */
  async init(): Promise<void> {},
  async suggestedFoodItemFor({ selectedFoodItemsIds, hoursOfDate }: SuggestionRequest): Promise<number[]> {
    return suggestions(new Set(selectedFoodItemsIds), hoursOfDate);
  },
};
