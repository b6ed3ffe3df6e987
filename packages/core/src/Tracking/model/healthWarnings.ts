import { localDatabase, mapRealmTrackingDataToTrackingData, type TrackingData } from '@kelvo/database';
import { trackingKindOf } from '@kelvo/database/kinds';

import { type MessageId } from '../../Language';
import { TrackingWarningTypes } from '../trackingTypes';
import { getDayAfter, getDayBefore, getDayEnd } from './calendarDays';

type Entries = readonly TrackingData[];

const highest = 100;

/** The stored entries of a calendar day. */
const entriesOfDay = (trackingType: string, dayStart: Date) =>
  localDatabase
    .objects('TrackingData')
    .filtered(
      'deleted == false AND trackingType == $0 AND timestamptracking >= $1 AND timestamptracking <= $2',
      trackingType,
      dayStart,
      getDayEnd(dayStart),
    );

const firstOf = (trackingType: string, entries: Entries) => entries.find((entry) => entry.trackingType === trackingType && !entry.deleted);

/** Both have the tag. */
const typesWithVomiting = ['bloating', 'fullness'];

/** The first entry of each type decides. */
const vomitingIn = (entries: Entries): TrackingData | undefined =>
  typesWithVomiting.map((type) => firstOf(type, entries)).find((first) => first?.tagsArray.includes('vomiting'));

export const isBloodInStool = (saved: Entries): boolean => !!firstOf('stool', saved)?.tagsArray.includes('blood');

export const isExtremePain = (saved: Entries): boolean =>
  saved.some(({ trackingType, value, deleted }) => !deleted && value === highest && !!trackingKindOf(trackingType)?.warnsAtWorst);

/** On this day and on a neighbouring one. */
export function isLiquidStoolTwoDays(saved: Entries): boolean {
  const time = saved.find(
    ({ trackingType, value, deleted }) => trackingType === 'stool' && value === highest && !deleted,
  )?.timestamptracking;
  return !!time && [getDayBefore(time), getDayAfter(time)].some((day) => entriesOfDay('stool', day).some(({ value }) => value === highest));
}

/** On this day and on the two before, or the two after it. */
export function isVomitingThreeDays(saved: Entries): boolean {
  const time = vomitingIn(saved)?.timestamptracking;
  const didVomitOn = (day: Date) =>
    !!vomitingIn(typesWithVomiting.flatMap((type) => entriesOfDay(type, day).map(mapRealmTrackingDataToTrackingData)));
  return !!time && [getDayBefore, getDayAfter].some((next) => didVomitOn(next(time)) && didVomitOn(next(next(time))));
}

const messages = {
  BLOOD_IN_STOOL: 'tracking.warningDialog.bloodInStool',
  EXTREME_PAIN: 'tracking.warningDialog.extremePain',
  LIQUID_STOOL: 'tracking.warningDialog.liquidStool',
  VOMITING: 'tracking.warningDialog.vomiting',
} as const satisfies Record<TrackingWarningTypes, MessageId>;

export const getWarningMessageDescriptorFromTrackingWarningType = (type: string): { id: MessageId } | null =>
  Object.hasOwn(TrackingWarningTypes, type) ? { id: messages[type as TrackingWarningTypes] } : null;
