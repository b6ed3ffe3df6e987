/*
 * Reads answers, tags and display states out of the journal entries and editor state, without
 * changing any of them. Lookups of a single entry by type build on `getTrackingData`, which takes
 * the first match, so they suit types with one entry. Medications can have several entries and are
 * therefore filtered as a group or found by `realmIdString`. A missing entry gives undefined,
 * false or an empty list instead of an error.
 */
import { type MealItem, type TrackingCategory, trackingCategoryTypeFrom, type TrackingData } from '@kelvo/database';

import {
  type MealFood,
  type MedicationCellState,
  type PanelStates,
  type RecentlyUsedFavouriteComponentType,
  type RefusedNumber,
  type TrackingState,
} from './trackingTypes';

type Entries = readonly TrackingData[];

export const getTrackingData = (trackingType: string, entries: Entries): TrackingData | undefined =>
  entries.find((entry) => entry.trackingType === trackingType);

export const getTrackingDataByRealmId = (entries: Entries, key: string): TrackingData | undefined =>
  entries.find(({ realmIdString }) => realmIdString === key);

export const getMealItem = (entries: Entries): MealItem | undefined => getTrackingData('food', entries)?.mealItems[0];

export function getFoodItemsFromTrackingData(entries: Entries): MealFood[] {
  const meal = getMealItem(entries);
  // Foods from the database come first, whatever order the user picked them in, because the meal
  // stores the two kinds in separate lists.
  return meal ? [...meal.foodItemSchemas, ...meal.customFoodItems] : [];
}

export const getMedicationTrackingData = (entries: Entries): TrackingData[] =>
  entries.filter(({ trackingType }) => trackingType === 'medications2');

/** The invalid numbers that block saving. Those of removed or deleted entries don't count. */
export const getRefusedNumbers = ({ unsavedTracking, refusedNumbers }: TrackingState): (RefusedNumber & { entry: TrackingData })[] =>
  unsavedTracking.flatMap((entry) => {
    const refused = refusedNumbers[entry.realmIdString];
    return refused && !entry.deleted ? { ...refused, entry } : [];
  });

/**
 * Takes the time of the first entry to stand for them all, which fits the timestamp action, since
 * that sets the same time on each entry.
 */
export const getTimestampTracking = ([first]: Entries): Date | null | undefined => first?.timestamptracking;

export const getDidTrackForTrackingType = (entries: Entries, trackingType: string): boolean =>
  getTrackingData(trackingType, entries)?.didTrack ?? false;

/** For each category, whether any of its entries holds data. Categories without entries are omitted. */
export function getDidTrackForCategoryDict(entries: Entries): Partial<Record<TrackingCategory, boolean>> {
  const tracked: Partial<Record<TrackingCategory, boolean>> = {};
  for (const { trackingType, didTrack } of entries) {
    const category = trackingCategoryTypeFrom(trackingType);
    // An entry without data still puts its category in the result, as false. Entries of one
    // category with false, true, false give true.
    tracked[category] = tracked[category] || didTrack;
  }
  return tracked;
}

export const isSelectedTag = (trackingType: string, entries: Entries, tagKey: string): boolean =>
  getTrackingData(trackingType, entries)?.tagsArray.includes(tagKey) ?? false;

export const getTagComponentScrollPosition = (positions: Readonly<Record<string, number>>, trackingType: string): number =>
  positions[trackingType] ?? 0;

export const getRecentlyUsedFavouriteExpandedState = (panels: PanelStates, panel: RecentlyUsedFavouriteComponentType): boolean =>
  panels[panel].expanded;

export function getMedicationCellExpandedState(cells: readonly MedicationCellState[], key: string): boolean {
  // An unknown key counts as collapsed, and so does a key that two cells share, since neither cell
  // can then be told apart.
  const [cell, another] = cells.filter(({ cellKey }) => cellKey === key);
  return !another && !!cell?.expanded;
}

/** Favourite meals are only offered while the current meal is empty. */
export const isFavouriteComponentVisible = (isMealTracked: boolean, panels: PanelStates): boolean =>
  panels.FavouriteFood.visible && !isMealTracked;
