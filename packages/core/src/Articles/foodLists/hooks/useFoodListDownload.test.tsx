import { openLocalDatabase } from '@kelvo/database';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { diet } from '../../../Diet';
import { authenticateSuccess } from '../../../Effects';
import { startStore } from '../../../Effects/testing';
import { fetchFoodItemsInit, foodItems, foodItemsEpics } from '../../../FoodDatabase';
import { articlesEpics } from '../../articlesEpics';
import { articlesReducer } from '../../articlesSlice';
import { useFoodListDownload } from './useFoodListDownload';

test('a list without foods counts as loading until the download of the foods fails, and then the user can retry', async () => {
  await openLocalDatabase();
  let fail = (_: Error) => undefined as void;
  const getFoodItems = jest.fn(() => new Promise((_, reject) => (fail = reject)));
  const answer = (...results: object[]) => Promise.resolve({ status: 200, data: { results, next: null } });
  const store = startStore(combineReducers({ articles: articlesReducer, diet, foodItems }), [...articlesEpics, ...foodItemsEpics], {
    getFoodItems,
    getFoodItemFilters: () => answer({ id: 1, name: 'Allergien', tags: [] }),
    getArticleFoodItems: () => answer({ id: 1, label: 'good' }),
  });
  const Page = () => {
    const { fetch, isFetching } = useFoodListDownload(31);
    return <Text onPress={fetch}>{isFetching ? 'Lädt' : 'Wiederholen'}</Text>;
  };
  const Stack = createStackNavigator();
  const settle = (change: () => void) =>
    act(async () => {
      change();
      await new Promise((resolve) => setTimeout(resolve, 50));
    });
  store.dispatch(fetchFoodItemsInit());
  store.dispatch(authenticateSuccess());
  await settle(() => {
    render(
      <Provider store={store}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Page" component={Page} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    );
  });
  screen.getByText('Lädt');
  await settle(() => fail(new Error('Network Error')));
  fireEvent.click(screen.getByText('Wiederholen'));
  screen.getByText('Lädt');
  expect(getFoodItems).toHaveBeenCalledTimes(2);
});
