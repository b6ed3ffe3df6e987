import { type TrackingKind, trackingKinds } from '@kelvo/database/kinds';

import { type Entry } from './journal';

const partsOf = (score: TrackingKind['score']): ((value: number) => number)[] =>
  typeof score === 'number' ? [(value) => score * value] : (score ?? []).map((listed) => (value) => listed[value] ?? 0);

/** The same calculation as in the app, so that the app's charts agree with the insights. */
const parts = Object.entries(trackingKinds).flatMap(([type, { score }]) => partsOf(score).map((partOf) => [type, partOf] as const));

/** The worst value, plus ten for each other value that is nearly as bad. */
function together(values: readonly number[]): number {
  const worst = Math.max(...values);
  return worst < 10 ? worst : Math.min(100, worst + 10 * (values.filter((value) => value > worst - 5.5).length - 1));
}

/** How bad a day was, from 0 to 100. Undefined when no symptom was recorded. */
export function symptomScore(day: readonly Entry[]): number | undefined {
  const scores = parts
    .map(([type, partOf]) => day.flatMap(({ trackingType, value }) => (trackingType === type ? partOf(value ?? 0) : [])))
    .filter((values) => values.length > 0)
    .map(together);
  return scores.length > 0 ? together(scores) : undefined;
}
