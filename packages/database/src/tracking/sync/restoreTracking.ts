import { rememberAwaitedFoods } from '../../food/awaitedFoods';
import { localDatabase } from '../../localDatabase';
import { type Stored } from '../../recordTypes';
import { restoreCustomTags } from '../customTags';
import { foodIdsOf, mapMealItemToRealmMealItem, mapTagsStringToTagsArray } from '../mappers';

type Versioned = { timestampLastModified?: string | Date | null };

interface DownloadedMeal extends Versioned {
  realmIdString: string;
  isFavourite?: boolean | null;
  foodItems?: { id?: number | null }[] | null;
  foodItemSchemas?: { id?: number | null }[] | null;
}

/** An entry as the server sends it: dates are texts, and tags are joined. */
export interface DownloadedTrackingData extends Versioned {
  realmIdString: string;
  trackingType: string;
  value?: number | null;
  tags?: string | null;
  mealItems?: DownloadedMeal[] | null;
  /** Only used in the answer to an upload, because downloaded lists contain no deleted entries. */
  deleted?: boolean | null;
}

const timeOf = ({ timestampLastModified }: Versioned) => (timestampLastModified ? new Date(timestampLastModified).getTime() : undefined);

function isLater(one: Versioned, other: Versioned): boolean {
  const [oneTime, otherTime] = [timeOf(one), timeOf(other)];
  return oneTime !== undefined && otherTime !== undefined && oneTime > otherTime;
}

/** Whether to keep the local version: not uploaded yet, newer than the download, or deleted here and not changed elsewhere since. */
const isOwnVersion = (local: Stored<'TrackingData'> | Stored<'MealItem'>, downloaded: Versioned) =>
  !!local.needsSync || isLater(local, downloaded) || (local.deleted && !isLater(downloaded, local));

function mealToStore(meal: DownloadedMeal, isNews: boolean): object {
  const local = localDatabase.objectForPrimaryKey('MealItem', meal.realmIdString);
  if (local && isOwnVersion(local, meal)) {
    return local;
  }
  const keepsPhoto = local && (local.needsImageSync || !isNews);
  const values = mapMealItemToRealmMealItem({
    ...meal,
    isFavourite: meal.isFavourite ?? false,
    deleted: false,
    needsSync: false,
    needsImageSync: false,
    ...(keepsPhoto ? { imagePath: local.imagePath, needsImageSync: local.needsImageSync } : {}),
  });
  rememberAwaitedFoods(meal.realmIdString, { foodIds: foodIdsOf(meal), knownIds: values.foodItemSchemas.map(({ id }) => id) });
  return values;
}

function storeVersion(record: DownloadedTrackingData, { isNews, deleted = false }: { isNews: boolean; deleted?: boolean }): void {
  // Old versions of the app stored the highest answer as 99. The corrected entry must be uploaded again.
  const isOldPeriodValue = record.trackingType === 'periodCycle' && record.value === 99;
  const values = {
    ...record,
    value: isOldPeriodValue ? 100 : record.value,
    tags: record.tags || undefined,
    mealItems: (record.mealItems ?? []).map((meal) => mealToStore(meal, isNews)),
    needsSync: isOldPeriodValue,
    deleted,
  };
  localDatabase.create('TrackingData', values, 'all');
}

const storedVersion = ({ realmIdString }: DownloadedTrackingData) => localDatabase.objectForPrimaryKey('TrackingData', realmIdString);

function storeDownloaded(record: DownloadedTrackingData): void {
  const local = storedVersion(record);
  if (!local || !isOwnVersion(local, record)) {
    storeVersion(record, { isNews: !local || isLater(record, local) });
  }
}

const restoreTags = (records: readonly DownloadedTrackingData[]) =>
  restoreCustomTags(records.map(({ trackingType, tags }) => ({ trackingType, tagKeys: mapTagsStringToTagsArray(tags) })));

/** Stores one page of the journal that was downloaded from the server. */
export async function saveTrackingDataToRealm(records: readonly DownloadedTrackingData[]): Promise<void> {
  localDatabase.write(() => {
    records.forEach(storeDownloaded);
    restoreTags(records);
  });
}

/** Replaces an uploaded entry with the server's version, `kept`, if that is newer: another device has changed or deleted the entry. */
export function takeLaterVersion(kept: DownloadedTrackingData): boolean {
  const local = storedVersion(kept);
  if (!local || !isLater(kept, local)) {
    return false;
  }
  localDatabase.write(() => {
    storeVersion(kept, { isNews: true, deleted: kept.deleted === true });
    restoreTags([kept]);
  });
  return true;
}

/** Stores the user's custom foods that were downloaded from the server. */
export async function restoreCustomFoodItems(items: readonly { realmIdString: string; name: string }[]): Promise<void> {
  localDatabase.write(() =>
    items.forEach(({ realmIdString, name }) => localDatabase.create('CustomFoodItem', { realmIdString, name }, 'all')),
  );
}
