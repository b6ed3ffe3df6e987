import { trackingKinds } from '@kelvo/database/kinds';

import { daysBetween, journalDayIn, later } from '../../accounts';
import { type Entry } from '../../tracking';

export const WEEKS = 8;
export const DAYS = WEEKS * 7;
const MONTH = 28;

/** The types whose value is the strength of a symptom, from none to extreme. Only these have a number as `score`. */
const SYMPTOMS = Object.entries(trackingKinds).flatMap(([type, { score }]) => (typeof score === 'number' ? type : []));

export interface Symptom {
  type: string;
  /** Mean strength from 0 to 10, the oldest week first; undefined for a week without entries. */
  weeks: (number | undefined)[];
  /** The number of days in the last four weeks on which the user had the symptom. */
  days: number;
}

const mean = (values: readonly number[]) => (values.length > 0 ? values.reduce((sum, value) => sum + value, 0) / values.length : undefined);

/** The mean of the weeks that have entries; undefined when none has. */
export const meanOf = (weeks: Symptom['weeks']) => mean(weeks.filter((value) => value !== undefined));

/** The first day of each of the last eight weeks, the oldest first. The last week ends today. */
export function weeksUntil(now: Date, timeZone: string): string[] {
  const today = journalDayIn(timeZone, now.getTime());
  return Array.from({ length: WEEKS }, (_, week) => later(today, 1 + (week - WEEKS) * 7));
}

interface Recent {
  entry: Entry;
  day: string;
  daysAgo: number;
}

/** The entries of the last eight weeks, each with its day. Those made after midnight, before going to bed, belong to the previous day. */
export function recentOf(entries: readonly Entry[], now: Date, timeZone: string): Recent[] {
  const today = journalDayIn(timeZone, now.getTime());
  return entries.flatMap((entry) => {
    const day = journalDayIn(timeZone, Date.parse(entry.timestamptracking));
    const daysAgo = daysBetween(day, today);
    return daysAgo >= 0 && daysAgo < DAYS ? [{ entry, day, daysAgo }] : [];
  });
}

const NOTHING = 0;
const HARD: readonly unknown[] = [14, 28];
const MUSHY = 85;
const LIQUID = 100;
const hasTag = ({ tags }: Entry, ...wanted: string[]) => typeof tags === 'string' && tags.split('|').some((tag) => wanted.includes(tag));

export type Finding = 'blood' | 'mucus' | 'vomiting' | 'nausea' | 'liquid' | 'mushy' | 'hard' | 'urgent' | 'others';

/** The number of days in the last eight weeks with each finding that has no scale from none to extreme, such as blood in the stool. */
export function findingsOf(recent: readonly Recent[]): Record<Finding, number> {
  const daysWith = (isMeant: (entry: Entry) => boolean) => new Set(recent.flatMap(({ entry, day }) => (isMeant(entry) ? day : [])));
  const daysOfStool = (isMeant: (entry: Entry) => boolean) => daysWith((entry) => entry.trackingType === 'stool' && isMeant(entry));
  const something = daysOfStool(({ value }) => value !== NOTHING);
  const nothing = [...daysOfStool(({ value }) => value === NOTHING)].filter((day) => !something.has(day));
  return {
    blood: daysOfStool((entry) => hasTag(entry, 'blood')).size,
    mucus: daysOfStool((entry) => hasTag(entry, 'mucus')).size,
    vomiting: daysWith((entry) => hasTag(entry, 'vomiting')).size,
    nausea: daysWith((entry) => hasTag(entry, 'nausea', 'nauseous')).size,
    liquid: daysOfStool(({ value }) => value === LIQUID).size,
    mushy: daysOfStool(({ value }) => value === MUSHY).size,
    hard: nothing.length + daysOfStool(({ value }) => HARD.includes(value)).size,
    urgent: daysOfStool((entry) => hasTag(entry, 'urgent')).size,
    others: daysWith(({ trackingType }) => trackingType === 'additionalSymptoms').size,
  };
}

/** The symptoms of the last eight weeks, the one with the highest total strength first. */
export function symptomsOf(recent: readonly Recent[]): Symptom[] {
  const answered = recent.flatMap(({ entry: { trackingType, value }, day, daysAgo }) =>
    typeof value === 'number' ? [{ trackingType, strength: value / 10, day, daysAgo }] : [],
  );
  return SYMPTOMS.map((type) => {
    const own = answered.filter(({ trackingType }) => trackingType === type);
    const weeks = Array.from({ length: WEEKS }, (_, week) =>
      mean(own.filter(({ daysAgo }) => WEEKS - 1 - Math.floor(daysAgo / 7) === week).map(({ strength }) => strength)),
    );
    const badDays = own.filter(({ strength, daysAgo }) => strength > 0 && daysAgo < MONTH);
    const burden = own.reduce((sum, { strength }) => sum + strength, 0);
    return { type, weeks, days: new Set(badDays.map(({ day }) => day)).size, burden };
  })
    .filter(({ burden }) => burden > 0)
    .toSorted((a, b) => b.burden - a.burden);
}
