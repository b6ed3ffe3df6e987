/*
 * Tests how useRecipePages reacts when the diet changes, with a real store, query client and stack
 * navigator around a small list. openDishes renders that list, waits for its first page and
 * returns the mocked request together with the means to navigate and to change the diet. The first
 * test keeps the list in view while a request fails, and the second covers it with another screen.
 */
import { openLocalDatabase } from '@kelvo/database';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { startStore } from '../../../Effects/testing';

const Nothing = () => null;

/** Renders a list of dishes and a screen that can be opened on top of it. */
async function openDishes() {
  await openLocalDatabase();
  // Imported dynamically because static imports would be evaluated before the database is open.
  const [{ diet, dietChanged }, { useRecipePages }] = await Promise.all([import('../../../Diet'), import('./useRecipePages')]);
  const store = startStore(combineReducers({ diet }), []);
  const getPage = jest.fn(async () => ({ data: { results: ['Walnussbrot'], next: null as string | null } }));
  function Dishes() {
    const { items, retry } = useRecipePages<string>({ queryKey: ['dishes', 1, undefined, ''], enabled: true, getPage });
    // Shows one of three texts: the retry button after a failure, the joined dishes, or "Lädt"
    // while there are no items.
    return retry ? <Text onPress={retry}>Noch einmal</Text> : <Text>{items?.join() ?? 'Lädt'}</Text>;
  }
  const Stack = createStackNavigator();
  const navigation = createNavigationContainerRef<{ Dishes: undefined; Questionnaire: undefined }>();
  // With the default retries and their growing delays, the error would appear too late for
  // findByText.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  render(
    <Provider store={store}>
      <QueryClientProvider client={client}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            <Stack.Screen name="Dishes" component={Dishes} />
            <Stack.Screen name="Questionnaire" component={Nothing} />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
  await screen.findByText('Walnussbrot');
  return { getPage, navigation, change: () => act(() => void store.dispatch(dietChanged())) };
}

test('removes a list when the diet changes, even if the server cannot be reached, and loads it again on retry', async () => {
  const { getPage, change } = await openDishes();
  // Only the next request fails, which is the one that the change of diet triggers.
  getPage.mockRejectedValueOnce(new Error('Network Error'));
  change();
  // Checked without waiting: the old dishes must be gone before the server has answered, as the
  // new diet version gives the list another key.
  expect(screen.queryByText('Walnussbrot')).toBeNull();
  const retry = await screen.findByText('Noch einmal');
  getPage.mockResolvedValue({ data: { results: ['Reisbrei'], next: null } });
  fireEvent.click(retry);
  await screen.findByText('Reisbrei');
});

test('does not reload a hidden list when the diet changes, and reloads it once when the user returns', async () => {
  const { getPage, navigation, change } = await openDishes();
  act(() => navigation.navigate('Questionnaire'));
  // Forgets the first load, so that the counts below cover only what follows the change of diet.
  getPage.mockClear();
  change();
  change();
  // Lets pending promises settle, otherwise a request that starts slightly later would go
  // unnoticed.
  await act(async () => undefined);
  expect(getPage).not.toHaveBeenCalled();
  expect(screen.queryByText('Walnussbrot')).toBeNull();
  act(() => navigation.goBack());
  // Two changes lead to one request, because only the latest diet version is in the key when the
  // list is visible again.
  await waitFor(() => expect(getPage).toHaveBeenCalledTimes(1));
});
