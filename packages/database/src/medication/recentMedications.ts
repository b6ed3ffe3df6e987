import { localDatabase } from '../localDatabase';
import { mapRealmTrackingDataToTrackingData } from '../tracking/mappers';
import { TrackingData } from '../tracking/TrackingData';

/** The number of latest entries that are searched. */
const searchedEntries = 50;

/** Returns a new entry, not stored yet, for each recently taken medication, with the last amount. */
export function getRecentlyUsedMedications(): TrackingData[] {
  const entries = localDatabase.objects('TrackingData').filtered('trackingType == $0', 'medications2').sorted('timestampentry', true);
  const newest = new Map<string, TrackingData>();
  for (const { medication, medicationUnit, text, value } of entries.slice(0, searchedEntries).map(mapRealmTrackingDataToTrackingData)) {
    const entry = Object.assign(new TrackingData('medications2'), { medication, medicationUnit, text, value });
    const name = entry.getMedicationName();
    if (name && !newest.has(name)) {
      newest.set(name, entry);
    }
  }
  return [...newest.values()];
}
