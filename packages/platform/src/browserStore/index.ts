import { type IDBPObjectStore } from 'idb';

import { joinBytes } from '../cryptography';
import { finishBeforeRestart } from '../restart';
import { atOnce } from './completed';
import { connectionTo } from './connection';
import { partsOf, undefinedIfLost } from './parts';

export { requestPersistentStorageIfInstalled } from './requestPersistentStorage';
export { localStorageItem, sessionStorageItem } from './storageItems';

const table = 'entries';

export interface BrowserStore<Value> {
  get: (key: string) => Promise<Value | undefined>;
  /** All entries. The value is `undefined` when the browser has lost it for good. */
  entries: () => Promise<[key: string, value: Value | undefined][]>;
  keys: () => Promise<string[]>;
  /** Like `remove` and `clear`, resolves once the change is on disk. */
  set: (key: string, value: Value) => Promise<void>;
  /** Stores the value unless the key already has one. Resolves with the stored value, so that simultaneous callers get the same. */
  setOnce: (key: string, value: Value) => Promise<Value>;
  remove: (key: string) => Promise<void>;
  clear: () => Promise<void>;
}

/** Long byte arrays are stored in parts: the first under the key itself, the others under `[key, place]`. */
const furtherParts = (key: string) => IDBKeyRange.bound([key], [key, []]);

/**
 * A named key-value store in IndexedDB. Once the connection is open, `set`, `remove` and `clear` hand their change to the browser before
 * they return, so that a closing page loses nothing.
 */
export function browserStore<Value>(name: string): BrowserStore<Value> {
  const { view, change } = connectionTo<unknown, string[]>(name, [table], (created) => {
    created.createObjectStore(table);
  });

  type Entries = IDBPObjectStore<unknown, string[], typeof table, 'readwrite'>;
  const write = (make: (entries: Entries, ask: (request: Promise<unknown>) => void) => void) =>
    finishBeforeRestart(change((step) => atOnce(step, (ask) => make(step.objectStore(table), ask))));

  const get = (key: string) =>
    view<Value | undefined>(async (seen) => {
      const entries = seen.objectStore(table);
      const [first, others] = await Promise.all([entries.get(key), entries.getAll(furtherParts(key))]);
      if (first === null) {
        // WebKit can't read a stored key while the keychain refuses it, for instance on a locked phone. The key must not count as missing.
        throw new Error(`The browser refuses to read ${key}`);
      }
      return others.length ? (joinBytes(first, ...others) as Value) : first;
    });
  const keys = () =>
    view(async (seen) => (await seen.objectStore(table).getAllKeys()).filter((key): key is string => typeof key === 'string'));

  return {
    get,
    keys,
    async entries() {
      const read = async (key: string): Promise<[string, Value | undefined]> => [key, await get(key).catch(undefinedIfLost)];
      return Promise.all((await keys()).map(read));
    },
    set: (key, value) =>
      write((entries, ask) => {
        ask(entries.delete(furtherParts(key)));
        for (const { place, bytes } of value instanceof Uint8Array ? partsOf(value) : [{ place: 0, bytes: value }]) {
          ask(entries.put(bytes, place ? [key, place] : key));
        }
      }),
    setOnce: (key, value) =>
      change(async (step) => {
        const entries = step.objectStore(table);
        const existing: Value | undefined = await entries.get(key);
        if (existing === undefined) {
          await entries.put(value, key);
        }
        return existing ?? value;
      }),
    remove: (key) =>
      write((entries, ask) => {
        ask(entries.delete(key));
        ask(entries.delete(furtherParts(key)));
      }),
    clear: () => write((entries, ask) => ask(entries.clear())),
  };
}
