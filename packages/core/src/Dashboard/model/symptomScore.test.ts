import { computeTotalScore, levelForScore } from './symptomScore';

const day = (entries: Record<string, number | number[]>) =>
  Object.entries(entries).flatMap(([trackingType, values]) => [values].flat().map((value) => ({ trackingType, value })));

test.each([
  [{ pain: 75, bloating: 100, mood: 100, stool: 100 }, 72.5, 3],
  [{ heartburn: 100, reflux: 100, stomachPain: 100, fullness: 100 }, 90, 4],
  [{ stool: [71, 85, 100] }, 30, 1],
  [{ stool: 0 }, 40, 2],
  [{ pain: 50, bloating: 75 }, 47.5, 2],
  [{ mood: [0, 25], bloating: 0, water: 100 }, 0, 0],
  [{ pain: 100, headache: 100, otherPain: 100, heartburn: 100, reflux: 100 }, 100, 4],
  // 47 is too far from 52.5 to add anything.
  [{ pain: 75, bloating: 94 }, 52.5, 2],
  [{ mood: 60, pain: 100 }, NaN, -1],
])('the worst symptom counts, and others that are nearly as bad add to it: %j', (entries, score, level) => {
  const total = computeTotalScore(day(entries)) ?? 0;
  expect([total, levelForScore(total)]).toEqual([score, level]);
});

test('a day has a score only when something that counts was tracked', () => {
  expect(computeTotalScore(day({ water: 50, food: 0 }))).toBeUndefined();
  expect([14.9, 15, 34.9, 35, 54.99, 55, 79.9, 80].map(levelForScore)).toEqual([0, 1, 1, 2, 2, 3, 3, 4]);
});
