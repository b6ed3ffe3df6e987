import { openLocalDatabase } from '@kelvo/database';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, waitFor } from '@testing-library/react';
import { type InternalAxiosRequestConfig } from 'axios';
import { Provider } from 'react-redux';

import { startStore } from '../Effects/testing';

const option = (id: number, is_active: boolean, is_locked = false) => ({ id, name: '', is_active, is_locked });

/** Runs the hook on a focused screen. The server responds to every request with the result of `answer`. */
async function run<Result>(useHook: (room: typeof import('.')) => Result, answer: () => object = () => ({})) {
  await openLocalDatabase();
  const [room, { api }] = await Promise.all([import('.'), import('../Api')]);
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => ({
    data: answer(),
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
  const store = startStore(combineReducers({ diet: room.diet }), []);
  const result = { current: undefined as Result };
  const Page = () => {
    result.current = useHook(room);
    return null;
  };
  const Stack = createStackNavigator();
  render(
    <Provider store={store}>
      <QueryClientProvider client={new QueryClient()}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Page" component={Page} />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
  return { result, room, version: () => store.getState().diet.version };
}

test.each([
  ['is saved', async () => 'saved'],
  ['gets no response, although the server may have received it', () => Promise.reject(new Error('Network Error'))],
])('a change marks lists as outdated when it is sent, and again when it %s', async (_, send) => {
  const { result, version } = await run(({ useDietChange }) => useDietChange());
  const versions = [version()];
  await act(async () => {
    await result
      .current?.(() => {
        versions.push(version());
        return send();
      })
      .catch(() => undefined);
  });
  versions.push(version());
  expect(versions).toEqual([...new Set(versions)].sort((a, b) => a - b));
});

test('recipe filters that another device has changed mark lists as outdated, unchanged ones do not', async () => {
  let filters: object = { Allergies: [option(6, false), option(3, true, true)], Intolerances: [option(31, false, true)] };
  const { result, room, version } = await run(
    ({ useTolerance }) => useTolerance(),
    () => structuredClone(filters),
  );
  await waitFor(() => expect(result.current?.data).toBeDefined());
  expect([...room.avoidedTags(result.current?.data ?? {})]).toEqual([3, 31]);
  const before = version();
  await act(async () => {
    await result.current?.refetch();
  });
  expect(version()).toBe(before);
  filters = { Allergies: [option(6, true)] };
  await act(async () => {
    await result.current?.refetch();
  });
  expect(version()).toBeGreaterThan(before);
});
