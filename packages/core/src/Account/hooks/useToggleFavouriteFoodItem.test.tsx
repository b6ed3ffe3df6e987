/*
 * Drives the hook against a real store with the account's epics, while a fake adapter plays the
 * server. A toggle changes the local list first, and the upload then merges that change into the
 * server's list.
 */
import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { combineReducers } from '@reduxjs/toolkit';
import { renderHook, waitFor } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';

import { accountEpics, accountInfoReducer, accountRestoration, auth, fetchAccessTokenSuccess, useToggleFavouriteFoodItem } from '..';
import * as server from '../../Api';
import { startStore } from '../../Effects/testing';

test('merges the favourite foods of two devices, even when several foods are toggled at once', async () => {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
  const account = { favouriteFoodItems: [] as number[] };
  // Stores the fields of the request body and answers with the whole account. A request without a
  // body changes nothing, so it works as a read.
  server.api.defaults.adapter = async (config) => {
    Object.assign(account, JSON.parse(String(config.data ?? '{}')));
    return { status: 200, data: { ...account }, config } as never;
  };
  const store = startStore(combineReducers({ auth, accountInfo: accountInfoReducer, accountRestoration }), accountEpics, server);
  // The epics upload nothing until the slice holds a token.
  store.dispatch(fetchAccessTokenSuccess({ token: 'token' }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const toggle = renderHook(useToggleFavouriteFoodItem, { wrapper }).result.current;
  toggle(1);
  await waitFor(() => expect(account.favouriteFoodItems).toEqual([1]));

  // The device still holds [1]. Toggling 3, 1 and 4 gives [1, 3], [3] and [3, 4], so the server's
  // [1, 2] loses 1 and gains 3 and 4.
  account.favouriteFoodItems = [1, 2]; // on another device
  [3, 1, 4].forEach(toggle);
  await waitFor(() => expect(account.favouriteFoodItems).toEqual([2, 3, 4]));
  await waitFor(() => expect(store.getState().accountInfo.favouriteFoodItems).toEqual([2, 3, 4]));
});
