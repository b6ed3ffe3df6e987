import { type CustomFoodItem, type FoodItemSchema, type MedicationCustom, type Stored, type TrackingData } from '@kelvo/database';

/** The panels of the food and medication editors that fold away. */
export const RecentlyUsedFavouriteComponentType = {
  FavouriteFood: 'FavouriteFood',
  RecentlyUsedFood: 'RecentlyUsedFood',
  RecentlyUsedMedication: 'RecentlyUsedMedication',
} as const;
export type RecentlyUsedFavouriteComponentType =
  (typeof RecentlyUsedFavouriteComponentType)[keyof typeof RecentlyUsedFavouriteComponentType];

/** Why the user is told to see a physician. */
export type TrackingWarningTypes = 'BLOOD_IN_STOOL' | 'EXTREME_PAIN' | 'LIQUID_STOOL' | 'VOMITING';

/** An ingredient of a meal: from the food database, or the user's own. */
export type MealFood = FoodItemSchema | CustomFoodItem;

/** Stored medications, and at the end perhaps a new one that is stored with the entry. */
export type FoundMedication = Stored<'Medication'> | Stored<'MedicationCustom'> | MedicationCustom;

export interface MedicationCellState {
  /** The entry's `realmIdString`. */
  cellKey: string;
  expanded: boolean;
}

/** What a field makes of its text. There is no value when it is empty, or has a problem. */
export interface NumberReading {
  value: number | null;
  problem?: RefusedNumber['problem'];
}

export interface RefusedNumber {
  text: string;
  problem: 'addtracking.weight.validationMessage' | `addtracking.medications.amount.${'noNumber' | 'outOfRange'}`;
}

export type PanelStates = Readonly<Record<RecentlyUsedFavouriteComponentType, { visible: boolean; expanded: boolean }>>;

/** What of a save went wrong: nothing was saved, or all but a photo. */
export type SaveProblem = 'notSaved' | 'photoMissing';

/** What the user is recording or changing. Nothing of it outlives the run. */
export interface TrackingState {
  /** The editor closes when this falls back to false, unless `saveProblem` is "notSaved". */
  isSavingTrackingData: boolean;
  saveProblem: SaveProblem | null;
  /** The records are shared and changed in place; each change installs a new list. */
  unsavedTracking: readonly TrackingData[];
  /** The records that the edit began with. A stored one that is emptied or taken away is saved as deleted. */
  openedRecordIds: readonly string[];
  /** By the entry's `realmIdString`: what stands in its field and can't be stored. The entry has no value meanwhile. */
  refusedNumbers: Readonly<Record<string, RefusedNumber | undefined>>;
  /** The edit changes stored entries. */
  isEditionMode: boolean;
  isFromEmptyState: boolean;
  selectedCategory: string | undefined;
  /** Changes with the stored entries; what shows them reads them again. */
  lastTimeTrackingDBModified: Date;
  /** Changes with the order of the categories, and when one is switched on or off. */
  lastTimeTrackingCategoriesChanged: Date;
  /** Changes with the favourite meals and the photos of meals. */
  lastTimeFavouriteMealItemsChanged: number | null;
  tagComponentsScrollPositions: Readonly<Record<string, number>>;
  medicationSearchResults: readonly FoundMedication[];
  /** What the search results answer; empty while there is no search. */
  medicationSearchQuery: string;
  /** The next page of the search; null after the last. */
  medicationsPage: number | null;
  medicationCellsExpandedState: readonly MedicationCellState[];
  recentlyUsedMedications: readonly TrackingData[];
  /** The ingredient search is open for a favourite meal, which has these ingredients so far. */
  foodItemSearchViewFavouriteVisible: boolean;
  foodItemsSelectedFavourite: readonly MealFood[];
  recentlyUsedFavouriteComponentsState: PanelStates;
}

export interface WithTracking {
  tracking: TrackingState;
}
