import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';

import { TwoFactorAuthContext } from '../../Account';
import { api } from '../../Api';
import { InGerman } from '../../UI/testing/InGerman';
import { AppRatingModal } from './AppRatingModal';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef();
const Editor = () => null;
const nothing = () => undefined;
const account = { userMetaData: { username: 'u 1' }, updateUserMetaData: nothing, deleteSubtype: nothing, resetUserMetaData: nothing };

/** Renders the Home tab for a user who is due for a rating. Returns the POST requests that the server receives. */
function openHome() {
  const posts: unknown[] = [];
  api.defaults.adapter = async (config) => {
    if (config.method === 'post') {
      posts.push([config.url, JSON.parse(`${config.data}`)]);
    }
    const isDue = config.url === '/feedback/feedback-tracker/u%201/';
    return { status: 200, data: { show_rating_modal: isDue }, config, headers: {}, statusText: '' };
  };
  render(
    <QueryClientProvider client={new QueryClient()}>
      <TwoFactorAuthContext.Provider value={account}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="Home" component={AppRatingModal} />
            <Stack.Screen name="Editor" component={Editor} />
          </Stack.Navigator>
        </NavigationContainer>
      </TwoFactorAuthContext.Provider>
    </QueryClientProvider>,
    { wrapper: InGerman },
  );
  return posts;
}
async function beAsked() {
  const posts = openHome();
  await screen.findByTestId('app_rating_modal');
  return posts;
}
const press = (id: string) => fireEvent.click(screen.getByTestId(id));
const star = (count: number) => fireEvent.click(screen.getByRole('button', { name: `${count}/5` }));
const isGone = () => waitFor(() => expect(screen.queryByTestId('app_rating_modal')).toBeNull());

test('sends the best rating without a message, after the modal has closed', async () => {
  const posts = await beAsked();
  star(5);
  expect(screen.getByTestId('app_rating_send').textContent).toBe('Bewertung abgeben');
  press('app_rating_send');
  await isGone();
  await waitFor(() => expect(posts).toHaveLength(2));
  expect(posts).toEqual([
    ['/feedback/feedback/', { rating: 5 }],
    ['/feedback/feedback-tracker/', { submission: true }],
  ]);
});

test('sends only the refusal when the user cancels while writing a message', async () => {
  const posts = await beAsked();
  star(2);
  press('app_rating_send');
  fireEvent.change(screen.getByTestId('app_rating_message'), { target: { value: 'Ach, egal' } });
  press('app_rating_not_now');
  await isGone();
  await waitFor(() => expect(posts).toEqual([['/feedback/feedback-tracker/', { submission: false }]]));
});

test('opens only after the user has come back from another screen', async () => {
  jest.useFakeTimers();
  const pass = () => act(() => jest.advanceTimersByTimeAsync(5000));
  openHome();
  await act(() => jest.advanceTimersByTimeAsync(500));
  act(() => navigation.dispatch(CommonActions.navigate('Editor')));
  await pass();
  expect(screen.queryByTestId('app_rating_modal')).toBeNull();
  act(() => navigation.goBack());
  await pass();
  expect(screen.queryByTestId('app_rating_modal')).not.toBeNull();
  jest.useRealTimers();
});
