import {
  getTrackingTypeEnumValues,
  mapRealmTrackingDataToTrackingData,
  trackingCategoryTypeFrom,
  type TrackingData,
} from '@kelvo/database';

import { trackingDataFromDate } from '../../Tracking';

/** Entries of one category that were saved together. */
export interface DayCard {
  /** When the first entry happened. The card shows this time for all its entries. */
  timeStamp: Date;
  trackingDataArray: readonly [TrackingData, ...TrackingData[]];
}

/** Entries of other types are skipped: a newer version of the app on another phone may have saved them. */
const knownTypes: ReadonlySet<string> = new Set(getTrackingTypeEnumValues());

const secondOf = (time: Date) => Math.round(time.getTime() / 1000);

/** The cards of a journal day, the newest first. */
export function getDayCards(day: Date): DayCard[] {
  const groups = new Map<string, { savedAt: number; timeStamp: Date; trackingDataArray: [TrackingData, ...TrackingData[]] }>();
  for (const stored of trackingDataFromDate(day)) {
    const timeStamp = stored.timestamptracking;
    if (timeStamp && knownTypes.has(stored.trackingType)) {
      const entry = mapRealmTrackingDataToTrackingData(stored);
      const savedAt = secondOf(entry.timestampentry ?? timeStamp);
      const key = `${savedAt} ${trackingCategoryTypeFrom(entry.trackingType)}`;
      const group = groups.get(key);
      if (group) {
        group.trackingDataArray.push(entry);
      } else {
        groups.set(key, { savedAt, timeStamp, trackingDataArray: [entry] });
      }
    }
  }
  return [...groups.values()].sort((one, other) => other.timeStamp.getTime() - one.timeStamp.getTime() || one.savedAt - other.savedAt);
}
