import { getChangeOverTimeForDate, getTrackingTypeEnumValues, type TrackingData } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';

import { getAllNonDeletedTrackingData, trackingDataFromDate } from '../../Tracking';
import { daysBefore } from './timeFrames';

const POINTS = 10;
/** A meal takes longer to write down than anything else. */
const FOOD_WEIGHT = 3;
/** From this weight on a day counts for the streak. */
const DAILY_GOAL = 14;

type Entry = Pick<TrackingData, 'trackingType'>;

const weightOf = ({ trackingType }: Entry): number => (trackingType === 'food' ? FOOD_WEIGHT : 1);

/** What a save earns. What it deletes is taken back. */
export const calculatePointsFromTrackingData = (entries: Iterable<Entry & Pick<TrackingData, 'deleted'>>): number =>
  [...entries].reduce((sum, entry) => sum + (entry.deleted ? -1 : 1) * weightOf(entry) * POINTS, 0);

/** What the whole journal has earned. */
export function getSumOfProfilePoints(): number {
  const entries = getAllNonDeletedTrackingData();
  return POINTS * (entries.length + (FOOD_WEIGHT - 1) * entries.filtered('trackingType == $0', 'food').length);
}

export const getTrackingPointsTodayForTrackingType = (trackingType: string): number =>
  trackingDataFromDate(now(), trackingType).length * weightOf({ trackingType });

export function getTotalTrackingPointsToday(): number {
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

export function getStreakLength(): Streak {
  const today = getChangeOverTimeForDate(now());
  const isEnough = (daysAgo: number) => {
    const entries = getAllNonDeletedTrackingData().filtered(
      'timestamptracking >= $0 AND timestamptracking <= $1',
      daysBefore(today, daysAgo),
      daysBefore(today, daysAgo - 1),
    );
    // Most days have enough by their number alone, and years of them are looked at after each save.
    return entries.length >= DAILY_GOAL || entries.reduce((sum, entry) => sum + weightOf(entry), 0) >= DAILY_GOAL;
  };
  let streak = 0;
  while (isEnough(streak + 1)) {
    streak += 1;
  }
  return { streak, today: getTotalTrackingPointsToday() >= DAILY_GOAL };
}
