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
import {
  mapMealItemToRealmMealItem,
  mapRealmMealItemToMealItem,
  mapRealmTrackingDataToTrackingData,
  mapTrackingDataToRealmTrackingData,
} from './mappers';
import { MealItem } from './MealItem';
import { TrackingData } from './TrackingData';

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

const store = (record: TrackingData) => localDatabase.create('TrackingData', mapTrackingDataToRealmTrackingData(record), 'all');

/** True as long as the photo that the meal keeps has not reached the server. */
function isPhotoWaiting({ realmIdString, imagePath, needsImageSync }: MealItem): boolean {
  const stored = localDatabase.objectForPrimaryKey('MealItem', realmIdString);
  return !!imagePath && (needsImageSync || (stored?.imagePath === imagePath && stored.needsImageSync));
}

/** Answers whether the meal is to be saved. */
async function storePhoto(meal: MealItem, onPhotoFailed: PhotoFailure): Promise<boolean> {
  const picked = meal.imagePathTemp;
  if (picked && isWebAddress(picked)) {
    meal.imagePath = picked;
    meal.needsImageSync = false;
  } else if (picked && isTempImageDifferentFromCurrentImage(meal.imagePath, picked)) {
    const name = `${meal.realmIdString}-${nowMs()}`;
    try {
      await saveMealItemImage(picked, name);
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
const holdsMore = ({ name, foodItemSchemas, customFoodItems }: MealItem) =>
  !!name || foodItemSchemas.length > 0 || customFoodItems.length > 0;

/** Inside a write: the meals as far as they go without their new photos. */
function storeBeforePhotos(records: readonly TrackingData[]) {
  for (const record of records) {
    markChanged(record);
    const [meal] = record.mealItems;
    if (meal && holdsMore(meal)) {
      meal.needsImageSync = isPhotoWaiting(meal);
      store(record);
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
  localDatabase.write(() => saved.forEach(store));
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

/** Stores what one save of the journal's editor holds, and returns the records: food first. */
export async function saveTrackingDataArrayToRealm(records: readonly TrackingData[], onPhotoFailed = saveTheRest): Promise<TrackingData[]> {
  const food = records.filter(({ trackingType }) => trackingType === 'food');
  const others = records.filter(({ trackingType }) => trackingType !== 'food');
  // Before the photos, which take a while: the app may be closed meanwhile.
  localDatabase.write(() => {
    for (const record of others) {
      markChanged(record);
      if (record.trackingType === 'medications2') {
        keepCustomMedication(record);
      }
      store(record);
    }
    storeBeforePhotos(food);
  });
  return [...(await storeWithPhotos(food, onPhotoFailed)), ...others];
}

const copyOf = (record: TrackingData): TrackingData =>
  Object.assign(new TrackingData(record.trackingType), record, {
    mealItems: record.mealItems.map((meal) => Object.assign(new MealItem(), meal)),
  });

/**
 * Stores what is still being written, in case that the phone ends the app. It waits for nothing, so a closing page can do it; a photo
 * that was just picked is left out. The records stay as they are. Answers with what makes all of it undone.
 */
export function storeUnsavedTrackingData(unsaved: readonly TrackingData[]): () => void {
  const records = unsaved.map(copyOf);
  const meals = records.flatMap(({ mealItems }) => mealItems);
  const foods = meals.flatMap(({ customFoodItems }) => customFoodItems);
  const undo = [
    ...foods.map(({ realmIdString: key }) => {
      const isNew = !localDatabase.objectForPrimaryKey('CustomFoodItem', key);
      return () => {
        const food = localDatabase.objectForPrimaryKey('CustomFoodItem', key);
        if (isNew && food) {
          localDatabase.delete(food);
        }
      };
    }),
    ...meals.map(({ realmIdString: key }) => {
      const stored = localDatabase.objectForPrimaryKey('MealItem', key);
      const before = stored && mapRealmMealItemToMealItem(stored);
      return () => {
        const meal = localDatabase.objectForPrimaryKey('MealItem', key);
        if (before) {
          localDatabase.create('MealItem', mapMealItemToRealmMealItem(before), 'all');
        } else if (meal) {
          localDatabase.delete(meal);
        }
      };
    }),
    ...records.map(({ realmIdString: key }) => {
      const stored = localDatabase.objectForPrimaryKey('TrackingData', key);
      const before = stored && mapRealmTrackingDataToTrackingData(stored);
      return () => {
        const entry = localDatabase.objectForPrimaryKey('TrackingData', key);
        if (before) {
          localDatabase.create('TrackingData', mapTrackingDataToRealmTrackingData(before), 'all');
        } else if (entry) {
          localDatabase.delete(entry);
        }
      };
    }),
  ];
  localDatabase.write(() => {
    storeBeforePhotos(records.filter(({ trackingType }) => trackingType === 'food'));
    for (const record of records.filter(({ trackingType }) => trackingType !== 'food')) {
      markChanged(record);
      store(record);
    }
  });
  return () => {
    localDatabase.write(() => {
      undo.forEach((step) => step());
    });
  };
}
