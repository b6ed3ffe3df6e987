import { type Day, type Life, type Meal, step, turn, wave, when } from './life';

export type Meals = readonly [Meal, ...Meal[]];

interface Habits {
  breakfasts: Meals;
  meals: Meals;
  /** Eaten on bad days instead of `meals`. The same meals when omitted. */
  badMeals?: Meals;
  isBad: (index: number) => boolean;
  /** Days on which only the symptoms are recorded. They interrupt the streak that the app counts. */
  isThin: (index: number) => boolean;
  /** The types of symptoms, the strongest first. */
  complaints: readonly [string, string, ...string[]];
  stool: { usual: readonly [number, ...number[]]; bad: number };
  /** When set, bad days are also stressful. */
  isStressed?: true;
  /** The first day with entries, counted from the sign-up. */
  since?: number;
}

/** `every(5, 2)`: the days 2, 7, 12 … */
export const every =
  (days: number, first = 0) =>
  (index: number): boolean =>
    index % days === first % days;

/** Creates a journal whose bad days follow a simple pattern, which the insights have to find. */
export const livingWith =
  ({ breakfasts, meals, badMeals = meals, isBad, isThin, complaints, stool, isStressed, since = 15 }: Habits): Life =>
  ({ index, weekday }: Day) => {
    const bad = isBad(index);
    const trouble = (bad ? 3.2 : 0.9) + wave(index, 1.7);
    const symptoms = complaints.map((trackingType, place) => ({ hour: 20.5, trackingType, value: step(trouble - place / 2) }));
    if (index < since) {
      return [];
    }
    if (isThin(index)) {
      return symptoms;
    }
    return [
      { hour: 7, trackingType: 'sleep', value: step(isBad(index - 1) ? 1 : 3 + wave(index, 1.1)) },
      { hour: 7.5, trackingType: 'food', meal: turn(breakfasts, index) },
      { hour: 8.5, trackingType: 'stool', value: bad ? stool.bad : turn(stool.usual, index) },
      { hour: 12.5, trackingType: 'food', meal: turn(bad ? badMeals : meals, index) },
      { hour: 15, trackingType: 'water', value: step(2 + 2 * wave(index, 1.3)) },
      ...when(weekday % 3 === 0, { hour: 17, trackingType: 'workout', value: 0, tags: 'walking' }),
      { hour: 18.8, trackingType: 'food', meal: turn(bad ? badMeals : meals, index + 1) },
      ...symptoms,
      { hour: 21, trackingType: 'mood', value: step(trouble / 2) },
      { hour: 21, trackingType: 'stress', value: step((isStressed && bad ? 3.5 : 1.2) + 2 * wave(index, 0.8)) },
    ];
  };
