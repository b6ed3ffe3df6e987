import {
  addRecentlyUsedFoodItemsEpic,
  addTimezoneIfMissing,
  fetchAccessToken,
  getCustomFoodItemsEpic,
  getTrackingDataPageEpic,
  getUpdatedUserMetadataEpic,
  patchDeviceCountryCodeIfNeededEpic,
  postMetaDataEpic,
  synchronizeAccountInfoEpic,
  updateAccountInfoEpic,
} from '../Account';
import { type AppEpic, combineAppEpics } from '../Effects';
import { fetchFoodItemsEpic, fetchFoodItemsFilterPageGroups, fetchFoodItemsPageEpic, storeFoodItemFiltersEpic } from '../FoodDatabase';
import {
  filterMedicationSearchResultsEpic,
  postMealItemEpic,
  postTrackingDataEpic,
  removeEmptyImagesFromMealItemsIfNeededEpic,
  saveTrackingDataEpic,
  showRestoredTrackingDataEpic,
  syncMealItemsEpic,
  syncMealItemsImageUrisEpic,
  syncTrackingDataEpic,
  trackingBloodInStoolWarningsEpic,
  trackingExtremePainWarningEpic,
  trackingLiquidStoolWarningEpic,
  trackingVomitingWarningEpic,
} from '../Tracking';
import { announceContentLanguageEpic } from './appSlice';
import { type RootState } from './reducers';

/** The features' side effects, in the order of the slices. */
export const rootEpic = combineAppEpics(
  ...([
    postMetaDataEpic,
    addTimezoneIfMissing,
    fetchAccessToken,
    patchDeviceCountryCodeIfNeededEpic,
    getUpdatedUserMetadataEpic,
    updateAccountInfoEpic,
    addRecentlyUsedFoodItemsEpic,
    synchronizeAccountInfoEpic,
    postTrackingDataEpic,
    saveTrackingDataEpic,
    syncTrackingDataEpic,
    removeEmptyImagesFromMealItemsIfNeededEpic,
    syncMealItemsEpic,
    syncMealItemsImageUrisEpic,
    showRestoredTrackingDataEpic,
    filterMedicationSearchResultsEpic,
    postMealItemEpic,
    trackingBloodInStoolWarningsEpic,
    trackingLiquidStoolWarningEpic,
    trackingExtremePainWarningEpic,
    trackingVomitingWarningEpic,
    getCustomFoodItemsEpic,
    getTrackingDataPageEpic,
    fetchFoodItemsPageEpic,
    fetchFoodItemsEpic,
    fetchFoodItemsFilterPageGroups,
    storeFoodItemFiltersEpic,
    announceContentLanguageEpic,
  ] as AppEpic<RootState>[]),
);
