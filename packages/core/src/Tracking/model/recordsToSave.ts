import { localDatabase, mapRealmTrackingDataToTrackingData, type TrackingData } from '@kelvo/database';

import { type TrackingState } from '../trackingTypes';

const storedEntry = (key: string) => localDatabase.objectForPrimaryKey('TrackingData', key);

/** A note's field holds an empty text as long as it has the focus. */
const isEmptyNote = ({ trackingType, text }: TrackingData) =>
  (trackingType === 'notes' || trackingType === 'additionalSymptoms') && !text?.trim();

/**
 * What a save writes: the entries that hold data and, as deleted, the stored ones that the user emptied or took away.
 * A deleted entry keeps its last data.
 */
export function recordsToSave({ unsavedTracking, openedRecordIds }: TrackingState): TrackingData[] {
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
