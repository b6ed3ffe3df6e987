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

/** While the text field of a note has the focus, an empty note holds '' instead of `undefined`, and so counts as tracked. */
const isEmptyNote = ({ trackingType, text }: TrackingData) =>
  (trackingType === 'notes' || trackingType === 'additionalSymptoms') && !text?.trim();

/**
 * The records that a save writes: the entries that hold data, and the stored entries that the user emptied or removed, marked as deleted. A
 * deleted entry keeps its last data.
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

/**
 * For saves that must not remove stored data. They also skip a stored medication whose amount field is empty or invalid: the old amount
 * with a newly selected unit would be a dose that nobody took.
 */
const removesNothing = ({ deleted, trackingType, value, realmIdString }: TrackingData) =>
  !deleted && !(trackingType === 'medications2' && typeof value !== 'number' && typeof storedEntry(realmIdString)?.value === 'number');

/** Stores the edit in case the phone ends the app without notice. Removes no stored data. Returns a function that undoes the save. */
export const autosaveEdit = (edit: TrackingState): (() => void) =>
  storeUnsavedTrackingData(recordsToSave(edit).filter(removesNothing), noteWarnings);

/** Rejects when not everything could be written to disk. The edit then stays complete, so that the whole save can be repeated. */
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
