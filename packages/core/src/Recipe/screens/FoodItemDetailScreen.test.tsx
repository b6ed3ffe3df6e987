/*
 * Renders the page of a food inside a real store, query client and navigator, and reads which
 * substitutes it offers. Only the network is replaced. The disease in the store decides whether
 * the reflux filter applies, so the same two teas give different results.
 */
import { createFoodItemsAllSchemas, FoodItemSchema, openLocalDatabase } from '@kelvo/database';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen, waitFor } from '@testing-library/react';
import { type InternalAxiosRequestConfig } from 'axios';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';

import { accountInfoReducer, setAccountInfo } from '../../Account';
import { api } from '../../Api';
import { diet } from '../../Diet';
import { InGerman } from '../../UI/testing/InGerman';
import { FoodItemDetailScreen } from './FoodItemDetailScreen';

const food = { tags: [], description: '', allergens: [], crossReactions: [] };
/**
 * Must be an instance of the class, since the page calls its methods, such as `getLocalName`. The
 * substitutes are only ids, which the page looks up in the local database.
 */
const water = Object.assign(new FoodItemSchema({ ...food, id: 1, substitutes: [2604, 2608] }), { name: 'Wasser' });
const Stack = createStackNavigator();

// Peppermint tea, 2604, is one of the foods that `suitsReflux` rejects by id, although it has no
// tags here. Rooibos tea, 2608, passes.
test.each([
  ['IBS', ['Pfefferminztee', 'Rooibostee']],
  ['HB:R', ['Rooibostee']],
])('the page of a food offers a user with the disease %s the substitutes %j', async (disease, offered) => {
  await openLocalDatabase();
  createFoodItemsAllSchemas([
    { ...food, id: 2604, name: 'Pfefferminztee', substitutes: [] },
    { ...food, id: 2608, name: 'Rooibostee', substitutes: [] },
  ] as never);
  const answered = jest.fn();
  // Answers each request with an empty object, so no user setting from the server restricts the
  // teas.
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    answered();
    return { data: {}, status: 200, statusText: '', headers: {}, config };
  };
  const store = createStore(combineReducers({ accountInfo: accountInfoReducer, diet }));
  store.dispatch(setAccountInfo({ ...store.getState().accountInfo, diseases: [disease] }));
  // A new client for each case, so that no answer is cached from the one before.
  const client = new QueryClient();
  render(
    <Provider store={store}>
      <QueryClientProvider client={client}>
        <InGerman>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="FoodItemDetail" component={FoodItemDetailScreen} initialParams={{ foodItem: water }} />
            </Stack.Navigator>
          </NavigationContainer>
        </InGerman>
      </QueryClientProvider>
    </Provider>,
  );
  // Until the answer is there, the page offers no substitutes. Checking earlier would find an
  // empty list, whatever the filter does.
  await waitFor(() => expect([answered.mock.calls.length, client.isFetching()]).toEqual([1, 0]));
  expect(screen.queryAllByText(/tee$/).map((name) => name.textContent)).toEqual(offered);
});
