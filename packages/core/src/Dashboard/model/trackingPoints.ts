import { getChangeOverTimeForDate, getTrackingTypeEnumValues, localDatabase, type TrackingData } from '@kelvo/database';
import { DAILY_GOAL, FOOD_WEIGHT } from '@kelvo/database/kinds';
import { now } from '@kelvo/platform/clock';

import { getAllNonDeletedTrackingData, trackingDataFromDate } from '../../Tracking';
import { daysBefore } from './timeFrames';

const POINTS = 10;

type Entry = Pick<TrackingData, 'trackingType'>;

const weightOf = ({ trackingType }: Entry): number => (trackingType === 'food' ? FOOD_WEIGHT : 1);

/** The points for a save. Entries that it deletes lose their points. */
export const calculatePointsFromTrackingData = (entries: Iterable<Entry & Pick<TrackingData, 'deleted'>>): number =>
  [...entries].reduce((sum, entry) => sum + (entry.deleted ? -1 : 1) * weightOf(entry) * POINTS, 0);

/** The points for the whole journal. */
export function getSumOfProfilePoints(): number {
  const entries = getAllNonDeletedTrackingData();
  return POINTS * (entries.length + (FOOD_WEIGHT - 1) * entries.filtered('trackingType == $0', 'food').length);
}

/** No screen uses this yet. @unread */
export const getTrackingPointsTodayForTrackingType = (trackingType: string): number =>
  trackingDataFromDate(now(), trackingType).length * weightOf({ trackingType });

function getTotalTrackingPointsToday(): number {
  const types: ReadonlySet<string> = new Set(getTrackingTypeEnumValues());
  return trackingDataFromDate(now()).reduce((sum, entry) => sum + (types.has(entry.trackingType) ? weightOf(entry) : 0), 0);
}

export const getTotalTrackingPointsTodayAfterMultiplier = (): number => getTotalTrackingPointsToday() * POINTS;
export const getMinimumRequiredTrackingPointsAfterMultiplier = (): number => DAILY_GOAL * POINTS;

export interface Streak {
  /** Days in a row with enough entries, up to yesterday. */
  streak: number;
  /** Whether today has enough, too. */
  today: boolean;
}

function isEnough(day: ReturnType<typeof getAllNonDeletedTrackingData>): boolean {
  const entries = day.filtered('deleted == false');
  const meals = () => entries.filtered('trackingType == $0', 'food').length;
  return entries.length >= DAILY_GOAL || entries.length + (FOOD_WEIGHT - 1) * meals() >= DAILY_GOAL;
}

export function getStreakLength(): Streak {
  const today = getChangeOverTimeForDate(now());
  let streak = 0;
  let to = today;
  let from = daysBefore(today, 1);
  // This may go through years of days after each save. `summary` caches the result of each day until one of its entries changes.
  while (localDatabase.summary('TrackingData', { property: 'timestamptracking', from, to }, isEnough)) {
    streak += 1;
    to = from;
    from = daysBefore(today, streak + 1);
  }
  return { streak, today: getTotalTrackingPointsToday() >= DAILY_GOAL };
}
