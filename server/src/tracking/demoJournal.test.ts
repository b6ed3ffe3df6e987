import { foods } from '../food/foods';
import { createDemoEntries as localEntriesOf, lives } from './demoJournal';
import { foodInsights, stressInsights } from './insights';
import { type Entry } from './journal';

/** Moves every entry so that its UTC day is its local day, because the food insights count days in UTC. */
const entriesOf = (...life: Parameters<typeof localEntriesOf>) =>
  localEntriesOf(...life).map((entry) => {
    const moment = new Date(entry.timestamptracking);
    return { ...entry, timestamptracking: new Date(moment.getTime() - moment.getTimezoneOffset() * 60_000).toISOString() };
  });

/** Seven journals of 45 days, one for a sign-up on each day of the week. */
const journalsOf = (name: Parameters<typeof entriesOf>[0]) =>
  [2, 3, 4, 5, 6, 7, 8].map((day) => entriesOf(name, new Date(2026, 1, day, 9), new Date(2026, 2, day + 17, 23, 30)));

const options = { start: '2026-01-01', end: '2026-12-31', removeDuplicates: true, usePreviousDay: false };
const nameOf = (id: string) => foods.find((food) => `${food.id}` === id)?.name.de;
const worstFoods = (journal: readonly Entry[]) => foodInsights(journal, options).worst?.map(({ id }) => nameOf(id));

test('the insights find the foods of the bad days, on whichever weekday the demo starts', () => {
  for (const journal of journalsOf('mia')) {
    expect(worstFoods(journal)?.slice(0, 2).toSorted()).toEqual(['Knoblauch', 'Zwiebel']);
  }
  for (const journal of journalsOf('rolf')) {
    expect(worstFoods(journal)).toContain('Kaffee');
  }
});

test('every demo journal has its own cause of bad days, which the insights find', () => {
  const yesterday = new Date(2026, 2, 19, 23);
  const journal = (name: keyof typeof lives, daysAgo = 45) => entriesOf(name, new Date(2026, 2, 20 - daysAgo, 9), yesterday);
  const found = {
    ute: 'Milch',
    frida: 'Vollkornbrot',
    paul: 'Chili',
    stella: 'Nudeln',
    carla: 'Kaugummi',
    gesa: 'Apfel',
    'ohne-geraet': 'Cola',
  } as const;
  const typed = Object.keys(found) as (keyof typeof found)[];
  expect(Object.fromEntries(typed.map((name) => [name, worstFoods(journal(name))?.[0]]))).toEqual(found);
  const long = ['nora', 'ole', 'hilde'] as const;
  expect(long.map((name) => worstFoods(journal(name, 87))?.[0])).toEqual(['Kidneybohnen', 'Pommes frites', 'Schokolade']);

  const levels = stressInsights(journal('jonas'), 'Europe/Berlin') as { type: string; score: number }[];
  const [calm, , stressful] = levels.map(({ score }) => score);
  expect(stressful).toBeGreaterThan(2 * (calm ?? Infinity));
});

test('Mia’s journal contains every type of entry that the app offers, and all demo journals only foods that exist', () => {
  const journals = journalsOf('mia');
  const others = (Object.keys(lives) as (keyof typeof lives)[]).flatMap(journalsOf);
  const types = 'food water stool pain bloating stomachPain fullness heartburn reflux mood stress medications2 weight periodCycle skin';
  const expected = `${types} workout sleep headache otherPain notes additionalSymptoms`.split(' ').toSorted();
  for (const journal of journals) {
    expect([...new Set(journal.map(({ trackingType }) => trackingType))].toSorted()).toEqual(expected);
  }
  const ids = new Set(
    others.flat().flatMap(({ mealItems }) => (mealItems?.[0]?.foodItemSchemas as { id: number }[] | undefined)?.map(({ id }) => id) ?? []),
  );
  expect([...ids].filter((id) => !nameOf(`${id}`))).toEqual([]);
});
