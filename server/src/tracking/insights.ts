import { journalDayIn, later } from '../accounts';
import { type Entry } from './journal';
import { symptomScore } from './symptomScore';

const FOOD_DAYS = 6;
const STRESS_DAYS = 3;
const DAYS_SHOWN = 3;
/** From this difference of the symptom score on, a day is clearly worse than another. */
const CLEARLY_WORSE = 10;

type DayOf = (entry: Entry) => string;
/** The food insights count days in UTC, because the app does so as well. */
const utcDay: DayOf = ({ timestamptracking }) => new Date(timestamptracking).toISOString().slice(0, 10);
/** As in the journal's charts, entries made at night belong to the previous day. */
const journalDay =
  (timeZone: string): DayOf =>
  ({ timestamptracking }) =>
    journalDayIn(timeZone, Date.parse(timestamptracking));
const mean = (values: readonly number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;

function byDay(entries: readonly Entry[], dayOf: DayOf): Map<string, Entry[]> {
  const days = new Map<string, Entry[]>();
  for (const entry of entries) {
    const day = dayOf(entry);
    const recorded = days.get(day) ?? [];
    recorded.push(entry);
    days.set(day, recorded);
  }
  return days;
}

const valuesOf = (entries: readonly Entry[], type: string): number[] =>
  entries.filter(({ trackingType }) => trackingType === type).flatMap(({ value }) => (typeof value === 'number' ? [value] : []));

/** The share of each type of stool, and the lowest, average and highest number per day. */
export function stoolInsights(entries: readonly Entry[], timeZone: string, now: Date) {
  const days = [...byDay(entries, journalDay(timeZone))].flatMap(([day, recorded]) => {
    const values = valuesOf(recorded, 'stool');
    return values.length > 0 ? [{ day, values }] : [];
  });
  const all = days.flatMap(({ values }) => values);
  if (all.length === 0) {
    return {};
  }
  const countsOf = (some: typeof days) => some.map(({ values }) => values.filter((value) => value > 0).length);
  const counts = countsOf(days);
  const most = Math.max(...counts);
  // Today is left out: every morning it would be the day with the lowest number.
  const over = countsOf(days.filter(({ day }) => day !== journalDayIn(timeZone, now.getTime())));
  const usual = over.length > 0 ? over : counts;
  const item = (name: string, score: number) => ({ name, score, radius: 60 + Math.round((60 * score) / Math.max(most, 1)) });
  return {
    // The app's card shows only the first three.
    types: [...new Set(all)]
      .map((type) => ({ type, percentage: Math.round((100 * all.filter((value) => value === type).length) / all.length) }))
      .toSorted((a, b) => b.percentage - a.percentage || a.type - b.type),
    frequency: [item('MINIMUM', Math.min(...usual)), item('AVERAGE', Math.round(mean(usual))), item('MAXIMUM', most)],
  };
}

/** The mean symptom score of calm, normal and stressful days, once enough days have entries of both stress and symptoms. */
export function stressInsights(entries: readonly Entry[], timeZone: string) {
  const days = [...byDay(entries, journalDay(timeZone)).values()].flatMap((day) => {
    const [stress, score] = [valuesOf(day, 'stress'), symptomScore(day)];
    return stress.length > 0 && score !== undefined ? [{ stress: mean(stress), score }] : [];
  });
  if (days.length < STRESS_DAYS) {
    return { daysToGo: STRESS_DAYS - days.length };
  }
  const levels = [
    { type: 'low', from: 0, below: 34 },
    { type: 'medium', from: 34, below: 67 },
    { type: 'high', from: 67, below: Infinity },
  ];
  return levels.map(({ type, from, below }) => {
    const scores = days.filter(({ stress }) => stress >= from && stress < below).map(({ score }) => score);
    return { type, score: scores.length > 0 ? Math.round(mean(scores)) : null };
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

const byScore = (a: { score: number }, b: { score: number }) => a.score - b.score;

/** The foods eaten on the three best and the three worst days. Returns neither list until enough days have entries. */
export function foodInsights(entries: readonly Entry[], { start, end, removeDuplicates, usePreviousDay }: FoodOptions) {
  const days = byDay(entries, utcDay);
  const datesTracked = [...days.keys()].toSorted();
  if (datesTracked.length < FOOD_DAYS) {
    return { daysToGo: FOOD_DAYS - datesTracked.length, datesTracked };
  }
  const ranked = datesTracked
    .filter((day) => day >= start && day <= end)
    .flatMap((day) => {
      const recorded = days.get(day) ?? [];
      // A good mood alone doesn't prove that the food did no harm.
      const hasSymptoms = symptomScore(recorded.filter(({ trackingType }) => trackingType !== 'mood')) !== undefined;
      const score = hasSymptoms ? symptomScore(recorded) : undefined;
      const foods = foodsOf(days.get(usePreviousDay ? later(day, -1) : day) ?? []);
      return score !== undefined && foods.length > 0 ? [{ score, foods }] : [];
    })
    .toSorted(byScore);
  // Users give up the foods that are listed for their worst days. So all three worst days must be clearly worse than the best day, and all
  // three best days clearly better than the worst one. Otherwise a single bad day would also blame the foods of two good days.
  const scoreAt = (place: number) => ranked.at(place)?.score ?? 0;
  const gap = Math.min(scoreAt(-DAYS_SHOWN) - scoreAt(0), scoreAt(-1) - scoreAt(DAYS_SHOWN - 1));
  const shown = gap >= CLEARLY_WORSE && ranked.length >= 2 * DAYS_SHOWN ? DAYS_SHOWN : 0;
  const foodsOn = (some: typeof ranked) => {
    const counts = new Map<string, number>();
    for (const food of some.flatMap(({ foods }) => foods)) {
      counts.set(food, (counts.get(food) ?? 0) + 1);
    }
    return new Map([...counts].toSorted(([, a], [, b]) => b - a));
  };
  // Of equally good or bad days, the latest are listed. Otherwise the first good days would stay in the list forever.
  const others = ranked.slice(0, ranked.length - shown);
  const best = foodsOn(others.toReversed().toSorted(byScore).slice(0, shown));
  const worst = foodsOn(ranked.slice(ranked.length - shown));
  const without = (list: typeof best, other: typeof best) =>
    [...list]
      .filter(([food, count]) => !removeDuplicates || (other.get(food) ?? 0) < count)
      .map(([food, count]) => ({ id: food.replace('own ', ''), isCustom: food.startsWith('own '), count }));
  return { daysToGo: 0, datesTracked, best: without(best, worst), worst: without(worst, best) };
}
