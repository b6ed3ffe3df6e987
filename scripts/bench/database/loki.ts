import Loki from 'lokijs';
import IncrementalIndexedDBAdapter from 'lokijs/src/incremental-indexeddb-adapter.js';

import { type Engine, shown } from './engine';

const database = new Loki('bench-loki', { adapter: new IncrementalIndexedDBAdapter() });

const call = (method: 'loadDatabase' | 'saveDatabase' | 'close', ...settings: object[]) =>
  new Promise<void>((resolve, reject) => {
    database[method](...settings, (error?: unknown) => (error ? reject(error) : resolve()));
  });

const collection = (name: string, key: string, index: string) =>
  database.getCollection(name) ?? database.addCollection(name, { unique: [key], indices: [index], disableMeta: true });
const entries = () => collection('entries', 'realmIdString', 'at');
const foods = () => collection('foods', 'id', 'search');

/** Works in memory, as the app's database does. Its indexes need dates as numbers, and lower-case names to ignore case. */
export const loki: Engine = {
  async open() {
    await call('loadDatabase', {});
    entries();
    foods();
  },
  save(newEntries, newFoods = []) {
    entries().insert(newEntries.map((entry) => ({ ...entry, at: entry.timestamptracking.getTime() })));
    foods().insert(newFoods.map((food) => ({ ...food, search: food.name.toLowerCase() })));
    return call('saveDatabase');
  },
  day: (from, to) =>
    shown(
      entries()
        .chain()
        .find({ at: { $between: [from.getTime(), to.getTime() - 1] } })
        .find({ deleted: false })
        .data(),
    ),
  newestFirst: () => entries().chain().simplesort('at', true).find({ deleted: false }).data(),
  foodsThatBeginWith: (text) => foods().find({ search: { $between: [text.toLowerCase(), `${text.toLowerCase()}\uFFFF`] } }).length,
  foodsWith: (text) => foods().find({ search: { $contains: text.toLowerCase() } }).length,
  foodsById: (ids) => ids.map((id) => foods().by('id', id)).length,
  close: () => call('close'),
};
