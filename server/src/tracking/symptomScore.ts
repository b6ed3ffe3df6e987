import { type Entry } from './journal';

type Part = readonly [trackingType: string, partOf: (value: number) => number];

const times = (factor: number) => (value: number) => factor * value;
/** The sliders' stored positions, from the first one on. */
const steps =
  (positions: readonly number[], ...parts: readonly number[]) =>
  (value: number) =>
    parts[positions.indexOf(value)] ?? 0;
const stoolForms = [0, 14, 28, 42, 57, 71, 85, 100];

/** The score is the app's: its charts show the same day the same way. */
const parts: readonly Part[] = [
  ['mood', steps([0, 25, 50, 75, 100], 0, 0, 12.5, 25, 50)],
  ['stool', steps(stoolForms, 0, 0, 0, 0, 0, 10, 20, 20)],
  ['stool', steps(stoolForms, 40, 40, 20)],
  ...['pain', 'headache', 'otherPain', 'heartburn', 'reflux', 'stomachPain'].map((type): Part => [type, times(0.7)]),
  ...['bloating', 'fullness'].map((type): Part => [type, times(0.5)]),
];

/** The worst value, and ten more for each other one that is nearly as bad. */
function together(values: readonly number[]): number {
  const worst = Math.max(...values);
  return worst < 10 ? worst : Math.min(100, worst + 10 * (values.filter((value) => value > worst - 5.5).length - 1));
}

/** How bad a day was, from 0 to 100. Nothing when no complaint was looked at. */
export function symptomScore(day: readonly Entry[]): number | undefined {
  const scores = parts
    .map(([type, partOf]) => day.flatMap(({ trackingType, value }) => (trackingType === type ? partOf(value ?? 0) : [])))
    .filter((values) => values.length > 0)
    .map(together);
  return scores.length > 0 ? together(scores) : undefined;
}
