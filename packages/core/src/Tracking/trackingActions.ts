import { type MealItem, type TrackingData } from '@kelvo/database';
import { type MealItemOperations } from '@kelvo/database/photos';

import { defineAction } from '../Effects';
import {
  type FoundMedication,
  type MealFood,
  type MedicationCellState,
  type RecentlyUsedFavouriteComponentType,
  type RefusedNumber,
} from './trackingTypes';

const type = <const Name extends string>(name: Name) => `[tracking] ${name}` as const;

// Editing

/** Dispatched before the editor opens: sets the entries to edit. */
export const initTrackingActionCreator = defineAction(
  type('INIT_TRACKING'),
  (trackingDataArray: readonly TrackingData[], isEditionMode: boolean, selectedCategory: string | undefined) => ({
    trackingDataArray,
    isEditionMode,
    selectedCategory,
  }),
);
/** `value` is the slider's position, counted from 1, and `sliderRange` the number of positions. */
export const updateTrackingDataSliderActionCreator = defineAction(
  type('UPDATE_TRACKING_DATA_SLIDER'),
  (trackingType: string, value: number, sliderRange: number) => ({ trackingType, value, sliderRange }),
);
/** `value` is in kilograms; null when the weight field is empty or invalid. */
export const updateWeightTrackingActionCreator = defineAction(type('UPDATE_TRACKING_DATA_WEIGHT'), (value?: number | null) => ({ value }));
/** `refused` is `undefined` when the text in the entry's number field is valid again. */
export const updateRefusedNumberActionCreator = defineAction(
  type('UPDATE_REFUSED_NUMBER'),
  (entryKey: string, refused: RefusedNumber | undefined) => ({ entryKey, refused }),
);
export const updateTrackingDataFreeTextActionCreator = defineAction(
  type('UPDATE_TRACKING_DATA_FREE_TEXT'),
  (trackingType: string, text?: string | null) => ({ trackingType, text }),
);
/** Replaces the whole meal: when `text` or `imagePathTemp` is omitted, the meal loses its name or photo. */
export const updateTrackingDataFoodActionCreator = defineAction(
  type('UPDATE_TRACKING_DATA_FOOD'),
  (foodItems: readonly MealFood[], text?: string | null, imagePathTemp?: string | null) => ({ foodItems, text, imagePathTemp }),
);
export const updateTrackingDataTagActionCreator = defineAction(
  type('UPDATE_TRACKING_DATA_TAG'),
  (trackingType: string, tagKey: string) => ({
    trackingType,
    tagKey,
  }),
);
/** Replaces all medication entries of the edit. */
export const updateTrackingDataMedicationsActionCreator = defineAction(
  type('UPDATE_TRACKING_DATA_MEDICATION'),
  (trackingDataMedicationArray: readonly TrackingData[]) => ({ trackingDataMedicationArray }),
);
export const updateTrackingTimestampActionCreator = defineAction(type('UPDATE_TRACKING_TIMESTAMP'), (timestamp: Date) => ({ timestamp }));
export const deleteTrackingDataActionCreator = defineAction(type('DELETE_TRACKING_DATA'), (trackingType: string) => ({ trackingType }));
export const setIsFromEmptyStateActionCreator = defineAction(type('UPDATE_IS_FROM_EMPTY_STATE'), (isFromEmptyState: boolean) => ({
  isFromEmptyState,
}));
/** `trackingCategory` is `undefined` when the user has switched off all categories. */
export const selectTrackingCategoryActionCreator = defineAction(
  type('SELECT_TRACKING_CATEGORY'),
  (trackingCategory: string | undefined) => ({ trackingCategory }),
);
export const updateTagComponentScrollPositionActionCreator = defineAction(
  type('UPDATE_TAG_COMPONENT_SCROLL_POSITION'),
  (trackingType: string, position: number) => ({ trackingType, position }),
);

// Saving and uploading

export { saveTrackingDataSuccessActionCreator } from '../Effects';

/** When `removesEntries` is false, stored entries that were emptied or removed in the editor stay unchanged in the database. */
export const saveTrackingDataActionCreator = defineAction(type('SAVE_TRACKING_DATA'), (removesEntries: boolean = true) => ({
  removesEntries,
}));
export const saveTrackingDataFailedActionCreator = defineAction(type('SAVE_TRACKING_DATA_FAILED'));
export const postTrackingDataActionCreator = defineAction(type('POST_TRACKING_DATA'), (trackingDataToPost: readonly TrackingData[]) => ({
  trackingDataToPost,
}));
export const postTrackingDataSuccessActionCreator = defineAction(type('POST_TRACKING_DATA_SUCCESS'));
export const syncTrackingDataNotNeeded = defineAction(type('SYNC_TRACKING_DATA_NOT_NEEDED'));
export const removeEmptyImagesFromMealItemsSuccess = defineAction(type('REMOVE_EMPTY_IMAGES_FROM_MEAL_ITEMS_SUCCESS'));
export const removeEmptyImagesFromMealItemsFailed = defineAction(type('REMOVE_EMPTY_IMAGES_FROM_MEAL_ITEMS_FAILED'));
export const updateLastTimeTrackingDBChangedActionCreator = defineAction(type('UPDATE_LAST_TIME_TRACKING_DB_CHANGED'));
export const updateLastTimeTrackingCategoriesChangedActionCreator = defineAction(type('UPDATE_LAST_TIME_TRACKING_CATEGORIES_CHANGED'));

// Medications

/** Starts a search. Dispatched again with the same query, it fetches the next page of results. */
export const filterMedicationSearchResultsActionCreator = defineAction(type('FILTER_MEDICATION_SEARCH_RESULTS'), (query: string) => ({
  query,
}));
export const filterMedicationSearchResultsSuccessActionCreator = defineAction(
  type('FILTER_MEDICATION_SEARCH_RESULTS_SUCCESS'),
  (searchResults: readonly FoundMedication[], next: number | null) => ({ searchResults, next }),
);
/** Ends the search: a response that is still pending is ignored. */
export const initMedicationSearchResultsActionCreator = defineAction(
  type('INIT_MEDICATION_SEARCH_RESULTS'),
  (searchResults: readonly FoundMedication[]) => ({ searchResults }),
);
export const initMedicationCellsExpandedStateActionCreator = defineAction(
  type('INIT_MEDICATION_CELLS_EXPANDED_STATE'),
  (expandFirst: boolean) => ({ expandFirst }),
);
export const updateMedicationCellsExpandedStateActionCreator = defineAction(
  type('UPDATE_MEDICATION_CELLS_EXPANDED_STATE'),
  (medicationCellsExpandedState: readonly MedicationCellState[]) => ({ medicationCellsExpandedState }),
);
export const toggleMedicationCellActionCreator = defineAction(type('TOGGLE_MEDICATION_CELL'), (medicationCellKey: string) => ({
  medicationCellKey,
}));
export const loadRecentlyUsedMedications = defineAction(type('LOAD_RECENTLY_USED_MEDICATIONS'));
export const collapseRecentlyUsedMedicationActionCreator = defineAction(type('COLLAPSE_RECENTLY_USED_MEDICATION'));

// Food panels and favourite meals

export const presentFoodItemSearchViewForFavouriteActionCreator = defineAction(
  type('PRESENT_FOOD_ITEM_SEARCH_VIEW_FOR_FAVOURITE'),
  (foodItems: readonly MealFood[]) => ({ foodItems }),
);
export const dismissFoodItemSearchViewForFavouriteActionCreator = defineAction(type('DISMISS_FOOD_ITEM_SEARCH_VIEW_FOR_FAVOURITE'));
export const showRecentlyUsedFoodActionCreator = defineAction(type('SHOW_RECENTLY_USED_FOOD'));
export const toggleRecentlyUsedFavouriteActionCreator = defineAction(
  type('TOGGLE_RECENTLY_USED_FAVOURITE'),
  (componentType: RecentlyUsedFavouriteComponentType) => ({ componentType }),
);
/** Uploads a stored favourite meal. `operation` is only given when an existing favourite was changed. */
export const postFavouriteMealItemActionActionCreator = defineAction(
  type('POST_FAVOURITE_MEAL_ITEM'),
  (mealItem: MealItem, operation?: MealItemOperations) => ({ mealItem, operation }),
);
export const postFavouriteMealItemSuccessActionCreator = defineAction(
  type('POST_FAVOURITE_MEAL_ITEM_SUCCESS'),
  (operation: MealItemOperations) => ({ operation }),
);
export const postFavouriteMealItemFailedActionCreator = defineAction(type('POST_FAVOURITE_MEAL_ITEM_FAILED'));
export const refreshFavouriteMealItemAndFoodPicturesActionCreator = defineAction(type('REFRESH_FAVOURITE_MEAL_ITEM_AND_FOOD_PICTURES'));
