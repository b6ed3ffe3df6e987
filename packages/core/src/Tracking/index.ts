export { colorOfAnswer } from './components/sliders/sliderColors';
export { getWarningMessageDescriptorFromTrackingWarningType } from './model/healthWarnings';
export { amountWithUnitText } from './model/medicationAmounts';
export { getUnsavedTrackingDefaultValue } from './model/newEntries';
export { iconOverviewPickerActiveFromTrackingType, iconOverviewPickerInactiveFromTrackingType } from './model/overviewPickerIcons';
export { TrackingTags } from './model/predefinedTags';
export { TrackingSliderTextArray } from './model/sliderTexts';
export { getSliderValue } from './model/sliderValues';
export {
  type FoodItemOccurrence,
  foodItemsOccurrencesArrayFrom,
  getAllNonDeletedTrackingData,
  getAllTrackingData,
  lastJournalDay,
  trackingDataFromDate,
} from './model/trackingQueries';
export { confirmWarning, nextWarning } from './model/waitingWarnings';
export { navigateTracking } from './navigateTracking';
export * from './trackingActions';
export { trackingEpics } from './trackingEpics';
export * from './trackingSelectors';
export { waitForEntryUploads, sendWaitingEntries, sendWaitingPhotos } from './trackingApi';
export { trackingBelongings } from './trackingBelongings';
export { tracking } from './trackingSlice';
export {
  type FoundMedication,
  type MealFood,
  type MedicationCellState,
  type PanelStates,
  RecentlyUsedFavouriteComponentType,
  type SaveProblem,
  type TrackingState,
  type WithTracking,
} from './trackingTypes';
