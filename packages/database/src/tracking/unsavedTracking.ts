import { files } from '@kelvo/platform/files';

import { localDatabase } from '../localDatabase';
import { copyImageToMealItemImageFolder, getMealItemImageFullPath } from '../photos/mealPhotos';
import {
  mapMealItemToRealmMealItem,
  mapRealmMealItemToMealItem,
  mapRealmTrackingDataToTrackingData,
  mapTrackingDataToRealmTrackingData,
} from './mappers';
import { MealItem } from './MealItem';
import { storeEntries, storeEntry, storePhoto } from './saveTracking';
import { TrackingData } from './TrackingData';

const ignore = () => undefined;

const copyOf = (record: TrackingData): TrackingData =>
  Object.assign(new TrackingData(record.trackingType), record, {
    mealItems: record.mealItems.map((meal) => Object.assign(new MealItem(), meal)),
  });

/** Stores a copy of the photo that was picked for a meal, and returns its path. The editor still needs the picked file. */
async function addPhoto(record: TrackingData, isWanted: () => boolean): Promise<string[]> {
  const [meal] = record.mealItems;
  const before = meal?.imagePath;
  const isStored = !!meal?.imagePathTemp && (await storePhoto(meal, () => false, copyImageToMealItemImageFolder));
  if (!isStored || meal.imagePath === before) {
    return [];
  }
  if (isWanted()) {
    localDatabase.write(() => storeEntry(record));
  }
  return [getMealItemImageFullPath(meal.imagePath ?? '')];
}

/**
 * Stores entries that are still being edited, in case the system ends the app. The entries are written synchronously, so this also works
 * while the page is closing. Newly picked photos are stored a moment later, for which a phone usually leaves enough time. `unsaved` is
 * not modified. Returns a function that undoes everything.
 *
 * `alongside` runs in the same transaction, before the entries are changed, and returns a function that undoes its own changes.
 */
export function storeUnsavedTrackingData(
  unsaved: readonly TrackingData[],
  alongside?: (records: readonly TrackingData[]) => () => void,
): () => void {
  const records = unsaved.map(copyOf);
  const meals = records.flatMap(({ mealItems }) => mealItems);
  const foods = meals.flatMap(({ customFoodItems }) => customFoodItems);
  const find = <Name extends 'CustomFoodItem' | 'MealItem' | 'TrackingData'>(name: Name, { realmIdString }: { realmIdString: string }) =>
    localDatabase.objectForPrimaryKey(name, realmIdString);

  const mealsBefore = meals.flatMap((meal) => find('MealItem', meal) ?? []).map(mapRealmMealItemToMealItem);
  const entriesBefore = records.flatMap((record) => find('TrackingData', record) ?? []).map(mapRealmTrackingDataToTrackingData);
  const finders = [
    ...foods.map((food) => () => find('CustomFoodItem', food)),
    ...meals.map((meal) => () => find('MealItem', meal)),
    ...records.map((record) => () => find('TrackingData', record)),
  ];
  const added = finders.filter((findRecord) => !findRecord());
  const undoAlongside = localDatabase.write(() => {
    const undo = alongside?.(records);
    storeEntries(records);
    return undo;
  });
  let isWanted = true;
  const photos = records.map((record) => addPhoto(record, () => isWanted));
  return () => {
    isWanted = false;
    for (const photo of photos) {
      void photo.then((paths) => paths.forEach((path) => void files.unlink(path).catch(ignore)));
    }
    localDatabase.write(() => {
      undoAlongside?.();
      added.forEach((findRecord) => localDatabase.delete(findRecord() ?? []));
      mealsBefore.forEach((meal) => localDatabase.create('MealItem', mapMealItemToRealmMealItem(meal), 'all'));
      entriesBefore.forEach((entry) => localDatabase.create('TrackingData', mapTrackingDataToRealmTrackingData(entry), 'all'));
    });
  };
}
