import { foods } from '../food/foods';
import { entriesOf } from './demoJournal';
import { foodInsights } from './insights';
import { type Entry } from './journal';

/** A sign-up on each day of the week, 45 days ago. */
const journalsOf = (name: Parameters<typeof entriesOf>[0]) =>
  [2, 3, 4, 5, 6, 7, 8].map((day) => entriesOf(name, new Date(2026, 1, day, 9), new Date(2026, 2, day + 17, 23, 30)));

const options = { start: '2026-01-01', end: '2026-12-31', removeDuplicates: true, usePreviousDay: false };
const nameOf = (id: string) => foods.find((food) => `${food.id}` === id)?.name.de;
const worstFoods = (journal: readonly Entry[]) => foodInsights(journal, options).worst?.map(({ id }) => nameOf(id));

test('whenever the demo starts, the journals show what the bad days have in common', () => {
  for (const journal of journalsOf('mia')) {
    expect(worstFoods(journal)?.slice(0, 2).toSorted()).toEqual(['Knoblauch', 'Zwiebel']);
  }
  for (const journal of journalsOf('rolf')) {
    expect(worstFoods(journal)).toContain('Kaffee');
  }
});

test('they tell of every type that the pickers offer, and know every food', () => {
  const journals = journalsOf('mia');
  const types = 'food water stool pain bloating stomachPain fullness heartburn reflux mood stress medications2 weight periodCycle skin';
  const expected = `${types} workout sleep headache otherPain notes additionalSymptoms`.split(' ').toSorted();
  for (const journal of journals) {
    expect([...new Set(journal.map(({ trackingType }) => trackingType))].toSorted()).toEqual(expected);
  }
  const ids = [...journals, ...journalsOf('rolf')].flat().flatMap(({ mealItems }) => mealItems?.[0]?.foodItemSchemas as { id: number }[]);
  expect(ids.filter((food) => food && !nameOf(`${food.id}`))).toEqual([]);
});
