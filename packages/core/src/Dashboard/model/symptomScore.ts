import { type TrackingKind, trackingKinds } from '@kelvo/database/kinds';

type Entry = Readonly<{ trackingType: string; value?: number | null }>;

/** Functions that turn the value of an entry into a score. An unknown value gives NaN, which makes the day's total NaN, too. */
const partsOf = (score: TrackingKind['score']): ((value: number) => number)[] =>
  typeof score === 'number' ? [(value) => score * value] : (score ?? []).map((listed) => (value) => listed[value] ?? NaN);

/** Pairs of a tracking type and its score function. Stool has two, because it can be too hard and too soft. */
const components = Object.entries(trackingKinds).flatMap(([type, { score }]) => partsOf(score).map((partOf) => [type, partOf] as const));

const CLOSE = 5.5;

/** The worst value counts, and each one that is nearly as bad adds to it. */
function aggregateScore(values: readonly number[]): number {
  const worst = Math.max(...values);
  const others = worst >= 10 ? values.filter((value) => value > worst - CLOSE).length - 1 : 0;
  return Math.min(worst + 10 * others, 100);
}

/** How bad a day was, from 0 to 100; undefined when nothing that counts was tracked. */
export function computeTotalScore(entries: Iterable<Entry>): number | undefined {
  const day = [...entries];
  const scores = components.flatMap(([type, partOf]) => {
    const parts = day.filter(({ trackingType }) => trackingType === type).map(({ value }) => partOf(value ?? NaN));
    return parts.length > 0 ? [aggregateScore(parts)] : [];
  });
  return scores.length > 0 ? aggregateScore(scores) : undefined;
}

/** The scores at which the levels 1 to 4 begin. */
const levels = [15, 35, 55, 80];

/** The index in the theme's `trafficLightColorScale`, or -1 if the score is NaN. */
export const levelForScore = (score: number): number => (Number.isNaN(score) ? -1 : levels.filter((start) => score >= start).length);
