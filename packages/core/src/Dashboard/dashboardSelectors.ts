/*
 * Turns the insights in the `dashboard` slice into what the cards can draw. Food insights hold
 * only ids and counts, so the foods are looked up in the local database and sorted by count. The
 * results are memoized on the lists in the slice, not on the database. The stool and stress
 * selectors replace missing data with one shared empty list.
 */
import { getFoodItemById, localDatabase, mapRealmCustomFoodItemToCustomFoodItem, mapRealmFoodItemSchemaToFoodItem } from '@kelvo/database';
import { createSelector } from '@reduxjs/toolkit';

import { type FoodOccurrence, type StoolInsights, type StressPoint } from '../Api';
import { type FoodItemOccurrence } from '../Tracking';
import { type WithDashboard } from './dashboardSlice';

/**
 * The flag `isCustom` decides which table the id belongs to.
 */
function foodOf({ id, isCustom }: FoodOccurrence): FoodItemOccurrence['foodItem'] | undefined {
  if (isCustom) {
    // Custom foods have text keys, hence the template string; the other foods need a number.
    const own = localDatabase.objectForPrimaryKey('CustomFoodItem', `${id}`);
    return own ? mapRealmCustomFoodItemToCustomFoodItem(own) : undefined;
  }
  const food = getFoodItemById(Number.parseInt(`${id}`, 10));
  return food ? mapRealmFoodItemSchemaToFoodItem(food) : undefined;
}

/**
 * Puts the highest count first: counts 2 and 5 give 5 - 2 = 3, so the 5 moves ahead.
 */
export const foodItemsByOccurrenceDescending = (one: FoodItemOccurrence, other: FoodItemOccurrence): number =>
  other.occurrence - one.occurrence;

/** Foods that the device doesn't know yet are left out. */
const occurrencesOf = (records: readonly (FoodOccurrence | null)[]): FoodItemOccurrence[] =>
  records
    .flatMap((record) => {
      const foodItem = record ? foodOf(record) : undefined;
      return record && foodItem ? [{ foodItem, occurrence: record.count }] : [];
    })
    .sort(foodItemsByOccurrenceDescending);

/**
 * Runs again only when the array gets a new identity. A food that reaches the database later stays
 * absent until then.
 */
export const selectBestFoodInsights = createSelector([({ dashboard }: WithDashboard) => dashboard.foodInsightsBest], occurrencesOf);
export const selectWorstFoodInsights = createSelector([({ dashboard }: WithDashboard) => dashboard.foodInsightsWorst], occurrencesOf);

/**
 * Shared, because a new `[]` per call would look like changed data to subscribers.
 */
const none: readonly never[] = [];
/**
 * The cast also covers the empty array that stands for an empty answer: its `types` and
 * `frequency` are undefined, so the callers fall back to `none`.
 */
const stoolDataOf = ({ dashboard }: WithDashboard): StoolInsights => (dashboard.stoolPayload.stoolData ?? {}) as StoolInsights;

export const getstoolTypePayload = (state: WithDashboard) => stoolDataOf(state).types ?? none;
export const getstoolFrequencyPayload = (state: WithDashboard) => stoolDataOf(state).frequency ?? none;

/** An empty list while more days have to be tracked. */
export function getStressDataPayload({ dashboard }: WithDashboard): readonly StressPoint[] {
  // The server's answer is either an object with `daysToGo` or the list of points itself.
  const { stressData } = dashboard.stressPayload;
  return 'daysToGo' in stressData ? none : stressData;
}
export const getStressDataDaysToGo = ({ dashboard }: WithDashboard): number => dashboard.stressInsightsDaysToGo ?? 0;

// True until the first answer, also between retries. During later requests, the screen keeps showing the known data.
export const getStressDataIsFetching = ({ dashboard }: WithDashboard): boolean => dashboard.stressInsightsDaysToGo === null;
export const getStoolDataIsFetching = ({ dashboard }: WithDashboard): boolean => dashboard.stoolPayload.stoolData === undefined;
