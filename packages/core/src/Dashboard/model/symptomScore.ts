type Entry = Readonly<{ trackingType: string; value?: number | null }>;

const weighted = (weight: number) => (value: number) => weight * value;

/** A value that isn't listed is no number, and neither is what is computed from it. */
const listed = (table: Readonly<Record<number, number>>) => (value: number) => table[value] ?? NaN;

/** What an entry of a type adds to the score. Stool can be unhealthy in two ways. */
const components: readonly (readonly [trackingType: string, partOf: (value: number) => number])[] = [
  ['mood', listed({ 100: 50, 75: 25, 50: 12.5, 25: 0, 0: 0 })],
  ['pain', weighted(0.7)],
  ['headache', weighted(0.7)],
  ['otherPain', weighted(0.7)],
  ['bloating', weighted(0.5)],
  ['stool', listed({ 0: 0, 14: 0, 28: 0, 42: 0, 57: 0, 71: 10, 85: 20, 100: 20 })],
  ['stool', listed({ 0: 40, 14: 40, 28: 20, 42: 0, 57: 0, 71: 0, 85: 0, 100: 0 })],
  ['heartburn', weighted(0.7)],
  ['reflux', weighted(0.7)],
  ['stomachPain', weighted(0.7)],
  ['fullness', weighted(0.5)],
];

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

/** Where the levels above the lowest begin. */
const levels = [15, 35, 55, 80];

/** The place in the theme's `trafficLightColorScale`, or -1 for a score that is no number. */
export const levelForScore = (score: number): number => (Number.isNaN(score) ? -1 : levels.filter((start) => score >= start).length);
