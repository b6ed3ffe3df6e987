import { openLocalDatabase } from '@kelvo/database';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers } from '@reduxjs/toolkit';
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { startStore } from '../../Effects/testing';
import { InGerman } from '../../UI/testing/InGerman';

test('shows no food until the user’s filters are known, nor after a change of the diet; retries when online again, or on a tap', async () => {
  await openLocalDatabase();
  const [{ FoodListGuard }, { articlesReducer }, { articlesEpics }, { diet, dietChanged }] = await Promise.all([
    import('./components/FoodListGuard'),
    import('../articlesSlice'),
    import('../articlesEpics'),
    import('../../Diet'),
  ]);
  let answer: { resolve: (data: object) => void; reject: (error: Error) => void } | undefined;
  const getFoodListFiltersCall = () =>
    new Promise<object>((resolve, reject) => {
      answer = { resolve, reject };
    });
  const settle = (change: () => void) => act(async () => change());
  const isAsked = async () => {
    await waitFor(() => expect(answer).toBeDefined());
    const { resolve, reject } = answer as NonNullable<typeof answer>;
    answer = undefined;
    return { resolve, reject };
  };
  const store = startStore(combineReducers({ articles: articlesReducer, diet }), articlesEpics, { getFoodListFiltersCall });
  const Page = () => (
    <FoodListGuard articleId={31}>
      <Text>Walnussöl</Text>
    </FoodListGuard>
  );
  const Stack = createStackNavigator();
  render(
    <Provider store={store}>
      <InGerman>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Page" component={Page} />
          </Stack.Navigator>
        </NavigationContainer>
      </InGerman>
    </Provider>,
  );
  const isShown = () => screen.queryByText('Walnussöl') !== null;
  const shows = () => screen.findByText('Walnussöl');
  expect(isShown()).toBe(false);
  const first = await isAsked();
  await settle(() => first.reject(new Error('Network Error')));
  await screen.findByTestId('offlineWarningRetryButton');
  expect(isShown()).toBe(false);
  await settle(() => [false, true].forEach((isOnline) => onlineManager.setOnline(isOnline)));
  const second = await isAsked();
  await settle(() => second.reject(new Error('Network Error')));
  fireEvent.click(await screen.findByTestId('offlineWarningRetryButton'));
  expect(isShown()).toBe(false);
  const third = await isAsked();
  await settle(() => third.resolve({ data: { hiddenTags: [] } }));
  await shows();

  await settle(() => void store.dispatch(dietChanged()));
  expect(isShown()).toBe(false);
  const fourth = await isAsked();
  await settle(() => fourth.resolve({ data: { hiddenTags: [6] } }));
  await shows();
});
