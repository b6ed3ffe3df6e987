import {
  localDatabase,
  mapRealmTrackingDataToTrackingData,
  type MealItem,
  saveTrackingDataArrayToRealm,
  storeUnsavedTrackingData,
  type TrackingData,
} from '@kelvo/database';

import { type TrackingState } from '../trackingTypes';
import { isMealTracked } from './entryData';
import { noteWarnings } from './waitingWarnings';

const storedEntry = (key: string) => localDatabase.objectForPrimaryKey('TrackingData', key);

/** A note's field holds an empty text as long as it has the focus. */
const isEmptyNote = ({ trackingType, text }: TrackingData) =>
  (trackingType === 'notes' || trackingType === 'additionalSymptoms') && !text?.trim();

/**
 * What a save writes: the entries that hold data and, as deleted, the stored ones that the user emptied or took away.
 * A deleted entry keeps its last data.
 */
function recordsToSave({ unsavedTracking, openedRecordIds }: TrackingState): TrackingData[] {
  const kept = unsavedTracking.filter((entry) =>
    entry.deleted ? entry.didTrack && storedEntry(entry.realmIdString) : entry.didTrack && !isEmptyNote(entry),
  );
  const keptIds = new Set(kept.map(({ realmIdString }) => realmIdString));
  const goneIds = openedRecordIds.filter((key) => !keptIds.has(key));
  const gone = goneIds.flatMap((key) => {
    const stored = storedEntry(key);
    return stored && !stored.deleted ? Object.assign(mapRealmTrackingDataToTrackingData(stored), { deleted: true, didTrack: true }) : [];
  });
  return [...kept, ...gone];
}

/** A stored dose whose field is empty or can't be read stays whole: its old number with a new unit would be a dose that nobody took. */
const removesNothing = ({ deleted, trackingType, value, realmIdString }: TrackingData) =>
  !deleted && !(trackingType === 'medications2' && typeof value !== 'number' && typeof storedEntry(realmIdString)?.value === 'number');

/** For a page that may end without a word. Nothing is removed, and the answer takes it back. */
export const keepEdit = (edit: TrackingState): (() => void) =>
  storeUnsavedTrackingData(recordsToSave(edit).filter(removesNothing), noteWarnings);

/** Rejects when not everything is on the disk. Nothing of the edit is lost then, so it can be saved again whole. */
export async function saveEdit(edit: TrackingState, removesEntries: boolean): Promise<{ saved: TrackingData[]; isPhotoMissing: boolean }> {
  const records = recordsToSave(edit).filter((entry) => removesEntries || removesNothing(entry));
  const photos = new Map(records.flatMap(({ mealItems }) => mealItems).map((meal) => [meal, meal.imagePathTemp]));
  const withoutPhoto: MealItem[] = [];
  const onPhotoFailed = (meal: MealItem) => {
    withoutPhoto.push(meal);
    return isMealTracked(meal) || !!meal.imagePath;
  };
  try {
    const saved = await saveTrackingDataArrayToRealm(records, onPhotoFailed, noteWarnings);
    await localDatabase.flush();
    return { saved, isPhotoMissing: withoutPhoto.length > 0 };
  } catch (error) {
    for (const meal of withoutPhoto) {
      meal.imagePathTemp = photos.get(meal);
    }
    throw error;
  }
}
