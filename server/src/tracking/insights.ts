import { type Entry } from './journal';

const SYMPTOMS = ['pain', 'bloating', 'headache', 'otherPain', 'heartburn', 'reflux', 'stomachPain', 'fullness'];
const FOOD_DAYS = 6;
const STRESS_DAYS = 3;
const FOODS_SHOWN = 5;

const dayOf = ({ timestamptracking }: Entry): string => new Date(timestamptracking).toISOString().slice(0, 10);
const mean = (values: readonly number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;

function byDay(entries: readonly Entry[]): Map<string, Entry[]> {
  const days = new Map<string, Entry[]>();
  for (const entry of entries) {
    const day = dayOf(entry);
    days.set(day, [...(days.get(day) ?? []), entry]);
  }
  return days;
}

const valuesOf = (entries: readonly Entry[], types: readonly string[]): number[] =>
  entries.filter(({ trackingType }) => types.includes(trackingType)).flatMap(({ value }) => (typeof value === 'number' ? [value] : []));

/** How often each kind of stool came, and the fewest, usual and most a day. */
export function stoolInsights(entries: readonly Entry[]) {
  const days = [...byDay(entries).values()].map((day) => valuesOf(day, ['stool'])).filter((values) => values.length > 0);
  const all = days.flat();
  if (all.length === 0) {
    return {};
  }
  const counts = days.map((values) => values.filter((value) => value > 0).length);
  const most = Math.max(...counts);
  const item = (name: string, score: number) => ({ name, score, radius: 60 + Math.round((60 * score) / Math.max(most, 1)) });
  return {
    types: [...new Set(all)]
      .toSorted((a, b) => a - b)
      .map((type) => ({ type, percentage: Math.round((100 * all.filter((value) => value === type).length) / all.length) })),
    frequency: [item('MINIMUM', Math.min(...counts)), item('AVERAGE', Math.round(mean(counts))), item('MAXIMUM', most)],
  };
}

/** How strong the symptoms were on calm, normal and stressful days; first it needs a few days. */
export function stressInsights(entries: readonly Entry[]) {
  const days = [...byDay(entries).values()]
    .map((day) => ({ stress: valuesOf(day, ['stress']), symptoms: valuesOf(day, SYMPTOMS) }))
    .filter(({ stress }) => stress.length > 0);
  if (days.length < STRESS_DAYS) {
    return { daysToGo: STRESS_DAYS - days.length };
  }
  const levels = [
    { type: 'low', from: 0, below: 34 },
    { type: 'medium', from: 34, below: 67 },
    { type: 'high', from: 67, below: Infinity },
  ];
  return levels.map(({ type, from, below }) => {
    const symptoms = days.filter(({ stress }) => mean(stress) >= from && mean(stress) < below).flatMap((day) => day.symptoms);
    return { type, score: symptoms.length > 0 ? Math.round(mean(symptoms)) : null };
  });
}

interface FoodOptions {
  start: string;
  end: string;
  removeDuplicates: boolean;
  usePreviousDay: boolean;
}

const foodsOf = (entries: readonly Entry[]): string[] =>
  entries
    .flatMap(({ mealItems }) => mealItems ?? [])
    .flatMap(({ foodItemSchemas, customFoodItems }) => [
      ...(Array.isArray(foodItemSchemas) ? foodItemSchemas.map(({ id }) => `${id}`) : []),
      ...(customFoodItems ?? []).map(({ realmIdString }) => `own ${realmIdString}`),
    ]);

const dayBefore = (day: string): string => new Date(Date.parse(day) - 86400_000).toISOString().slice(0, 10);

/** What was eaten most on the best and on the worst third of the days; first it needs a few days. */
export function foodInsights(entries: readonly Entry[], { start, end, removeDuplicates, usePreviousDay }: FoodOptions) {
  const days = byDay(entries);
  const datesTracked = [...days.keys()].filter((day) => foodsOf(days.get(day) ?? []).length > 0).toSorted();
  if (datesTracked.length < FOOD_DAYS) {
    return { daysToGo: FOOD_DAYS - datesTracked.length, datesTracked };
  }
  const ranked = [...days]
    .filter(([day, records]) => day >= start && day <= end && valuesOf(records, SYMPTOMS).length > 0)
    .map(([day, records]) => ({
      score: mean(valuesOf(records, SYMPTOMS)),
      foods: foodsOf([...records, ...(usePreviousDay ? (days.get(dayBefore(day)) ?? []) : [])]),
    }))
    .toSorted((a, b) => a.score - b.score);
  const third = Math.ceil(ranked.length / 3);
  const top = (some: typeof ranked) => {
    const counts = new Map<string, number>();
    for (const food of some.flatMap(({ foods }) => foods)) {
      counts.set(food, (counts.get(food) ?? 0) + 1);
    }
    return [...counts].toSorted(([, a], [, b]) => b - a).map(([food, count]) => ({ food, count }));
  };
  const best = top(ranked.slice(0, third));
  const worst = top(ranked.slice(-third));
  const without = (list: typeof best, other: typeof best) =>
    (removeDuplicates ? list.filter(({ food, count }) => !other.some((one) => one.food === food && one.count >= count)) : list)
      .slice(0, FOODS_SHOWN)
      .map(({ food, count }) => ({ id: food.replace('own ', ''), isCustom: food.startsWith('own '), count }));
  return { daysToGo: 0, datesTracked, best: without(best, worst), worst: without(worst, best) };
}
