import {
  getTrackingTypeEnumValues,
  mapRealmTrackingDataToTrackingData,
  trackingCategoryTypeFrom,
  type TrackingData,
} from '@kelvo/database';

import { trackingDataFromDate } from '../../Tracking';

/** Entries of one category that were saved together. */
export interface DayCard {
  /** The first one's time stands for all. */
  timeStamp: Date;
  trackingDataArray: readonly [TrackingData, ...TrackingData[]];
}

/** A newer app on another phone may record what this one doesn't know. */
const knownTypes: ReadonlySet<string> = new Set(getTrackingTypeEnumValues());

const secondOf = (time: Date) => Math.round(time.getTime() / 1000);

/** What was tracked on a journal day, the newest first. */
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
