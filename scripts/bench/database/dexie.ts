import Dexie, { type Table } from 'dexie';

import { type Entry, type Food } from './content';
import { type Engine, shown } from './engine';

class Journal extends Dexie {
  declare entries: Table<Entry, string>;
  declare foods: Table<Food, number>;
  constructor() {
    super('bench-dexie', { chromeTransactionDurability: 'strict' }); // as the app's database does
    this.version(1).stores({ entries: 'realmIdString, timestamptracking', foods: 'id, name' });
  }
}

const journal = new Journal();

/** Reads from the disk each time, so `open` loads nothing into memory. */
export const dexie: Engine = {
  async open() {
    await journal.open();
  },
  async save(entries, foods = []) {
    await journal.transaction('rw', journal.entries, journal.foods, async () => {
      await Promise.all([journal.entries.bulkPut(entries), journal.foods.bulkPut(foods)]);
    });
  },
  async day(from, to) {
    const found = await journal.entries.where('timestamptracking').between(from, to).toArray();
    return shown(found.filter(({ deleted }) => !deleted));
  },
  async newestFirst() {
    const found = await journal.entries.orderBy('timestamptracking').reverse().toArray();
    return found.filter(({ deleted }) => !deleted);
  },
  foodsThatBeginWith: (text) => journal.foods.where('name').startsWithIgnoreCase(text).count(),
  foodsWith: (text) => journal.foods.filter(({ name }) => name.toLowerCase().includes(text.toLowerCase())).count(),
  foodsById: async (ids) => (await journal.foods.bulkGet(ids)).length,
  async close() {
    journal.close();
  },
};
