import { type ObjectDatabase, openObjectDatabase } from '../../../packages/platform/src/objectDatabase';
import { type Entry, schema } from './content';
import { type Engine, shown } from './engine';

let database: ObjectDatabase;

export const ours: Engine = {
  async open() {
    database = await openObjectDatabase({ path: '/documents/bench', encryptionKey: new Uint8Array(64).fill(7), schema, schemaVersion: 1 });
  },
  save(entries, foods = []) {
    database.write(() => {
      foods.forEach((food) => database.create('FoodItemSchema', food, 'all'));
      entries.forEach((entry) => database.create('TrackingData', entry, 'all'));
    });
    return database.flush();
  },
  day: (from, to) =>
    shown(
      database.objects<Entry>('TrackingData').filtered('timestamptracking >= $0 AND timestamptracking < $1 AND deleted == false', from, to),
    ),
  newestFirst: () => database.objects('TrackingData').filtered('deleted == false').sorted('timestamptracking', true).slice(),
  foodsThatBeginWith: (text) => database.objects('FoodItemSchema').filtered('name BEGINSWITH[c] $0', text).length,
  foodsWith: (text) => database.objects('FoodItemSchema').filtered('name CONTAINS[c] $0', text).length,
  foodsById: (ids) => database.objects('FoodItemSchema').filtered('id IN $0', ids).length,
  close: () => database.close(),
};
