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

/** Adds the photo that was picked for a stored meal, and answers with its file. The editor keeps its own. */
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
 * Stores what is still being written, in case that the phone ends the app. It waits for nothing, so a closing page can do it. Photos that
 * were just picked follow a moment later, which a phone mostly grants. The records stay as they are. Answers with what makes all of it
 * undone.
 *
 * What `alongside` writes is part of the same transaction; it still finds the entries as they were, and answers with its own undoing.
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
