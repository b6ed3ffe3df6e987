import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';

import { accountInfoReducer, useToggleFavouriteFoodItem } from '..';
import { api } from '../../Api';

test('merges the favourite foods of two devices, even when several foods are toggled at once', async () => {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
  const account = { favouriteFoodItems: [] as number[] };
  api.defaults.adapter = async (config) => {
    Object.assign(account, JSON.parse(String(config.data ?? '{}')));
    return { status: 200, data: { ...account }, config } as never;
  };
  const store = createStore(combineReducers({ accountInfo: accountInfoReducer }));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <QueryClientProvider client={new QueryClient({ defaultOptions: { mutations: { gcTime: 0 } } })}>{children}</QueryClientProvider>
    </Provider>
  );
  const toggle = renderHook(useToggleFavouriteFoodItem, { wrapper }).result.current;
  await act(() => toggle(1));

  account.favouriteFoodItems = [1, 2]; // on another device
  await act(() => Promise.all([toggle(3), toggle(1), toggle(4)]));
  expect(account.favouriteFoodItems).toEqual([2, 3, 4]);
  expect(store.getState().accountInfo.favouriteFoodItems).toEqual([3, 4]);
});
