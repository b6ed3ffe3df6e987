import { type IDBPObjectStore } from 'idb';

import { joinBytes } from '../cryptography';
import { finishBeforeRestart } from '../restart';
import { atOnce } from './completed';
import { connectionTo } from './connection';
import { partsOf, undefinedIfLost } from './parts';

export { keepStorageOfInstalledApp } from './keepStorage';
export { outsideMark, tabMark } from './outsideMark';

const table = 'entries';

export interface BrowserStore<Value> {
  get: (key: string) => Promise<Value | undefined>;
  /** Without the values that the browser has lost, which can't be read ever again. */
  entries: () => Promise<[key: string, value: Value | undefined][]>;
  keys: () => Promise<string[]>;
  /** Like `remove` and `clear`, resolves once the change is on disk. */
  set: (key: string, value: Value) => Promise<void>;
  /** Leaves a value that is there already, and answers with the one that counts: two callers at once get the same. */
  setOnce: (key: string, value: Value) => Promise<Value>;
  remove: (key: string) => Promise<void>;
  clear: () => Promise<void>;
}

/** Long bytes lie in several places: the first under the key itself, the others under `[key, place]`. */
const furtherParts = (key: string) => IDBKeyRange.bound([key], [key, []]);

/**
 * A named table of values in the browser's own database. The other facilities keep their things in one each.
 * After the first call a change is handed to the browser before the call returns, so that a closing page loses nothing.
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
