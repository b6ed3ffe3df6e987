import { foodInsights, stoolInsights, stressInsights } from './insights';
import { type Entry } from './journal';

const on = (day: number, trackingType: string, value: number, foods: number[] = []): Entry => {
  const timestamp = `2026-03-${String(day).padStart(2, '0')}T12:00:00.000Z`;
  const mealItems = [{ realmIdString: `${day}`, foodItemSchemas: foods.map((id) => ({ id })) }];
  return {
    realmIdString: `${day}-${trackingType}`,
    trackingType,
    value,
    timestamptracking: timestamp,
    timestampLastModified: timestamp,
    mealItems,
  };
};

const zone = 'Europe/Berlin';
const april = new Date('2026-04-01T12:00:00.000Z');

test('stool insights contain the share of each type, and the lowest, average and highest number per day', () => {
  const entries = [on(1, 'stool', 57), on(2, 'stool', 57), on(2, 'stool', 57), on(2, 'stool', 100), on(2, 'pain', 50)];
  expect(stoolInsights(entries, zone, april)).toEqual({
    types: [
      { type: 57, percentage: 75 },
      { type: 100, percentage: 25 },
    ],
    frequency: [
      { name: 'MINIMUM', score: 1, radius: 80 },
      { name: 'AVERAGE', score: 2, radius: 100 },
      { name: 'MAXIMUM', score: 3, radius: 120 },
    ],
  });
  expect(stoolInsights([], zone, april)).toEqual({});
});

test('stool at night counts for the previous day, and the lowest number per day ignores today', () => {
  const at = (time: string, value = 57) => ({ ...on(1, 'stool', value), timestamptracking: `${time}:00.000Z` });
  const frequency = (now: string, ...entries: Entry[]) => stoolInsights(entries, zone, new Date(now)).frequency?.map(({ score }) => score);
  const night = [at('2026-03-10T20:00'), at('2026-03-11T01:30'), at('2026-03-11T02:45')]; // 02:30 and 03:45 in Berlin
  expect(frequency('2026-03-20T12:00:00Z', ...night)).toEqual([3, 3, 3]);
  const morning = at('2026-03-11T07:00');
  expect(frequency('2026-03-11T07:05:00Z', ...night, morning)).toEqual([3, 3, 3]);
  expect(frequency('2026-03-11T07:05:00Z', morning)).toEqual([1, 1, 1]);
  expect(frequency('2026-03-12T07:05:00Z', ...night, morning, at('2026-03-12T07:00', 0))).toEqual([1, 2, 3]);
  // 02:15 UTC is 04:15 in Berlin when summer time has just begun, and 03:15 when it has just ended. A journal day begins at 04:00.
  expect(frequency('2027-04-10T12:00:00Z', at('2027-03-27T20:00'), at('2027-03-28T02:15'))).toEqual([1, 1, 1]);
  expect(frequency('2027-11-10T12:00:00Z', at('2027-10-30T20:00'), at('2027-10-31T02:15'))).toEqual([2, 2, 2]);
});

test('stress insights contain the mean symptom score of calm and stressful days, once three days have entries of both', () => {
  const entries = [on(1, 'stress', 0), on(1, 'pain', 25), on(2, 'stress', 100), on(2, 'pain', 75), on(2, 'bloating', 100)];
  expect(stressInsights([...entries, on(3, 'stress', 100)], zone)).toEqual({ daysToGo: 1 });
  expect(stressInsights([...entries, on(3, 'stress', 100), on(3, 'mood', 0)], zone)).toEqual([
    { type: 'low', score: 18 },
    { type: 'medium', score: null },
    { type: 'high', score: 31 },
  ]);
});

describe('food', () => {
  const [rice, onion] = [3275, 3206];
  const eaten = (day: number, pain: number, ...foods: number[]) => [on(day, 'food', 0, foods), on(day, 'pain', pain)];
  const options = { start: '2026-03-01', end: '2026-03-31', removeDuplicates: false, usePreviousDay: false };
  const item = (id: number, count: number) => ({ id: `${id}`, isCustom: false, count });
  /** Three good days, a middling one, three bad ones. */
  const days = [1, 2, 3, 4, 5, 6, 7].map((day) =>
    eaten(day, [0, 0, 0, 25, 75, 75, 100][day - 1] ?? 0, ...(day > 4 ? [onion, rice] : [rice])),
  );

  test('needs six days with entries of any type', () => {
    const tracked = [...days.slice(0, 4).flat(), on(5, 'water', 25), on(5, 'water', 25)];
    const datesTracked = [1, 2, 3, 4, 5].map((day) => `2026-03-0${day}`);
    expect(foodInsights(tracked, options)).toEqual({ daysToGo: 1, datesTracked });
  });

  test('lists the foods of the three best and the three worst days', () => {
    const { best, worst } = foodInsights(days.flat(), options);
    expect({ best, worst }).toEqual({ best: [item(rice, 3)], worst: [item(onion, 3), item(rice, 3)] });
    expect(foodInsights(days.flat(), { ...options, removeDuplicates: true })).toMatchObject({ best: [], worst: [item(onion, 3)] });
    const more = foodInsights([...days, eaten(7, 100, rice)].flat(), { ...options, removeDuplicates: true }); // a second meal of that day
    expect(more).toMatchObject({ best: [], worst: [item(rice, 4), item(onion, 3)] });
    expect(foodInsights(days.flat(), { ...options, usePreviousDay: true })).toMatchObject({ worst: [item(rice, 3), item(onion, 2)] });
  });

  test('lists no foods when the days hardly differ', () => {
    const well = [1, 2, 3, 4, 5, 6].map((day) => eaten(day, day === 6 ? 14 : 0, onion)); // a symptom score of 9.8: no clear difference
    expect(foodInsights(well.flat(), options)).toMatchObject({ daysToGo: 0, best: [], worst: [] });
  });

  test('lists no foods when fewer than three days are good, or fewer than three are bad', () => {
    const listed = (...pains: number[]) => {
      const { best, worst } = foodInsights(pains.map((pain, day) => eaten(day + 1, pain, pain > 0 ? onion : rice)).flat(), options);
      return [best, worst];
    };
    for (const pains of [
      [0, 0, 0, 0, 0, 100],
      [0, 0, 0, 0, 75, 100],
      [0, 75, 75, 75, 75, 75],
    ]) {
      expect(listed(...pains)).toEqual([[], []]);
    }
    expect(listed(0, 0, 0, 0, 25, 75, 100)).toEqual([[item(rice, 3)], [item(onion, 3)]]);
  });

  test('prefers the latest of equally good days', () => {
    const later = [8, 9, 10].map((day) => eaten(day, 0, onion));
    expect(foodInsights([...days, ...later].flat(), options).best).toEqual([item(onion, 3)]);
  });

  test('ignores days on which the mood was recorded, but no symptom', () => {
    const cheerful = [8, 9, 10].flatMap((day) => [on(day, 'food', 0, [onion]), on(day, 'mood', 0)]);
    expect(foodInsights([...days.flat(), ...cheerful], options).best).toEqual([item(rice, 3)]);
  });

  test('lists no foods for a period with fewer than six days', () => {
    const within = (end: string) => foodInsights(days.flat(), { ...options, end });
    expect(within('2026-03-06').worst).toContainEqual(item(onion, 2));
    expect(within('2026-03-05')).toMatchObject({ daysToGo: 0, best: [], worst: [] });
  });
});
