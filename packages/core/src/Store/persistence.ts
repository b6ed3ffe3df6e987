import { olderEncryptedStore, plainStore } from '@kelvo/platform/keyValueStore';
import { type Reducer } from 'redux';
import { type PersistConfig, persistReducer, type Storage } from 'redux-persist';

import { type AppAction } from '../Effects';
import { decodeSlice, encodeSlice } from './sliceEncoding';

/** Old installations kept the slices in the plain store: the first read takes them over. */
const sliceStorage: Storage = {
  async getItem(key: string): Promise<string | null> {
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
  },
  setItem: (key: string, value: string) => olderEncryptedStore.set(key, value),
  removeItem: (key: string) => olderEncryptedStore.remove(key),
};

/** Only the named fields outlive the run; without names the whole slice does. */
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
      timeout: 0, // a slow disk must not mean an empty slice, which would then be stored
      whitelist: fields && [...fields],
      // The library reads back whatever an old version stored.
      migrate: async (stored?: object) =>
        stored && fields ? Object.fromEntries(Object.entries(stored).filter(([name]) => [...fields, '_persist'].includes(name))) : stored,
      serialize: encodeSlice,
      // The library's types know it only as a switch.
      deserialize: decodeSlice,
    } as unknown as PersistConfig<State>,
    reducer,
  ) as unknown as Reducer<State, AppAction>;
