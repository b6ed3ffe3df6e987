import { olderEncryptedStore, plainStore } from '@kelvo/platform/keyValueStore';
import { type Reducer } from '@reduxjs/toolkit';
import { type PersistConfig, persistReducer, type Storage } from 'redux-persist';

import { type AppAction } from '../Effects';
import { decodeSlice, encodeSlice } from './sliceEncoding';

const MOST_READS = 5;
const PAUSE_MS = 200;

/** Old installations stored slices in the plain store. The first read moves them to the encrypted one. */
async function readSlice(key: string): Promise<string | null> {
  const value = await olderEncryptedStore.get(key);
  if (value) {
    return value;
  }
  const older = await plainStore.get(key);
  if (older) {
    await olderEncryptedStore.set(key, older);
  }
  await plainStore.remove(key);
  return older || null;
}

const sliceStorage: Storage = {
  /** Browsers sometimes refuse a read once. After an error, redux-persist would overwrite the stored slice with an empty one. */
  async getItem(key: string): Promise<string | null> {
    for (let reads = 1; reads < MOST_READS; reads += 1) {
      try {
        return await readSlice(key);
      } catch {
        await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      }
    }
    return readSlice(key);
  },
  setItem: (key: string, value: string) => olderEncryptedStore.set(key, value),
  removeItem: (key: string) => olderEncryptedStore.remove(key),
};

/** Persists the given fields of a slice, or the whole slice when `fields` is omitted. */
export const persisted = <State extends object>(
  key: string,
  reducer: Reducer<State, AppAction>,
  fields?: readonly (keyof State & string)[],
): Reducer<State, AppAction> =>
  persistReducer<State, AppAction>(
    {
      key,
      keyPrefix: '',
      storage: sliceStorage,
      timeout: 0, // none: after a timeout, redux-persist would overwrite the stored slice with an empty one
      whitelist: fields && [...fields],
      // Drops fields that an old version of the app has stored: redux-persist would restore them, too.
      migrate: async (stored?: object) =>
        stored && fields ? Object.fromEntries(Object.entries(stored).filter(([name]) => [...fields, '_persist'].includes(name))) : stored,
      serialize: encodeSlice,
      // The types of redux-persist lack `deserialize`, and allow only a boolean for `serialize`.
      deserialize: decodeSlice,
    } as unknown as PersistConfig<State>,
    reducer,
  ) as unknown as Reducer<State, AppAction>;
