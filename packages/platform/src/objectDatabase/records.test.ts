/*
 * Checks how records behave for callers: creation and upserts, links, editing and freezing lists,
 * deletion, rollback and refused input. Each test starts with an empty database. Most create an
 * entry through one helper, which opens its own write, and read it back as a plain copy, so that
 * the assertions compare values and not live objects.
 */
import { openObjectDatabase } from '.';
import { type Entry, journalSchema, type Meal } from './testing/journal';
import { type ObjectDatabase } from './types';

let database: ObjectDatabase;
let count = 0;

beforeEach(async () => {
  // The counter gives each test its own path, so nothing stored by an earlier test is found.
  database = await openObjectDatabase({ path: `/records-${count++}`, schema: journalSchema });
});

const at = new Date('2026-03-01T08:00:00.000Z');

/**
 * Must not be called inside another write, because transactions do not nest. With 'all', an id
 * that exists is updated instead of refused.
 */
function createEntry(values: object) {
  return database.write(() => database.create<Entry>('Entry', values, 'all'));
}

/**
 * The copy includes linked records and no longer follows the database. It is undefined if the id
 * is unknown.
 */
const plain = (id: string) => database.objectForPrimaryKey<Entry>('Entry', id)?.toJSON();

test('a new record holds what it was given, and defaults for the rest', () => {
  // The date is given as text and comes back as a Date, NaN becomes null, and the unknown property
  // is dropped.
  createEntry({ id: 'a', at: at.toISOString(), value: NaN, tags: ['x'], meals: [{ id: 1, foods: [{ id: 5 }, { id: 6 }] }], stray: 1 });
  const food = (id: number) => ({ id, name: null, group: '', notes: [] });
  expect(plain('a')).toEqual({
    id: 'a',
    kind: 'note',
    value: null,
    at,
    isDone: false,
    tags: ['x'],
    meals: [{ id: 1, name: null, foods: [food(5), food(6)] }],
    unit: null,
  });
});

test('an upsert overwrites what is given, clears what is undefined and leaves the rest', () => {
  createEntry({ id: 'a', kind: 'stool', value: 3, tags: ['x', 'y'], meals: [{ id: 1, name: 'soup' }], unit: { id: 4, name: 'mg' } });
  // An undefined kind returns to its default 'note', not to an empty text. The unit and the meal
  // are found by their keys and merged, so 'mg' and 'soup' survive.
  createEntry({ id: 'a', kind: undefined, tags: undefined, unit: { id: 4 }, meals: [{ id: 1, foods: [{ id: 5, name: 'leek' }] }] });
  expect(plain('a')).toMatchObject({ kind: 'note', value: 3, tags: [], unit: { id: 4, name: 'mg' } });
  expect(plain('a')?.meals).toMatchObject([{ id: 1, name: 'soup', foods: [{ name: 'leek' }] }]);
  expect(database.objects('Meal')).toHaveLength(1);
});

test('links to stored records, and creates a new record for each plain object without a key', () => {
  const meal = database.write(() => database.create<Meal>('Meal', { id: 1, name: 'soup' }));
  createEntry({ id: 'a', meals: [meal] });
  database.write(() => {
    meal.name = 'stew';
    database.create('Answer', { text: 'yes' });
    // Rank is left out once and cleared once. Both give 7, because a property that is not optional
    // falls back to its default in either case.
    database.create('Answer', { text: 'yes', rank: null });
  });
  // The entry holds a link and not a copy, so the later rename shows through it.
  expect(plain('a')?.meals[0]?.name).toBe('stew');
  expect(database.objects('Answer').map((answer) => answer.rank)).toEqual([7, 7]);
});

test('records and their lists behave like plain objects and arrays', () => {
  const entry = createEntry({ id: 'a', at, tags: ['x'], meals: [{ id: 1 }] });
  // The getters are own enumerable properties in schema order, whereas isValid and toJSON sit on
  // the prototype and are not listed.
  expect(Object.keys(entry)).toEqual(Object.keys(journalSchema[0]?.properties ?? {}));
  expect({ ...entry }).toMatchObject({ id: 'a', at });
  expect(JSON.parse(JSON.stringify({ entry }))).toMatchObject({ entry: { at: at.toISOString(), tags: ['x'], meals: [{ id: 1 }] } });
  expect(Array.isArray(entry.tags)).toBe(true);
  expect([...entry.meals, 'end'].length).toBe(2);
});

test('inside a write, lists can be changed like arrays', () => {
  const entry = createEntry({ id: 'a', tags: ['b', 'c', 'a'], meals: [{ id: 1 }, { id: 2 }] });
  // The lists are taken before the write and still change the stored arrays inside it.
  const { tags, meals } = entry;
  database.write(() => {
    tags.sort();
    // After sorting, the tags are a, b, c. This replaces b, which gives a, x, y, c before z is
    // added.
    tags.splice(1, 1, 'x', 'y');
    tags.push('z');
    meals.unshift({ id: 3, name: 'new', foods: [] });
    meals.pop();
    entry.value = 5;
  });
  expect(plain('a')).toMatchObject({ tags: ['a', 'x', 'y', 'c', 'z'], value: 5, meals: [{ id: 3, name: 'new' }, { id: 1 }] });
  // pop() unlinks meal 2 but does not delete it, so meals 1, 2 and 3 are all stored.
  expect(database.objects('Meal')).toHaveLength(3);
});

test('freezing a list does not freeze the record', () => {
  const entry = createEntry({ id: 'a', tags: ['x'], meals: [{ id: 1, name: 'soup' }] });
  const { tags, meals } = entry;
  // Freezing detaches the list: it keeps its content, and the record continues with a copy that
  // can still change.
  Object.freeze(tags);
  Object.freeze(meals);
  database.write(() => entry.tags.push('y'));
  expect([tags, entry.tags, meals[0]?.name]).toEqual([['x'], ['x', 'y'], 'soup']);
});

test('throws for every change outside a write', () => {
  const entry = createEntry({ id: 'a', tags: ['x'] });
  const attempts = [
    () => (entry.value = 1),
    () => entry.tags.push('y'),
    () => (entry.tags.length = 0),
    () => database.create('Answer', {}),
    () => database.delete(entry),
    () => database.deleteAll(),
  ];
  // The functions delay each change until expect calls it, so every attempt is tested for its own
  // error.
  attempts.forEach((attempt) => expect(attempt).toThrow('write()'));
  expect(plain('a')).toMatchObject({ value: null, tags: ['x'] });
});

test('a transaction that fails leaves nothing behind', () => {
  const entry = createEntry({ id: 'a', value: 1, tags: ['x'], at, meals: [{ id: 1 }, { id: 2 }], unit: { id: 4 } });
  createEntry({ id: 'b' });
  // The text captures the order of the records too, so a rollback that restores them in another
  // order would fail.
  const before = JSON.stringify(['Entry', 'Meal', 'Unit'].map((type) => database.objects(type).slice()));
  const today = database.objects<Entry>('Entry').filtered('at >= $0', at);
  expect(today).toHaveLength(1);
  const fail = () =>
    database.write(() => {
      createNested();
      database.delete(database.objects('Meal').slice(0, 1));
      entry.tags.push('y');
      entry.value = 2;
      entry.at = null;
      database.create('Entry', { id: 'c', at });
      database.delete(entry);
      // The query follows changes within the transaction: entry a is gone and c has the same date,
      // so the count is 1 again.
      expect(today).toHaveLength(1);
      // Reuses the key of the entry just deleted, so the rollback must remove this record and
      // bring the old one back under the same id.
      database.create('Entry', { id: 'a', kind: 'other' });
      throw new Error('stop');
    });
  // Catches the error of the nested write, so the outer transaction goes on to its own failure.
  const createNested = () => expect(() => database.write(() => undefined)).toThrow('do not nest');
  expect(fail).toThrow('stop');
  expect(JSON.stringify(['Entry', 'Meal', 'Unit'].map((type) => database.objects(type).slice()))).toBe(before);
  expect(today.map(({ id }) => id)).toEqual(['a']);
  expect(plain('a')).toMatchObject({ value: 1, kind: 'note' });
  expect(database.isInTransaction).toBe(false);
});

test('removes a deleted record from links and lists, and throws when it is read', () => {
  const entry = createEntry({ id: 'a', meals: [{ id: 1 }, { id: 2 }], unit: { id: 4 } });
  // Kept from before the deletion, to show that a record still held by a caller throws when read.
  const [meal] = entry.meals;
  database.write(() => database.delete([...database.objects('Meal').filtered('id == 1'), ...database.objects('Unit')]));
  expect(plain('a')).toMatchObject({ meals: [{ id: 2 }], unit: null });
  expect(() => meal?.name).toThrow('deleted');
  expect(database.objectForPrimaryKey('Meal', 1)).toBeNull();
  database.write(() => database.deleteAll('Entry'));
  // Deleting the entries leaves meal 2 in place, and isValid() can still be called on a deleted
  // record.
  expect([entry.isValid(), database.objects('Entry').length, database.objects('Meal').length]).toEqual([false, 0, 1]);
});

test.each<[string, () => unknown]>([
  ['a duplicate key', () => database.create('Entry', { id: 'a' })],
  ['a record without its key', () => database.create('Entry', {})],
  ['a text where a number belongs', () => database.create('Entry', { id: 'b', value: 'secret' })],
  ['a number for a text', () => database.create('Entry', { id: 'b', tags: [1] })],
  ['a text for a list', () => database.create('Entry', { id: 'b', tags: 'secret' })],
  ['an invalid date', () => database.create('Entry', { id: 'b', at: 'secret' })],
  ['an unknown type', () => database.create('Nothing', {})],
  ['an asynchronous transaction', () => Promise.resolve()],
])('refuses %s, with an error that contains no value', (_, change) => {
  createEntry({ id: 'a' });
  // The lookahead rejects a message that repeats the refused text 'secret'.
  expect(() => database.write(change)).toThrow(/^(?!.*secret)/);
  expect(database.objects('Entry')).toHaveLength(1);
});
