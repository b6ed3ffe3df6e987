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

/** Told of each picked photo that could not be stored. Answers whether the rest of the meal is worth saving. */
export type PhotoFailure = (mealItem: MealItem, error: unknown) => boolean;

/** Every save is a change that the server doesn't know yet. */
function markChanged(record: TrackingData) {
  record.timestampLastModified = stampAfter(localDatabase.objectForPrimaryKey('TrackingData', record.realmIdString));
  for (const meal of record.mealItems) {
    meal.timestampLastModified = stampAfter(localDatabase.objectForPrimaryKey('MealItem', meal.realmIdString));
  }
  record.timestampentry ??= record.timestampLastModified;
  record.needsSync = true;
}

/** Inside a write. */
export const storeEntry = (record: TrackingData) => localDatabase.create('TrackingData', mapTrackingDataToRealmTrackingData(record), 'all');

/** True as long as the photo that the meal keeps has not reached the server. */
function isPhotoWaiting({ realmIdString, imagePath, needsImageSync }: MealItem): boolean {
  const stored = localDatabase.objectForPrimaryKey('MealItem', realmIdString);
  return !!imagePath && (needsImageSync || (stored?.imagePath === imagePath && stored.needsImageSync));
}

/** Answers whether the meal is to be saved. */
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
      // The picked file is gone. Should this save fail later, the next one finds the photo in its place.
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

/** Whether the meal is worth saving without the photo that was picked for it. */
const holdsMore = ({ name, imagePath, foodItemSchemas, customFoodItems, awaitedFoodIds }: MealItem) =>
  !!name || !!imagePath || foodItemSchemas.length + customFoodItems.length + awaitedFoodIds.length > 0;

/** Inside a write: the meals as far as they go without their new photos. */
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

/** A medication that the catalogue doesn't hold is offered again later, once under each name. */
function keepCustomMedication({ text, medication, medicationUnit }: TrackingData) {
  if (medication || !text?.trim()) {
    return;
  }
  const known = localDatabase.objects('MedicationCustom').filtered('deleted == false AND name == $0', text);
  if (known.isEmpty()) {
    localDatabase.create('MedicationCustom', new MedicationCustom(text, medicationUnit));
  }
}

/** All but the pictures that were just picked. */
export function storeEntries(records: readonly TrackingData[]): void {
  for (const record of records.filter(({ trackingType }) => trackingType !== 'food')) {
    markChanged(record);
    storeEntry(record);
  }
  storeBeforePhotos(records.filter(({ trackingType }) => trackingType === 'food'));
}

/**
 * Stores what one save of the journal's editor holds, and returns the records: food first. What `alongside` writes is part of the same
 * transaction; it still finds the entries as they were.
 */
export async function saveTrackingDataArrayToRealm(
  records: readonly TrackingData[],
  onPhotoFailed = saveTheRest,
  alongside?: (records: readonly TrackingData[]) => void,
): Promise<TrackingData[]> {
  const food = records.filter(({ trackingType }) => trackingType === 'food');
  const others = records.filter(({ trackingType }) => trackingType !== 'food');
  // Before the photos, which take a while: the app may be closed meanwhile.
  localDatabase.write(() => {
    alongside?.(records);
    others.filter(({ trackingType }) => trackingType === 'medications2').forEach(keepCustomMedication);
    storeEntries(records);
  });
  return [...(await storeWithPhotos(food, onPhotoFailed)), ...others];
}
