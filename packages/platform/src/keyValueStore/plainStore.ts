import { browserStore } from '../browserStore';

const store = browserStore<string>('kelvo.plain');

/** Texts that may be read by anyone who has the device: never health data, never a secret. */
export const plainStore = {
  async get(key: string): Promise<string | null> {
    return (await store.get(key)) ?? null;
  },
  set: store.set,
  remove: store.remove,
  clear: store.clear,
  keys: store.keys,
};
