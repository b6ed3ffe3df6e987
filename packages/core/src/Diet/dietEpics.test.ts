import { combineReducers } from 'redux';

import { auth, fetchAccessTokenSuccess, getUserMetadata, getUserMetadataSuccess } from '../Account';
import { appHasComeForeground } from '../Effects';
import { startStore } from '../Effects/testing';
import { diet, dietChanged } from './dietSlice';
import { dietEpics } from './dietEpics';

test.each([
  ['has added an allergy', { allergies: ['milk', 'nuts'] }, [dietChanged.type, getUserMetadata.type]],
  ['has begun a flare-up', { allergies: ['milk'], groups: ['flare_up'] }, [dietChanged.type, getUserMetadata.type]],
  ['has changed nothing', { allergies: ['milk'], nickname: 'Mia' }, []],
  ['may have done so, but the server is away', undefined, []],
])('who comes back to the app after another device %s', async (_, data, actions) => {
  const getServerMetadata = async () => {
    if (!data) {
      throw new Error('Network Error');
    }
    return { status: 200, data };
  };
  const store = startStore(combineReducers({ auth, diet }), dietEpics, { getUserMetadata: getServerMetadata });
  store.dispatch(fetchAccessTokenSuccess({ token: 'a token' }));
  store.dispatch(getUserMetadataSuccess({ allergies: ['milk'] }));
  store.seen.length = 0;
  store.dispatch(appHasComeForeground());
  await new Promise(setImmediate);
  expect(store.seen.slice(1).map(({ type }) => type)).toEqual(actions);
});
