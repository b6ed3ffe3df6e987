import { type IDBPDatabase } from 'idb';

import { finishBeforeRestart } from '../restart';
import { completed } from './completed';
import { connectionTo } from './connection';

export { keepStorageOfInstalledApp } from './keepStorage';

const table = 'entries';

export interface BrowserStore<Value> {
  get: (key: string) => Promise<Value | undefined>;
  /** All entries, read at one moment. */
  entries: () => Promise<[key: string, value: Value][]>;
  keys: () => Promise<string[]>;
  /** Like `remove` and `clear`, resolves once the change is on disk. */
  set: (key: string, value: Value) => Promise<void>;
  /** Leaves a value that is there already, and answers with the one that counts: two callers at once get the same. */
  setOnce: (key: string, value: Value) => Promise<Value>;
  remove: (key: string) => Promise<void>;
  clear: () => Promise<void>;
}

/**
 * A named table of values in the browser's own database. The other facilities keep their things in one each.
 * After the first call a change is handed to the browser before the call returns, so that a closing page loses nothing.
 */
export function browserStore<Value>(name: string): BrowserStore<Value> {
  const connection = connectionTo<unknown>(name, (created) => {
    created.createObjectStore(table);
  });
  const { open } = connection;
  const writing = (connected: IDBPDatabase) => connected.transaction(table, 'readwrite', { durability: 'strict' });

  async function write(make: (entries: ReturnType<typeof writing>['store']) => Promise<unknown>) {
    const transaction = writing(connection.present ?? (await open()));
    await completed(transaction, () => {
      const made = make(transaction.store);
      transaction.commit();
      return made;
    });
  }

  const change = (make: Parameters<typeof write>[0]) => finishBeforeRestart(write(make));

  return {
    async get(key) {
      return (await open()).get(table, key);
    },
    async entries() {
      const { store, done } = (await open()).transaction(table);
      const [keys, values] = await Promise.all([store.getAllKeys(), store.getAll(), done]);
      return (keys as string[]).map((key, index) => [key, values[index]]);
    },
    async keys() {
      return (await (await open()).getAllKeys(table)) as string[];
    },
    set: (key, value) => change((entries) => entries.put(value, key)),
    async setOnce(key, value) {
      const transaction = writing(await open());
      return completed(transaction, async () => {
        const existing: Value | undefined = await transaction.store.get(key);
        if (existing === undefined) {
          await transaction.store.put(value, key);
        }
        return existing ?? value;
      });
    },
    remove: (key) => change((entries) => entries.delete(key)),
    clear: () => change((entries) => entries.clear()),
  };
}
