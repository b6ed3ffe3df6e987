import { olderEncryptedStore, plainStore } from '@kelvo/platform/keyValueStore';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { persistStore } from 'redux-persist';

import { type AppAction } from '../Effects';
import { persisted } from './persistence';

interface Reading {
  finishedOn: Date | null;
  openSections: Set<number>;
  page: number;
}
const initial: Reading = { finishedOn: null, openSections: new Set(), page: 0 };
const reading = (state: Reading = initial, action: AppAction): Reading => ({ ...state, ...(action as Partial<Reading>) });

/** Simulates a start of the app. Resolves when the persisted state is restored. */
async function start() {
  const store = createStore(combineReducers({ reading: persisted('reading', reading, ['finishedOn', 'openSections']) }));
  const persistor = await new Promise<ReturnType<typeof persistStore>>((resolve) => {
    const own = persistStore(store as never, null, () => resolve(own));
  });
  await persistor.flush(); // redux-persist writes the restored state again
  return { store, persistor, reading: () => store.getState().reading };
}

test('persists only the named fields, and restores dates and sets with their types', async () => {
  const finishedOn = new Date('2026-03-10T09:00:00Z');
  const first = await start();
  first.store.dispatch({ type: 'read', finishedOn, openSections: new Set([3, 1]), page: 7 } as AppAction);
  await first.persistor.flush();

  const second = await start();
  expect(second.reading()).toMatchObject({ finishedOn, openSections: new Set([3, 1]), page: 0 });
});

test('moves the slice of an old installation out of the plain store, and drops fields that are no longer named', async () => {
  await olderEncryptedStore.remove('reading');
  const old = JSON.stringify({ finishedOn: 'null', page: '7', _persist: '{"version":-1,"rehydrated":true}', openSections: '{"$set":[5]}' });
  await plainStore.set('reading', old);
  expect((await start()).reading()).toMatchObject({ openSections: new Set([5]), page: 0 });
  expect(await plainStore.get('reading')).toBeNull();
  expect((await start()).reading().openSections).toEqual(new Set([5]));
});

test('keeps the stored slice when the browser refuses to read it once', async () => {
  const first = await start();
  first.store.dispatch({ type: 'read', openSections: new Set([8]) } as AppAction);
  await first.persistor.flush();

  jest.spyOn(olderEncryptedStore, 'get').mockRejectedValueOnce(new DOMException('The operation is insecure.', 'SecurityError'));
  expect((await start()).reading().openSections).toEqual(new Set([8]));
  expect((await start()).reading().openSections).toEqual(new Set([8]));
});
