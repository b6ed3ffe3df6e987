import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers, createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { notifications } from '../../Dashboard';
import {
  setCommonNotification,
  updateCompletedAchievementsActionCreator,
  updateLastFavouriteMealItemNotificationTimestamp,
  updateLastTrackingNotificationTimestamp,
} from '../../Dashboard/notificationsSlice';
import { navigate, navigationRef } from '../../Routes';
import { InGerman } from '../../UI/testing/InGerman';
import { AchievementNotifications } from './AchievementNotifications';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const shown = () => screen.queryByTestId('in_app_alert')?.textContent;

function open() {
  const store = createStore(combineReducers({ notifications }));
  render(
    <Provider store={store}>
      <AchievementNotifications />
    </Provider>,
    { wrapper: InGerman },
  );
  const dispatch = async (action: { type: string }) => {
    await pass(1); // two actions in the same millisecond would get the same timestamp
    act(() => void store.dispatch(action));
  };
  return { dispatch, waiting: () => store.getState().notifications.pendingAchievementNotifications };
}

test('alerts show one after the other, each for four seconds', async () => {
  const { dispatch } = open();
  await dispatch(updateLastTrackingNotificationTimestamp());
  await dispatch(updateLastFavouriteMealItemNotificationTimestamp('update'));
  await dispatch(setCommonNotification('warn', 'Hinweis', 'Speicher fast voll'));
  expect(shown()).toContain('Ein neuer Eintrag wurde hinzugefügt');
  await pass(3900);
  expect(shown()).toContain('Ein neuer Eintrag wurde hinzugefügt');
  await pass(500);
  expect(shown()).toContain('Die Mahlzeit wurde aktualisiert');
  await pass(4500);
  expect(shown()).toContain('Speicher fast voll');
  await pass(4500);
  expect(shown()).toBeUndefined();
});

test('each achievement is announced once, also when the user taps an alert away', async () => {
  const { dispatch, waiting } = open();
  await dispatch(updateCompletedAchievementsActionCreator(['bronzeStreak3', 'bronzeFavMeals2']));
  await dispatch(updateCompletedAchievementsActionCreator(['bronzeStreak3', 'silverStreak7']));
  expect(shown()).toContain('Du hast eine 3-Tages-Serie erreicht!');
  const alert = screen.getByTestId('in_app_alert');
  fireEvent.mouseDown(alert);
  fireEvent.mouseUp(alert);
  expect(shown()).toContain('Du hast 2 Mahlzeiten zu deinen Favoriten hinzugefügt!');
  await pass(4500);
  expect(shown()).toContain('Du hast eine 7-Tages-Serie erreicht!');
  await pass(4500);
  expect([shown(), waiting()]).toEqual([undefined, []]);
});

test('holds congratulations back while the user records an entry, but confirms their actions there at once', async () => {
  const Stack = createStackNavigator();
  const Page = () => null;
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Dashboard" component={Page} />
        <Stack.Screen name="TrackingModal" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const { dispatch, waiting } = open();
  await dispatch(updateCompletedAchievementsActionCreator(['bronzeStreak3']));
  expect(shown()).toContain('3-Tages-Serie');
  act(() => navigate('TrackingModal'));
  expect(shown()).toBeUndefined();
  await dispatch(updateLastFavouriteMealItemNotificationTimestamp('update'));
  expect(shown()).toContain('Die Mahlzeit wurde aktualisiert');
  await pass(9000);
  expect([shown(), waiting()]).toEqual([undefined, ['bronzeStreak3']]);
  act(() => navigationRef.goBack());
  expect(shown()).toContain('3-Tages-Serie');
});
