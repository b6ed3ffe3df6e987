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

test('stool: the share of each kind, and how often it comes', () => {
  const entries = [on(1, 'stool', 57), on(2, 'stool', 57), on(2, 'stool', 57), on(2, 'stool', 100), on(2, 'pain', 50)];
  expect(stoolInsights(entries)).toEqual({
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
  expect(stoolInsights([])).toEqual({});
});

test('stress: the symptoms of calm and of stressful days, after three days', () => {
  const entries = [on(1, 'stress', 0), on(1, 'pain', 20), on(2, 'stress', 100), on(2, 'pain', 60), on(2, 'bloating', 80)];
  expect(stressInsights(entries)).toEqual({ daysToGo: 1 });
  expect(stressInsights([...entries, on(3, 'stress', 100)])).toEqual([
    { type: 'low', score: 20 },
    { type: 'medium', score: null },
    { type: 'high', score: 70 },
  ]);
});

test('food: what was eaten on the best and the worst days, after six days', () => {
  const rice = 3275;
  const onion = 3206;
  const days = [1, 2, 3, 4, 5, 6].map((day) => [on(day, 'food', 0, day > 3 ? [onion, rice] : [rice]), on(day, 'pain', day > 3 ? 75 : 0)]);
  const options = { start: '2026-03-01', end: '2026-03-31', removeDuplicates: false, usePreviousDay: false };
  expect(foodInsights(days.slice(0, 4).flat(), options)).toMatchObject({
    daysToGo: 2,
    datesTracked: expect.arrayContaining(['2026-03-04']),
  });

  const item = (id: number) => ({ id: `${id}`, isCustom: false, count: 2 });
  expect(foodInsights(days.flat(), options)).toMatchObject({ daysToGo: 0, best: [item(rice)], worst: [item(onion), item(rice)] });
  expect(foodInsights(days.flat(), { ...options, removeDuplicates: true })).toMatchObject({ best: [], worst: [item(onion)] });
});
