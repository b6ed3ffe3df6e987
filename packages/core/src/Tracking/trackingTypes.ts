import { type CustomFoodItem, type FoodItemSchema, type MedicationCustom, type Stored, type TrackingData } from '@kelvo/database';

/** The collapsible panels of the food and medication editors. */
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

/** A search result: a stored medication, or a new `MedicationCustom` that is stored only together with the journal entry. */
export type FoundMedication = Stored<'Medication'> | Stored<'MedicationCustom'> | MedicationCustom;

export interface MedicationCellState {
  /** The entry's `realmIdString`. */
  cellKey: string;
  expanded: boolean;
}

/** The parsed text of a number field. `value` is null when the field is empty or its text is invalid; `problem` says why it is invalid. */
export interface NumberReading {
  value: number | null;
  problem?: RefusedNumber['problem'];
}

export interface RefusedNumber {
  text: string;
  problem: 'addtracking.weight.validationMessage' | `addtracking.medications.amount.${'noNumber' | 'outOfRange'}`;
}

export type PanelStates = Readonly<Record<RecentlyUsedFavouriteComponentType, { visible: boolean; expanded: boolean }>>;

/** `notSaved`: the save failed and must be repeated. `photoMissing`: everything was saved except a photo. */
export type SaveProblem = 'notSaved' | 'photoMissing';

/** The state of the journal's editor: new entries, or stored ones that are being changed. It is never persisted. */
export interface TrackingState {
  /** The editor closes when this becomes false again, unless `saveProblem` is "notSaved". */
  isSavingTrackingData: boolean;
  saveProblem: SaveProblem | null;
  /** The records are shared and mutated in place; each change creates a new array. */
  unsavedTracking: readonly TrackingData[];
  /** The records that the editor was opened with. A stored record that the user empties or removes is saved as deleted. */
  openedRecordIds: readonly string[];
  /** By the entry's `realmIdString`: the invalid text in its number field. The entry has no value until the text is valid. */
  refusedNumbers: Readonly<Record<string, RefusedNumber | undefined>>;
  /** True when stored entries are changed, false when new ones are recorded. */
  isEditionMode: boolean;
  isFromEmptyState: boolean;
  selectedCategory: string | undefined;
  /** Updated whenever stored entries change, so that the screens that show them reload. */
  lastTimeTrackingDBModified: Date;
  /** Updated when the user reorders the categories or switches one on or off. */
  lastTimeTrackingCategoriesChanged: Date;
  /** Updated when favourite meals or photos of meals change. */
  lastTimeFavouriteMealItemsChanged: number | null;
  tagComponentsScrollPositions: Readonly<Record<string, number>>;
  medicationSearchResults: readonly FoundMedication[];
  /** The latest search query; empty while there is no search. */
  medicationSearchQuery: string;
  /** The next page of search results to load, counted from 0; null after the last page. */
  medicationsPage: number | null;
  medicationCellsExpandedState: readonly MedicationCellState[];
  recentlyUsedMedications: readonly TrackingData[];
  /** True while the ingredient search is open for a favourite meal, which began with the ingredients in `foodItemsSelectedFavourite`. */
  foodItemSearchViewFavouriteVisible: boolean;
  foodItemsSelectedFavourite: readonly MealFood[];
  recentlyUsedFavouriteComponentsState: PanelStates;
}

export interface WithTracking {
  tracking: TrackingState;
}
