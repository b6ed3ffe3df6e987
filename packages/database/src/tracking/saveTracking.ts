import { nowMs } from '@kelvo/platform/clock';

import { localDatabase } from '../localDatabase';
import { MedicationCustom } from '../medication/Medication';
import {
  getMealItemImageFullPathForReading,
  isTempImageDifferentFromCurrentImage,
  isWebAddress,
  saveMealItemImage,
} from '../photos/mealPhotos';
import { stampAfter } from './changeStamp';
import { mapTrackingDataToRealmTrackingData } from './mappers';
import { type MealItem } from './MealItem';
import { type TrackingData } from './TrackingData';

/** Called for each picked photo that could not be stored. Returns whether to save the meal without the photo. */
export type PhotoFailure = (mealItem: MealItem, error: unknown) => boolean;

/** Sets the timestamps and marks the entry for upload. */
function markChanged(record: TrackingData) {
  record.timestampLastModified = stampAfter(localDatabase.objectForPrimaryKey('TrackingData', record.realmIdString));
  for (const meal of record.mealItems) {
    meal.timestampLastModified = stampAfter(localDatabase.objectForPrimaryKey('MealItem', meal.realmIdString));
  }
  record.timestampentry ??= record.timestampLastModified;
  record.needsSync = true;
}

/** Must be called inside a write transaction. */
export const storeEntry = (record: TrackingData) => localDatabase.create('TrackingData', mapTrackingDataToRealmTrackingData(record), 'all');

/** Whether the meal's current photo still has to be uploaded. */
function isPhotoWaiting({ realmIdString, imagePath, needsImageSync }: MealItem): boolean {
  const stored = localDatabase.objectForPrimaryKey('MealItem', realmIdString);
  return !!imagePath && (needsImageSync || (stored?.imagePath === imagePath && stored.needsImageSync));
}

/** Stores the photo that was picked for the meal, if any. Resolves with false if that failed and the meal must not be saved without it. */
export async function storePhoto(meal: MealItem, onPhotoFailed: PhotoFailure, takePhoto = saveMealItemImage): Promise<boolean> {
  const picked = meal.imagePathTemp;
  if (picked && isWebAddress(picked)) {
    meal.imagePath = picked;
    meal.needsImageSync = false;
  } else if (picked && isTempImageDifferentFromCurrentImage(meal.imagePath, picked)) {
    const name = `${meal.realmIdString}-${nowMs()}`;
    try {
      await takePhoto(picked, name);
      meal.imagePath = name;
      // `takePhoto` may have removed the picked file. If this save fails later on, the next one must use the stored photo.
      meal.imagePathTemp = getMealItemImageFullPathForReading(name);
      meal.needsImageSync = true;
    } catch (error) {
      meal.imagePathTemp = undefined;
      meal.needsImageSync = isPhotoWaiting(meal);
      return onPhotoFailed(meal, error);
    }
  } else {
    meal.needsImageSync = isPhotoWaiting(meal);
  }
  return true;
}

const saveTheRest: PhotoFailure = () => true;

/** Whether the meal holds anything besides the photo that was picked for it. */
const holdsMore = ({ name, imagePath, foodItemSchemas, customFoodItems, awaitedFoodIds }: MealItem) =>
  !!name || !!imagePath || foodItemSchemas.length + customFoodItems.length + awaitedFoodIds.length > 0;

/** Stores the meals without their new photos. Must be called inside a write transaction. */
function storeBeforePhotos(records: readonly TrackingData[]) {
  for (const record of records) {
    markChanged(record);
    const [meal] = record.mealItems;
    if (meal && holdsMore(meal)) {
      meal.needsImageSync = isPhotoWaiting(meal);
      storeEntry(record);
    }
  }
}

async function storeWithPhotos(records: readonly TrackingData[], onPhotoFailed: PhotoFailure): Promise<TrackingData[]> {
  const saved: TrackingData[] = [];
  for (const record of records) {
    const [meal] = record.mealItems;
    if (!meal || (await storePhoto(meal, onPhotoFailed))) {
      saved.push(record);
    }
  }
  localDatabase.write(() => saved.forEach(storeEntry));
  return saved;
}

export async function saveFoodTrackingData(records: readonly TrackingData[], onPhotoFailed = saveTheRest): Promise<TrackingData[]> {
  localDatabase.write(() => storeBeforePhotos(records));
  return storeWithPhotos(records, onPhotoFailed);
}

/**
 * Stores a medication that is not in the catalogue, once for each name, so that the user can choose it again. It is then offered in the unit
 * of the entry that was saved last.
 */
function keepCustomMedication({ text, medication, medicationUnit, deleted }: TrackingData) {
  if (deleted || medication || !text?.trim()) {
    return;
  }
  const [known] = localDatabase.objects('MedicationCustom').filtered('deleted == false AND name == $0', text);
  if (!known) {
    localDatabase.create('MedicationCustom', new MedicationCustom(text, medicationUnit));
  } else if (medicationUnit) {
    localDatabase.create('MedicationCustom', { realmIdString: known.realmIdString, defaultUnit: medicationUnit }, 'all');
  }
}

/** Stores the entries without newly picked photos. Must be called inside a write transaction. */
export function storeEntries(records: readonly TrackingData[]): void {
  for (const record of records.filter(({ trackingType }) => trackingType !== 'food')) {
    markChanged(record);
    storeEntry(record);
  }
  storeBeforePhotos(records.filter(({ trackingType }) => trackingType === 'food'));
}

/**
 * Stores all entries of one save in the journal's editor, and returns the saved entries, food first. `alongside` runs in the same
 * transaction, before the entries are changed.
 */
export async function saveTrackingDataArrayToRealm(
  records: readonly TrackingData[],
  onPhotoFailed = saveTheRest,
  alongside?: (records: readonly TrackingData[]) => void,
): Promise<TrackingData[]> {
  const food = records.filter(({ trackingType }) => trackingType === 'food');
  const others = records.filter(({ trackingType }) => trackingType !== 'food');
  // The entries are stored before the photos, because storing photos takes a while and the app may be closed meanwhile.
  localDatabase.write(() => {
    alongside?.(records);
    others.filter(({ trackingType }) => trackingType === 'medications2').forEach(keepCustomMedication);
    storeEntries(records);
  });
  return [...(await storeWithPhotos(food, onPhotoFailed)), ...others];
}
