/*
 * Exercises queries, sorting, aggregates and listeners through the database's own interface.
 * Before each test a new database gets the same four entries, whose ids a to d let an expected
 * result be written as a short string such as `acd`. The entries differ in case, empty values and
 * linked records. Because lists are live, the later tests keep a list, write to the database and
 * then read the same list again.
 */
import { openObjectDatabase } from '.';
import { type Entry, journalSchema } from './testing/journal';
import { type ListChange, type ObjectDatabase } from './types';

let database: ObjectDatabase;
let count = 0;

const day = (number: number) => new Date(Date.UTC(2026, 2, number));

beforeEach(async () => {
  database = await openObjectDatabase({ path: `/queries-${count++}`, schema: journalSchema });
  database.write(() => {
    // Used in entries a and d, which both end up linked to the one food with id 1, so a later
    // change of it affects both.
    const leek = { id: 1, name: 'Leek soup', group: 'veg' };
    const rows = [
      {
        id: 'a',
        kind: 'food',
        value: 5,
        at: day(3),
        tags: ['blood'],
        meals: [{ id: 1, foods: [leek, { id: 2, name: null, group: 'milk' }] }],
      },
      { id: 'b', kind: 'Stool', value: 1, at: day(1), isDone: true, unit: { id: 9, name: 'mg' } },
      { id: 'c', kind: 'stool', value: null, at: day(2), tags: ['blood', 'urgent'], unit: { id: null } },
      { id: 'd', kind: "it's", value: 3, at: null, meals: [{ id: 2, foods: [leek] }] },
    ];
    rows.forEach((row) => database.create('Entry', row));
  });
});

const entries = () => database.objects<Entry>('Entry');
/**
 * Keeps the order of the list, so one string checks both which entries match and how they are
 * sorted.
 */
const ids = (list: Iterable<{ id: string }>) => Array.from(list, ({ id }) => id).join('');

// `NOT value < 3` yields c as well: its empty value fails `<`, and NOT turns that around. `id ==
// $0 OR id == $1 AND isDone == true` yields a because AND binds tighter; read from left to right,
// it would yield nothing.
test.each<[string, unknown[], string]>([
  ['value == 5', [], 'a'],
  ['value != $0', [5], 'bcd'],
  ['value == null', [], 'c'],
  ['value < 3', [], 'b'],
  ['NOT value < 3', [], 'acd'],
  ['5 >= value AND value >= $0', [3], 'ad'],
  ['kind == $0 OR kind == $1 OR kind == "food"', ['stool', "it's"], 'acd'],
  ["kind == 'it\\'s'", [], 'd'],
  ['kind ==[c] $0', ['STOOL'], 'bc'],
  ['kind CONTAINS "oo"', [], 'abc'],
  ['kind CONTAINS[c] $0', ['TOO'], 'bc'],
  ['kind BEGINSWITH[c] $0', ['s'], 'bc'],
  ['kind ENDSWITH $0', ['d'], 'a'],
  ['id IN $0', [['d', 'a', 'nobody']], 'ad'],
  ['id == $0 OR id == $1 AND isDone == true', ['a', 'c'], 'a'],
  ['(id == $0 OR id == $1) and not (isDone == true)', ['b', 'c'], 'c'],
  ['at >= $0 AND at < $1', [day(1), day(3)], 'bc'],
  ['at == $0', [day(2).toISOString()], 'c'],
  ['at <= $0 AND isDone == false', [day(9)], 'ac'],
  ['unit.name == $0', ['mg'], 'b'],
  ['unit == null', [], 'ad'],
  ['unit.id == null', [], 'acd'],
  ['meals.@count > 0', [], 'ad'],
  ['meals.foods.group == "milk"', [], 'a'],
  ['tags CONTAINS "urg"', [], 'c'],
  ["'blood' IN tags", [], 'ac'],
])('%s', (query, values, expected) => {
  expect(ids(entries().filtered(query, ...values))).toBe(expected);
});

test('never reads a value as part of the query', () => {
  // The quotes in the value stay plain text. Pasted into the query, `kind != 'x'` would match all
  // four entries.
  expect(entries().filtered('kind == $0', "x' OR kind != 'x")).toHaveLength(0);
});

test.each([
  '',
  'value',
  'value ==',
  'value == 1 value',
  '(value == 1',
  'value = 1',
  'nothing == 1',
  'kind == $0',
  'unit.nothing == 1',
  'value == kind',
])('the query "%s" is refused', (query) => expect(() => entries().filtered(query)).toThrow(/quer|property|missing/));

test('sorts lists by one or more properties, with empty values first', () => {
  expect(ids(entries().sorted('at'))).toBe('dbca');
  // Descending order reverses the place of null too, so c comes last.
  expect(ids(entries().sorted('value', true))).toBe('adbc');
  expect(ids(entries().sorted([['isDone', true], 'value']))).toBe('bcda');
  // All three entries lack a unit name and tie, so the earlier order by value decides: null, 3, 5.
  expect(ids(entries().sorted('value').filtered('isDone == false').sorted('unit.name'))).toBe('cda');
});

test('min, max and sum ignore empty values', () => {
  expect([entries().min('value'), entries().max('at'), entries().sum('value')]).toEqual([1, day(3), 9]);
  expect(entries().filtered('value == null').max('value')).toBeUndefined();
});

test('a list always shows the latest changes, but a running iteration keeps its records', () => {
  const open = entries().filtered('isDone == false').sorted('id');
  const byGroup = entries().filtered('meals.foods.group == $0', 'veg');
  expect([ids(open), open[1]?.id, open[3], ids(byGroup)]).toEqual(['acd', 'c', undefined, 'ad']);
  database.write(() => {
    // Setting `isDone` takes each entry out of `open`, yet the loop still reaches a, c and d.
    for (const entry of open) {
      entry.isDone = true;
    }
    database.create('Food', { id: 1, group: 'fruit' }, 'all');
    database.create('Entry', { id: '0' });
  });
  expect([ids(open), ids(byGroup)]).toEqual(['0', '']);
});

test('a filter by date stays correct while entries are moved, added and deleted', () => {
  const first = entries().filtered('at >= $0 AND at < $1', day(1), day(2));
  expect(ids(first)).toBe('b');
  database.write(() => {
    database.create('Entry', { id: 'a', at: day(1) }, 'all');
    database.create('Entry', { id: 'e', at: day(1) });
    database.delete(entries().filtered('id == $0', 'b'));
  });
  expect(ids(first)).toBe('ae');
  database.write(() => database.create('Entry', { id: 'e', at: null }, 'all'));
  expect(ids(first)).toBe('a');
});

test('calls listeners after a write with what has changed, until they are removed', async () => {
  const list = entries().filtered('isDone == false').sorted('value', true);
  const heard: ListChange[] = [];
  const listener = (_: unknown, change: ListChange) => heard.push(change);
  list.addListener(listener);
  await Promise.resolve();
  database.write(() => {
    database.create('Entry', { id: 'a', isDone: true }, 'all');
    database.create('Entry', { id: 'e', value: 4 });
  });
  database.write(() => database.create('Food', { id: 1, name: 'Soup' }, 'all'));
  expect(heard).toHaveLength(1);
  // Both writes arrive as one change. The list goes from a, d, c to e, d, c, and d counts as
  // modified because its meal contains the renamed food.
  await Promise.resolve();
  // Neither write is heard: b is done and so not in the list, and d already has the value 3.
  database.write(() => database.create('Entry', { id: 'b', value: 9 }, 'all'));
  database.write(() => database.create('Entry', { id: 'd', value: 3 }, 'all'));
  await Promise.resolve();
  list.removeListener(listener);
  database.write(() => database.deleteAll());
  await Promise.resolve();
  expect(heard).toEqual([
    { deletions: [], insertions: [], modifications: [] },
    { deletions: [0], insertions: [0], modifications: [1] },
  ]);
});
