import { runAfterInteractions } from '@kelvo/platform/interactions';

import { localDatabase } from '../../localDatabase';
import { mapRealmMealItemToMealItem, mapRealmTrackingDataToTrackingData } from '../mappers';
import { type MealItem } from '../MealItem';
import { type DownloadedTrackingData, takeLaterVersion } from './restoreTracking';
import { type TrackingData } from '../TrackingData';

type Moment = Date | string | null | undefined;

const timeOf = (moment: Moment) => (moment ? new Date(moment).getTime() : undefined);

/** Compares the time of the last change: a record that was saved again during its upload must be uploaded again. */
const isSameVersion = (stored: { timestampLastModified: Date | null }, uploaded: { timestampLastModified?: Moment }) =>
  timeOf(stored.timestampLastModified) === timeOf(uploaded.timestampLastModified);

export function getTrackingDataToSync(): TrackingData[] {
  return localDatabase.objects('TrackingData').filtered('needsSync == true').map(mapRealmTrackingDataToTrackingData);
}

/** Processes the answer to an upload: the entry as the server has stored it. Returns true if that has changed the local journal. */
export function syncTrackingData(answer: DownloadedTrackingData): boolean {
  if (takeLaterVersion(answer)) {
    return true;
  }
  const uploaded = () => {
    const stored = localDatabase.objectForPrimaryKey('TrackingData', answer.realmIdString);
    return stored?.timestampLastModified && isSameVersion(stored, answer) ? stored : undefined;
  };
  if (uploaded()) {
    runAfterInteractions(() => {
      localDatabase.write(() => {
        const stored = uploaded();
        if (stored) {
          stored.needsSync = false;
        }
      });
    });
  }
  return false;
}

export function getMealItemsToSync(): MealItem[] {
  return localDatabase.objects('MealItem').filtered('needsSync == true').map(mapRealmMealItemToMealItem);
}

/** Clears the upload mark of a favourite meal, unless the meal was changed after the given version was uploaded. */
export function syncMealItem(mealItem: MealItem): void {
  localDatabase.write(() => {
    const stored = localDatabase.objectForPrimaryKey('MealItem', mealItem.realmIdString);
    if (stored && isSameVersion(stored, mealItem)) {
      stored.needsSync = false;
      mealItem.needsSync = false;
    }
  });
}

export function getMealItemImageUrisToSync(): string[] {
  return localDatabase
    .objects('MealItem')
    .filtered('needsImageSync == true')
    .map(({ imagePath }) => imagePath ?? '');
}

/** Clears the upload mark of a meal's photo, unless the meal has got another photo than `photoName` meanwhile. */
export function syncMealItemImage({ realmIdString }: { realmIdString: string }, photoName?: string): void {
  localDatabase.write(() => {
    const stored = localDatabase.objectForPrimaryKey('MealItem', realmIdString);
    if (stored && (photoName === undefined || stored.imagePath === photoName)) {
      stored.needsImageSync = false;
    }
  });
}
