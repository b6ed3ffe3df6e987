import { combineReducers } from 'redux';

import { auth, fetchAccessTokenSuccess, getUserMetadata, getUserMetadataSuccess } from '../Account';
import { appHasComeForeground } from '../Effects';
import { startStore } from '../Effects/testing';
import { diet, dietChanged, filtersHeard } from './dietSlice';
import { dietEpics } from './dietEpics';

const [milk, nuts, fish] = [3, 6, 8];
const filtersWith = (...ids: number[]) => ({ Allergies: ids.map((id) => ({ id, name: '', is_active: true, is_locked: false })) });

const answering = (data: object | undefined) => async () => {
  if (!data) {
    throw new Error('Network Error');
  }
  return { status: 200, data };
};

/** The app knows of milk alone, and the server says this by now. */
async function comeBack(account: object | undefined, filters: object | undefined) {
  const server = { getUserMetadata: answering(account), getRecipeFilters: answering(filters) };
  const store = startStore(combineReducers({ auth, diet }), dietEpics, server);
  store.dispatch(fetchAccessTokenSuccess({ token: 'a token' }));
  store.dispatch(getUserMetadataSuccess({ allergies: ['milk'] }));
  store.dispatch(filtersHeard(filtersWith(milk)));
  const version = () => store.getState().diet.version;
  const before = version();
  store.seen.length = 0;
  store.dispatch(appHasComeForeground());
  await new Promise(setImmediate);
  return { ...store, version, areListsOld: version() > before };
}

test.each([
  ['has added an allergy', { allergies: ['milk', 'nuts'] }, [dietChanged.type, getUserMetadata.type]],
  ['has begun a flare-up', { allergies: ['milk'], groups: ['flare_up'] }, [dietChanged.type, getUserMetadata.type]],
  ['has changed nothing', { allergies: ['milk'], nickname: 'Mia' }, []],
  ['may have done so, but the server is away', undefined, []],
])('who comes back to the app after another device %s', async (_, account, actions) => {
  const { seen } = await comeBack(account, undefined);
  expect(seen.slice(1).map(({ type }) => type)).toEqual(actions);
});

test.each([
  ['have an allergy more', { allergies: ['milk'] }, filtersWith(milk, fish), true],
  ['have an allergy more, and the account gives no answer', undefined, filtersWith(milk, fish), true],
  ['are the same', { allergies: ['milk'] }, filtersWith(milk), false],
  ['give no answer', { allergies: ['milk'] }, undefined, false],
])('who comes back to the app when the recipe filters %s', async (_, account, filters, areListsOld) => {
  expect(await comeBack(account, filters)).toMatchObject({ areListsOld });
});

test('after a change of the account, the next one in the filters is seen as well', async () => {
  const { dispatch, version } = await comeBack({ allergies: ['milk', 'nuts'] }, filtersWith(milk, nuts));
  const before = version();
  dispatch(filtersHeard(filtersWith(milk, nuts, fish)));
  expect(version()).toBeGreaterThan(before);
});
