/*
 * Runs seeded random transactions on a file-based, encrypted database and repeats every change on
 * plain arrays, then compares the two after each round. The dice drive everything, so a seed
 * replays the same run. A round changes both sides inside one write, may throw to force a
 * rollback, and then checks a filtered and sorted query, the weekly summaries and the whole
 * content. Now and then the database is closed and reopened before the last check.
 */
import { openObjectDatabase } from '.';
import { documents, files } from '../files';
import { key } from './testing/content';
import { type Entry, journalSchema, type Meal } from './testing/journal';
import { type LiveList, type ObjectDatabase } from './types';

jest.setTimeout(60_000);

interface Plain {
  id: string;
  kind: string;
  value: number | null;
  at: number | null;
  tags: string[];
  meals: number[];
}

/** The expected content of the database, kept in the simplest way. */
interface Model {
  entries: Plain[];
  meals: Record<number, string | null>;
}

/** A random number generator that returns the same numbers in every run. */
function dice(seed: number) {
  // Math.imul multiplies in 32 bits without rounding, and >>> 0 makes the state unsigned, so
  // next() lies in [0, 1) and below(limit) yields 0 to limit - 1.
  let state = seed;
  const next = () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
  const below = (limit: number) => Math.floor(next() * limit);
  // A drawn null falls through to from[0], so a list that contains null must start with it.
  return { below, one: <T>(from: readonly [T, ...T[]]): T => from[below(from.length)] ?? from[0] };
}

const day = 24 * 3600 * 1000;

function seen(database: ObjectDatabase): Model {
  const entries = database.objects<Entry>('Entry').map(({ id, kind, value, at, tags, meals }) => {
    // A Date is truthy even at time 0, so && passes on null alone. The lists are copied, because
    // live ones would change later.
    return { id, kind, value, at: at && at.getTime(), tags: [...tags], meals: meals.map((meal) => meal.id) };
  });
  return { entries, meals: Object.fromEntries(database.objects<Meal>('Meal').map(({ id, name }) => [id, name])) };
}

/**
 * Both bounds count in the summary, so an entry at exactly day 7 belongs to the first and the
 * second week.
 */
const weeks = [0, 7, 14, 21, 28, 35].map((start) => ({ from: new Date(start * day), to: new Date((start + 7) * day) }));
const kindsOf = (entries: Pick<LiveList<Pick<Entry, 'id' | 'kind'>>, 'map'>) => entries.map(({ id, kind }) => `${id} ${kind}`).join();
const kindsByWeek = (database: ObjectDatabase) =>
  weeks.map((week) => database.summary<Entry, string>('Entry', { property: 'at', ...week }, kindsOf));

function change(database: ObjectDatabase, model: Model, { below, one }: ReturnType<typeof dice>): void {
  const id = `e${below(60)}`;
  const entry = model.entries.find((known) => known.id === id);
  const record = database.objectForPrimaryKey<Entry>('Entry', id);
  const meal = below(12);
  // Cases 4 to 7 need a stored entry. For an unknown id the draw stops at 3, which leaves the
  // upsert or the deletion of a meal.
  switch (below(entry && record ? 8 : 4)) {
    case 0:
    case 1:
    case 2: {
      const at = one([null, below(40) * day]);
      const values = {
        kind: one(['food', 'stool', 'Mood']),
        at: at === null ? null : new Date(at),
        meals: [{ id: meal, name: `m${meal}` }],
      };
      // Value and tags are not passed, so an existing entry must keep its own.
      database.create('Entry', { id, ...values }, 'all');
      model.meals[meal] = `m${meal}`;
      const plain = entry ?? { id, value: null, tags: [] };
      // Changes a known entry in place, which keeps its position, as an upsert does in the
      // database. New entries go to the end.
      const next = Object.assign(plain, { kind: values.kind, at, meals: [meal] });
      if (!entry) {
        model.entries.push(next);
      }
      break;
    }
    case 3:
      database.delete(database.objects('Meal').filtered('id == $0', meal));
      Reflect.deleteProperty(model.meals, meal);
      // Deleting a meal also removes it from the lists that link to it, while the entries stay.
      model.entries.forEach((other) => (other.meals = other.meals.filter((linked) => linked !== meal)));
      break;
    case 4:
      if (record && entry) {
        record.value = entry.value = one([null, below(9)]);
      }
      break;
    case 5:
      record?.tags.push(`t${meal}`);
      entry?.tags.push(`t${meal}`);
      break;
    case 6: {
      const place = below(2);
      // Place may lie past the end: splicing at 1 in an empty list inserts at 0, and both sides
      // must agree on that.
      record?.tags.splice(place, 1, 'x', 'y');
      entry?.tags.splice(place, 1, 'x', 'y');
      break;
    }
    default:
      if (record) {
        database.delete(record);
        model.entries = model.entries.filter((other) => other !== entry);
      }
  }
}

test.each([1, 2, 3])('after any random changes, the database equals a simple model of it (seed %d)', async (seed) => {
  await files.clearAll();
  const random = dice(seed);
  const { below, one } = random;
  const open = () => openObjectDatabase({ path: `${documents}/data`, encryptionKey: key(1), schema: journalSchema });
  let database = await open();
  let model: Model = { entries: [], meals: {} };
  for (let round = 0; round < 250; round++) {
    // A deep copy is needed because change() edits the model's entries in place.
    const before = structuredClone(model);
    const fails = below(5) === 0;
    try {
      database.write(() => {
        // Runs one to six changes, since a draw of 0 still passes the check once.
        for (let count = below(6); count >= 0; count--) {
          change(database, model, random);
        }
        kindsByWeek(database); // must not be cached, because this write may be undone
        if (fails) {
          throw new Error('planned');
        }
      });
    } catch (error) {
      // Swallows the planned error alone; a failed change still fails the test.
      if (!fails) {
        throw error;
      }
      model = before;
    }
    const [from, kind, value] = [below(40) * day, one(['food', 'stool', 'none']), below(9)];
    const found = database
      .objects<Entry>('Entry')
      .filtered('at >= $0 AND at < $1 AND (kind == $2 OR value >= $3)', new Date(from), new Date(from + 7 * day), kind, value)
      .sorted('kind', true);
    const expected = model.entries
      .filter(({ at }) => at !== null && at >= from && at < from + 7 * day)
      .filter((entry) => entry.kind === kind || (entry.value !== null && entry.value >= value))
      .sort((a, b) => (a.kind === b.kind ? 0 : a.kind < b.kind ? 1 : -1));
    // The round on both sides makes a mismatch show when it happened. Equal kinds stay in creation
    // order, although the sort is descending.
    expect([round, found.map(({ id }) => id)]).toEqual([round, expected.map(({ id }) => id)]);
    const weekly = weeks.map(({ from: start, to }) =>
      model.entries
        .filter(({ at }) => at !== null && at >= start.getTime() && at <= to.getTime())
        .map(({ id, kind: own }) => `${id} ${own}`)
        .join(),
    );
    expect([round, kindsByWeek(database)]).toEqual([round, weekly]);
    if (below(20) === 0) {
      await database.close();
      database = await open();
    }
    expect([round, seen(database)]).toEqual([round, model]);
  }
  // Guards against a run that passes because hardly any entries were left to compare.
  expect(model.entries.length).toBeGreaterThan(10);
});
