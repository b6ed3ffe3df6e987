import { trackingKinds } from '@kelvo/database/kinds';

import { daysBetween, journalDayIn, later } from '../../accounts';
import { type Entry } from '../../tracking';

export const WEEKS = 8;
export const DAYS = WEEKS * 7;
const MONTH = 28;

/** Those that grow with the answer, from none to extreme: that is what the symptom score takes a part of. */
const SYMPTOMS = Object.entries(trackingKinds).flatMap(([type, { score }]) => (typeof score === 'number' ? type : []));

export interface Symptom {
  type: string;
  /** Mean strength from 0 to 10, the oldest week first; none where nothing was recorded. */
  weeks: (number | undefined)[];
  /** On how many days of the last four weeks there was any of it. */
  days: number;
}

const mean = (values: readonly number[]) => (values.length > 0 ? values.reduce((sum, value) => sum + value, 0) / values.length : undefined);

/** The mean of those weeks that tell something. */
export const meanOf = (weeks: Symptom['weeks']) => mean(weeks.filter((value) => value !== undefined));

/** The first days of the last weeks, which end today. */
export function weeksUntil(now: Date, timeZone: string): string[] {
  const today = journalDayIn(timeZone, now.getTime());
  return Array.from({ length: WEEKS }, (_, week) => later(today, 1 + (week - WEEKS) * 7));
}

interface Recent {
  entry: Entry;
  day: string;
  daysAgo: number;
}

/** The entries of the last weeks, each with its day: what is noted after midnight, before going to bed, tells of the evening. */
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

/** On how many days of the last weeks there was what no scale of symptoms tells. */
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

/** What troubled the user in the last weeks, what did so most first. */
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
