import { getChangeOverTimeForDate, localDatabase } from '@kelvo/database';

import { type MealFood } from '../trackingTypes';

// The returned lists are live: they reflect later writes to the database.

export const getAllTrackingData = () => localDatabase.objects('TrackingData');

export const getAllNonDeletedTrackingData = () => getAllTrackingData().filtered('deleted == false');

/** The entries of the journal day that a moment belongs to, newest first. */
export function trackingDataFromDate(date: Date, trackingType?: string) {
  const start = getChangeOverTimeForDate(date);
  const end = new Date(start.getFullYear(), start.getMonth(), start.getDate() + 1, start.getHours());
  const day = getAllNonDeletedTrackingData().filtered('timestamptracking >= $0 AND timestamptracking < $1', start, end);
  const entries = trackingType ? day.filtered('trackingType == $0', trackingType) : day;
  return entries.sorted('timestamptracking', true);
}

/**
 * The last day that the journal offers: today or, if there are entries in the future, the journal day of the latest one. Such entries were
 * made while the phone's clock was wrong, and the user must be able to correct them.
 */
export function lastJournalDay(today: Date): Date {
  const last = getAllNonDeletedTrackingData().filtered('timestamptracking >= $0', today).max('timestamptracking');
  return last instanceof Date ? getChangeOverTimeForDate(last) : today;
}

interface FoodEntry {
  mealItems: readonly { foodItemSchemas: readonly MealFood[]; customFoodItems: readonly MealFood[] }[];
}

export interface FoodItemOccurrence {
  foodItem: MealFood;
  occurrence: number;
}

/** How often each ingredient was eaten, the most frequent first. */
export function foodItemsOccurrencesArrayFrom(foodEntries: Iterable<FoodEntry>): FoodItemOccurrence[] {
  const occurrences = new Map<number | string, FoodItemOccurrence>();
  for (const { mealItems } of foodEntries) {
    const [meal] = mealItems;
    for (const foodItem of [...(meal?.foodItemSchemas ?? []), ...(meal?.customFoodItems ?? [])]) {
      const id = 'id' in foodItem ? foodItem.id : foodItem.realmIdString;
      const known = occurrences.get(id);
      occurrences.set(id, { foodItem: known?.foodItem ?? foodItem, occurrence: (known?.occurrence ?? 0) + 1 });
    }
  }
  return [...occurrences.values()].sort((one, other) => other.occurrence - one.occurrence);
}
