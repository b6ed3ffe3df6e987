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

/** `days`: on how many calendar days in a row the sign must be recorded to trigger the warning. */
const rules: Record<TrackingWarningTypes, { sign: Sign; days: number; message: MessageId }> = {
  BLOOD_IN_STOOL: { sign: isBloodInStool, days: 1, message: 'tracking.warningDialog.bloodInStool' },
  LIQUID_STOOL: { sign: isLiquidStool, days: 2, message: 'tracking.warningDialog.liquidStool' },
  EXTREME_PAIN: { sign: isExtremePain, days: 1, message: 'tracking.warningDialog.extremePain' },
  VOMITING: { sign: isVomiting, days: 3, message: 'tracking.warningDialog.vomiting' },
};

/** The types in the order in which their warnings are shown. */
export const warningTypes = Object.keys(rules) as readonly TrackingWarningTypes[];

const entriesOfDay = (dayStart: Date) =>
  localDatabase
    .objects('TrackingData')
    .filtered('deleted == false AND timestamptracking >= $0 AND timestamptracking <= $1', dayStart, getDayEnd(dayStart))
    .map(mapRealmTrackingDataToTrackingData);

/**
 * Whether the entry triggers the warning. Its day may be the first, the last or any other of the days in a row, because users also record
 * past days. The stored versions of the `edited` entries don't count, because the edit may move these entries to another day.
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
