// Runs in the browser: the same journal in our database and in Dexie.
import Dexie, { type Table } from 'dexie';
import { type ObjectSchema, openObjectDatabase } from '../../packages/platform/src/objectDatabase';

const schema: ObjectSchema[] = [
  {
    name: 'TrackingData',
    primaryKey: 'realmIdString',
    properties: {
      realmIdString: 'text',
      trackingType: 'text',
      text: 'text?',
      value: 'double?',
      mealItems: 'list<MealItem>',
      tags: 'text?',
      timestamptracking: 'date?',
      timestampLastModified: 'date?',
      timestampentry: 'date?',
      needsSync: 'boolean?',
      deleted: 'boolean',
    },
  },
  {
    name: 'MealItem',
    primaryKey: 'realmIdString',
    properties: {
      realmIdString: 'text',
      name: 'text?',
      isFavourite: 'boolean',
      needsSync: 'boolean',
      foodItemSchemas: 'list<FoodItemSchema>',
    },
  },
  {
    name: 'FoodItemSchema',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text?', synonyms: 'text?', image: 'text?', description: 'text', substitutes: 'list<integer>' },
  },
];

const day = 24 * 3600 * 1000;
const entries = 50_000;
const foods = 6000;
const days = 1500;
const begin = Date.UTC(2022, 0, 1);
const types = ['stool', 'pain', 'bloating', 'mood', 'stress', 'food'];

const idOf = (number: number) => `${number.toString(16).padStart(8, '0')}-2f4e-11ee-be56-0242ac120002`;

function foodOf(id: number) {
  const text = `Food number ${id}`;
  return {
    id,
    name: text,
    synonyms: `${text} a, ${text} b`,
    image: `https://example.org/${id}.jpg`,
    description: text.repeat(5),
    substitutes: [1, 2, 3],
  };
}

function entryOf(number: number) {
  const at = new Date(begin + (number * days * day) / entries);
  const trackingType = types[number % types.length];
  const food = (step: number) => ({ id: (number * step) % foods });
  const meal = {
    realmIdString: idOf(number + 9_000_000),
    name: 'Lunch',
    isFavourite: false,
    needsSync: false,
    foodItemSchemas: [food(7), food(11), food(13)],
  };
  return {
    realmIdString: idOf(number),
    trackingType,
    text: number % 10 ? null : 'A short note about this day',
    value: number % 101,
    mealItems: trackingType === 'food' ? [meal] : [],
    tags: number % 4 ? null : 'blood|urgent',
    timestamptracking: at,
    timestampLastModified: at,
    timestampentry: at,
    needsSync: false,
    deleted: number % 50 === 0,
  };
}

type Entry = ReturnType<typeof entryOf>;
type Figures = Record<string, number>;

async function timed(work: () => unknown): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** The median of what `time` tells. */
async function typical(count: number, time: (turn: number) => Promise<number>): Promise<number> {
  const times: number[] = [];
  for (let turn = 0; turn < count; turn++) {
    times.push(await time(turn));
  }
  return times.sort((a, b) => a - b)[count >> 1] ?? 0;
}

/** Reads what a screen would. */
const read = (found: Iterable<{ trackingType?: string; value: number | null }>) =>
  Array.from(found, ({ trackingType, value }) => [trackingType, value]).length;

const dayAt = (turn: number): [Date, Date] => {
  const from = begin + ((turn * 37) % days) * day;
  return [new Date(from), new Date(from + day)];
};

const open = () => openObjectDatabase({ path: '/documents/bench', encryptionKey: new Uint8Array(64).fill(7), schema, schemaVersion: 1 });

const ours = {
  async fill() {
    const database = await open();
    for (const [count, type, make] of [
      [foods, 'FoodItemSchema', foodOf],
      [entries, 'TrackingData', entryOf],
    ] as const) {
      for (let from = 0; from < count; from += 750) {
        database.write(() => {
          for (let number = from; number < Math.min(count, from + 750); number++) {
            database.create(type, make(number), 'all');
          }
        });
        await database.flush();
      }
    }
    await database.close();
  },
  async measure(): Promise<Figures> {
    const figures: Figures = {};
    const start = performance.now();
    const database = await open();
    figures['open, everything in memory'] = performance.now() - start;
    const journal = database.objects<Entry>('TrackingData');
    const oneDay = (turn: number) =>
      read(journal.filtered('timestamptracking >= $0 AND timestamptracking < $1 AND deleted == false', ...dayAt(turn)));
    figures['first journal day'] = await timed(() => oneDay(0));
    figures['journal day'] = await typical(300, (turn) => timed(() => oneDay(turn)));
    let next = entries;
    const save = () => database.write(() => database.create('TrackingData', entryOf(next++), 'all'));
    figures['save, script thread'] = await typical(100, async () => {
      await database.flush();
      return timed(async () => {
        save();
        // What hands it to the disk runs here.
        await Promise.resolve();
      });
    });
    figures['save until it is on the disk'] = await typical(100, () =>
      timed(async () => {
        save();
        await database.flush();
      }),
    );
    figures['journal day after a save'] = await typical(50, (turn) => {
      save();
      return timed(() => oneDay(turn));
    });
    figures['search 6,000 foods'] = await typical(50, (turn) =>
      timed(() => database.objects('FoodItemSchema').filtered('name CONTAINS[c] $0', `R ${turn}`).length),
    );
    figures['1,000 foods by "id == …"'] = await typical(20, (turn) =>
      timed(() => {
        const ids = Array.from({ length: 1000 }, (_, index) => `id == ${index * 5 + turn}`);
        return database.objects('FoodItemSchema').filtered(ids.join(' OR ')).length;
      }),
    );
    const sorted = journal.filtered('deleted == false').sorted('timestamptracking', true);
    figures['whole sorted journal after a save'] = await typical(10, () => {
      save();
      return timed(() => sorted.length);
    });
    await database.close();
    return figures;
  },
};

class Journal extends Dexie {
  declare entries: Table<Entry, string>;
  declare foods: Table<ReturnType<typeof foodOf>, number>;
  constructor() {
    super('bench-dexie');
    this.version(1).stores({ entries: 'realmIdString, timestamptracking', foods: 'id' });
  }
}

const dexie = {
  async fill() {
    const journal = new Journal();
    await journal.foods.bulkPut(Array.from({ length: foods }, (_, id) => foodOf(id)));
    for (let from = 0; from < entries; from += 750) {
      await journal.entries.bulkPut(Array.from({ length: Math.min(750, entries - from) }, (_, index) => entryOf(from + index)));
    }
    journal.close();
  },
  async measure(): Promise<Figures> {
    const figures: Figures = {};
    const journal = new Journal();
    figures['open, everything in memory'] = await timed(async () => {
      await journal.open();
      await Promise.all([journal.entries.toArray(), journal.foods.toArray()]);
    });
    const oneDay = async (turn: number) =>
      read(
        (
          await journal.entries
            .where('timestamptracking')
            .between(...dayAt(turn))
            .toArray()
        ).filter(({ deleted }) => !deleted),
      );
    figures['first journal day'] = await timed(() => oneDay(0));
    figures['journal day'] = await typical(300, (turn) => timed(() => oneDay(turn)));
    figures['save until it is on the disk'] = await typical(100, (turn) => timed(() => journal.entries.put(entryOf(entries + turn))));
    figures['search 6,000 foods'] = await typical(50, (turn) =>
      timed(() => journal.foods.filter(({ name }) => name.toLowerCase().includes(`r ${turn}`)).count()),
    );
    figures['1,000 foods by "id == …"'] = await typical(20, (turn) =>
      timed(() => journal.foods.bulkGet(Array.from({ length: 1000 }, (_, index) => index * 5 + turn))),
    );
    journal.close();
    return figures;
  },
};

Object.assign(globalThis, { bench: { ours, dexie } });
