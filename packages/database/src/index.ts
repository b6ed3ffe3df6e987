export { AccountInfo, formatDiseases, mapAccountInfoToRealmAccountInfo, mapRealmAccountInfoToAccountInfo } from './account/AccountInfo';
export { Activity, ChatMessageSchema, copyReminder, Feedback, ReminderSchema, UserSetting } from './account/appRecords';
export {
  deleteJournal,
  endHandover,
  getJournalOwner,
  getUnfinishedHandover,
  getWaitingFiles,
  type Luggage,
  takeOverJournal,
} from './account/journalOwner';
export { type PersonalRecords } from './account/personalRecords';
export { forgetUnsavedTexts, keepUnsavedText, takeUnsavedText } from './account/unsavedTexts';
export { getUserSettings, setUserLanguage } from './account/userSettings';
export { CustomFoodItem, mapRealmCustomFoodItemToCustomFoodItem } from './food/CustomFoodItem';
export {
  createFoodGroup,
  createFoodItem,
  createFoodItems,
  createFoodItemsAllSchemas,
  createFoodTag,
  type DownloadedFoodItem,
  getDistinctFilteredGroups,
  getDistinctFilteredTags,
  getFoodGroupById,
  getFoodItemById,
  getFoodTagById,
  storeGroupsAndTags,
  updateFoodGroup,
  updateFoodItem,
  updateFoodTag,
} from './food/foodDatabase';
export { FoodItemSchema, FoodItemSuper, mapRealmFoodItemSchemaToFoodItem } from './food/FoodItemSchema';
export { FilterGroup, type FoodGroup, FoodGroupSchema, type FoodTag, FoodTagSchema } from './food/foodRecords';
export { customFoodItemImageFromName } from './food/letterPicture';
export { FoodItemSuperClass, getFoodItemRuleKeysEnumValues, mapRealmFoodItemToFoodItem, RecipeFoodItem } from './food/RecipeFoodItem';
export { searchFoodItems, sortFoodItemsByName } from './food/searchFoodItems';
export { forgetLostJournal, isJournalLost } from './journalMark';
export {
  getDamagedDatabaseFile,
  isDatabaseOpen,
  type LocalDatabase,
  localDatabase,
  openLocalDatabase,
  setDatabaseAside,
  useDatabaseWriteFailed,
} from './localDatabase';
export {
  getIdFromRealmMedicationSuperClass,
  mapRealmMedicationSuperClassToMedicationSuperClass,
  mapRealmMedicationToMedication,
  Medication,
  MedicationCustom,
  MedicationSuperClass,
} from './medication/Medication';
export { mapRealmMedicationUnitToMedicationUnit, MedicationUnit } from './medication/MedicationUnit';
export { updateLocalObjectItemDB } from './medication/medicationUnits';
export { getRecentlyUsedMedications } from './medication/recentMedications';
export { type FormatMessage, type MessageDescriptor } from './messages';
export { onMigration } from './migrations';
export { removeEmptyImagesFromMealItems } from './photos/emptyPhotos';
export { saveMealItem } from './photos/favouriteMeals';
export {
  Article,
  ArticleFoodListItemSchema,
  ArticleRecipeList,
  Chapter,
  QuizChoice,
  QuizQuestion,
  TakeAway,
} from './program/articleRecords';
export { GoalSchema, Module, Phase, Program, SavedSymptom, Symptom, Tool } from './program/programRecords';
export { mapRealmRecipeToRecipe, mapV2RecipeToRealmRecipe, Recipe, RecipeCategory, RecipeSubcategory } from './recipe/Recipe';
export { type RecordName, type RecordTypes, type Stored } from './recordTypes';
export { TrackingCategoryElementSchema } from './tracking/kinds/categoryElement';
export {
  getTrackingCategoryElementListFull,
  setAccountSource,
  trackingCategoriesActiveOnlyOrdered,
  type TrackingCategoryElement,
  trackingTypesActiveOrdered,
} from './tracking/kinds/categoryOrder';
export {
  getActiveCustomTagsForTrackingType,
  getDeletedCustomTagFromTagNameAndTrackingType,
  getTagFromKey,
  getNextOrderingNumber,
  mapCustomTagToRealmCustomTag,
  mapRealmCustomTagToCustomTag,
  setTagSource,
} from './tracking/customTags';
export { getChangeOverTimeForDate } from './tracking/journalDay';
export {
  mapMealItemToRealmMealItem,
  mapRealmMealItemToMealItem,
  mapRealmTrackingDataToTrackingData,
  mapTagsArrayToTagsString,
  mapTrackingDataToRealmTrackingData,
} from './tracking/mappers';
export { MealItem } from './tracking/MealItem';
export { compareWithDownload } from './tracking/sync/missingEntries';
export { type DownloadedTrackingData, restoreCustomFoodItems, saveTrackingDataToRealm } from './tracking/sync/restoreTracking';
export { type PhotoFailure, saveFoodTrackingData, saveTrackingDataArrayToRealm } from './tracking/saveTracking';
export { storeUnsavedTrackingData } from './tracking/unsavedTracking';
export {
  getMealItemImageUrisToSync,
  getMealItemsToSync,
  getTrackingDataToSync,
  syncMealItem,
  syncMealItemImage,
  syncTrackingData,
} from './tracking/sync/syncTracking';
export { CustomTag, customTagName, Tag, TagWrapper } from './tracking/tags';
export { TrackingData } from './tracking/TrackingData';
export {
  trackingCategoryIconFrom,
  type TrackingCategoryIcon,
  trackingIconFrom,
  type TrackingTypeIcon,
} from './tracking/kinds/trackingIcons';
export { labelFromTrackingCategoryType, labelFromTrackingType } from './tracking/kinds/trackingLabels';
export {
  getTrackingTypeEnumValues,
  isTrackingCategory,
  TrackingCategory,
  trackingCategoryTypeFrom,
  TrackingType,
  trackingTypesFrom,
} from './tracking/kinds/trackingTypes';
export {
  mappingForSliderWithFiveTrackingValues,
  mappingForSliderWithFourTrackingValues,
  mappingForSliderWithThreeTrackingValues,
  medicationAmountFromTrackingValue,
  trackingStoolMappingSliderIndexToValue,
  trackingValueFromMedicationAmount,
} from './tracking/kinds/trackingValues';
export { useQuery } from './useQuery';
