import { localDatabase, mapRealmTrackingDataToTrackingData, type TrackingData } from '@kelvo/database';
import { trackingKindOf } from '@kelvo/database/kinds';

import { type MessageId } from '../../Language';
import { type TrackingWarningTypes } from '../trackingTypes';
import { getDayEnd, getDayStart } from './calendarDays';

type Sign = (entry: TrackingData) => boolean;

const highest = 100;

const isBloodInStool: Sign = ({ trackingType, tagsArray }) => trackingType === 'stool' && tagsArray.includes('blood');
const isLiquidStool: Sign = ({ trackingType, value }) => trackingType === 'stool' && value === highest;
const isExtremePain: Sign = ({ trackingType, value }) => value === highest && !!trackingKindOf(trackingType)?.warnsAtWorst;
const isVomiting: Sign = ({ trackingType, tagsArray }) => ['bloating', 'fullness'].includes(trackingType) && tagsArray.includes('vomiting');

/** A sign warns when it was there on so many calendar days in a row. */
const rules: Record<TrackingWarningTypes, { sign: Sign; days: number; message: MessageId }> = {
  BLOOD_IN_STOOL: { sign: isBloodInStool, days: 1, message: 'tracking.warningDialog.bloodInStool' },
  LIQUID_STOOL: { sign: isLiquidStool, days: 2, message: 'tracking.warningDialog.liquidStool' },
  EXTREME_PAIN: { sign: isExtremePain, days: 1, message: 'tracking.warningDialog.extremePain' },
  VOMITING: { sign: isVomiting, days: 3, message: 'tracking.warningDialog.vomiting' },
};

/** In the order in which they are shown. */
export const warningTypes = Object.keys(rules) as readonly TrackingWarningTypes[];

const entriesOfDay = (dayStart: Date) =>
  localDatabase
    .objects('TrackingData')
    .filtered('deleted == false AND timestamptracking >= $0 AND timestamptracking <= $1', dayStart, getDayEnd(dayStart))
    .map(mapRealmTrackingDataToTrackingData);

/**
 * The entry's day may be the first of the row, the last, or lie between: days are also entered afterwards. What is stored of the entries
 * that are being `edited` doesn't count, as they may be about to move to another day.
 */
export function givesWarning(type: TrackingWarningTypes, entry: TrackingData, edited: readonly TrackingData[]): boolean {
  const { sign, days } = rules[type];
  if (entry.deleted || !sign(entry)) {
    return false;
  }
  const time = entry.timestamptracking;
  const counts: Sign = (stored) => sign(stored) && !edited.some(({ realmIdString }) => realmIdString === stored.realmIdString);
  let daysInRow = 1;
  for (const step of [-1, 1]) {
    for (let away = step; time && daysInRow < days && entriesOfDay(getDayStart(time, away)).some(counts); away += step) {
      daysInRow += 1;
    }
  }
  return daysInRow === days;
}

export const getWarningMessageDescriptorFromTrackingWarningType = (type: TrackingWarningTypes): { id: MessageId } => ({
  id: rules[type].message,
});
