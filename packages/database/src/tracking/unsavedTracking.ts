import { localDatabase } from '../localDatabase';
import {
  mapMealItemToRealmMealItem,
  mapRealmMealItemToMealItem,
  mapRealmTrackingDataToTrackingData,
  mapTrackingDataToRealmTrackingData,
} from './mappers';
import { MealItem } from './MealItem';
import { storeEntries } from './saveTracking';
import { TrackingData } from './TrackingData';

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
  localDatabase.write(() => storeEntries(records));
  return () => {
    localDatabase.write(() => {
      added.forEach((findRecord) => localDatabase.delete(findRecord() ?? []));
      mealsBefore.forEach((meal) => localDatabase.create('MealItem', mapMealItemToRealmMealItem(meal), 'all'));
      entriesBefore.forEach((entry) => localDatabase.create('TrackingData', mapTrackingDataToRealmTrackingData(entry), 'all'));
    });
  };
}
