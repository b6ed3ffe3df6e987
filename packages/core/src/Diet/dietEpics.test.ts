/*
 * Tests the epic together with the real `auth` and `diet` reducers and a fake server. Each test
 * first gives the store a known diet and then brings the app to the foreground, which triggers the
 * two requests. The results are read from the recorded actions and from the diet version.
 */
import { combineReducers } from '@reduxjs/toolkit';

import { auth, fetchAccessTokenSuccess, getUserMetadata, getUserMetadataSuccess } from '../Account';
import { appHasComeForeground } from '../Effects';
import { startStore } from '../Effects/testing';
import { diet, dietChanged, recipeFiltersReceived } from './dietSlice';
import { dietEpics } from './dietEpics';

const [milk, nuts, fish] = [3, 6, 8];
const filtersWith = (...ids: number[]) => ({ Allergies: ids.map((id) => ({ id, name: '', is_active: true, is_locked: false })) });

/**
 * Without data, the request rejects, as it would without a connection.
 */
const answering = (data: object | undefined) => async () => {
  if (!data) {
    throw new Error('Network Error');
  }
  return { status: 200, data };
};

/**
 * Brings the app to the foreground. The app only knows the allergy to milk, while the server now returns `account` and `filters`. If one of
 * these is `undefined`, its request fails.
 */
async function comeBack(account: object | undefined, filters: object | undefined) {
  const server = { getUserMetadata: answering(account), getRecipeFilters: answering(filters) };
  const store = startStore(combineReducers({ auth, diet }), dietEpics, server);
  // The epic ignores the return to the app unless the user is signed in.
  store.dispatch(fetchAccessTokenSuccess({ token: 'a token' }));
  store.dispatch(getUserMetadataSuccess({ allergies: ['milk'] }));
  // The first account data and the first filters only set the state to compare with and don't
  // raise the version.
  store.dispatch(recipeFiltersReceived(filtersWith(milk)));
  const version = () => store.getState().diet.version;
  const before = version();
  // Forgets the actions of the preparation, so that the first one recorded is
  // `appHasComeForeground`. The test below skips it with `slice(1)`.
  store.seen.length = 0;
  store.dispatch(appHasComeForeground());
  // The fake requests settle in microtasks, which have all run before `setImmediate` fires. The
  // first event passes the throttle at once, so there is no need to wait for it.
  await new Promise(setImmediate);
  return { ...store, version, areListsOld: version() > before };
}

test.each([
  ['has added an allergy', { allergies: ['milk', 'nuts'] }, [dietChanged.type, getUserMetadata.type]],
  ['has begun a flare-up', { allergies: ['milk'], groups: ['flare_up'] }, [dietChanged.type, getUserMetadata.type]],
  ['has only changed the nickname', { allergies: ['milk'], nickname: 'Mia' }, []],
  ['may have changed it, but the server does not respond', undefined, []],
])('on return to the app, reloads the account only if its diet has changed: another device %s', async (_, account, actions) => {
  // The request for the filters fails here, so all recorded actions stem from the account.
  const { seen } = await comeBack(account, undefined);
  expect(seen.slice(1).map(({ type }) => type)).toEqual(actions);
});

test.each([
  ['contain a new allergy', { allergies: ['milk'] }, filtersWith(milk, fish), true],
  ['contain a new allergy, but the account could not be loaded', undefined, filtersWith(milk, fish), true],
  ['are the same', { allergies: ['milk'] }, filtersWith(milk), false],
  ['could not be loaded', { allergies: ['milk'] }, undefined, false],
])('on return to the app, marks lists as outdated only after a change: the recipe filters %s', async (_, account, filters, areListsOld) => {
  expect(await comeBack(account, filters)).toMatchObject({ areListsOld });
});

// The new account resets `ticked` to null, and the filters that follow set it to '3,6' without
// counting as a change. So '3,6,8' differs from a known state and raises the version. If the
// filters came before the account, `ticked` would still be null here and the fish would go
// unnoticed.
test('notices a change of the recipe filters also after a change of the account', async () => {
  const { dispatch, version } = await comeBack({ allergies: ['milk', 'nuts'] }, filtersWith(milk, nuts));
  const before = version();
  dispatch(recipeFiltersReceived(filtersWith(milk, nuts, fish)));
  expect(version()).toBeGreaterThan(before);
});
