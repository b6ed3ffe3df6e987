import { NavigationContainer } from '@react-navigation/native';
import { combineReducers, createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { notifications } from '../../Dashboard';
import {
  setCommonNotification,
  shiftAchievementsNotificationActionCreator,
  updateCompletedAchievementsActionCreator,
  updateLastFavouriteMealItemNotificationTimestamp,
  updateLastTrackingNotificationTimestamp,
} from '../../Dashboard/notificationsSlice';
import { type AppAction } from '../../Effects';
import { navigate, navigationRef } from '../../Routes';
import { InGerman } from '../../UI/testing/InGerman';
import { stackOf } from '../../UI/testing/stackOf';
import { AchievementNotifications } from './AchievementNotifications';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const shown = () => screen.queryByTestId('in_app_alert')?.textContent;

const Tabs = stackOf({ Dashboard: undefined, TrackingModal: undefined });
const Root = stackOf({ SignIn: undefined, App: Tabs });

/** Starts the app with the achievements that were not announced before it was closed, and signs the user in. */
function open({ pending = [] as readonly string[], isSignedIn = true } = {}) {
  const initial = notifications(undefined, { type: '' } as AppAction);
  const state = { notifications: { ...initial, pendingAchievementNotifications: pending } };
  const store = createStore(combineReducers({ notifications }), state);
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Root />
      </NavigationContainer>
      <AchievementNotifications />
    </Provider>,
    { wrapper: InGerman },
  );
  if (isSignedIn) {
    act(() => navigate('App'));
  }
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
  const { dispatch, waiting } = open();
  await dispatch(updateCompletedAchievementsActionCreator(['bronzeStreak3']));
  expect(shown()).toContain('3-Tages-Serie');
  act(() => navigate('App', { screen: 'TrackingModal' }));
  expect(shown()).toBeUndefined();
  await dispatch(updateLastFavouriteMealItemNotificationTimestamp('update'));
  expect(shown()).toContain('Die Mahlzeit wurde aktualisiert');
  await pass(9000);
  expect([shown(), waiting()]).toEqual([undefined, ['bronzeStreak3']]);
  act(() => navigationRef.goBack());
  expect(shown()).toContain('3-Tages-Serie');
});

test('does not announce an achievement to another user who signs in', async () => {
  const { dispatch } = open({ pending: ['bronzeStreak3'], isSignedIn: false });
  await dispatch(shiftAchievementsNotificationActionCreator()); // as when the first user's state is put away
  act(() => navigate('App'));
  expect(shown()).toBeUndefined();
  await dispatch(updateCompletedAchievementsActionCreator(['bronzeFavMeals2']));
  expect(shown()).toContain('2 Mahlzeiten');
});

test('announces achievements from just before the app was closed, but only after the sign-in', async () => {
  const { waiting } = open({ pending: ['bronzeStreak3', 'bronzeFavMeals2'], isSignedIn: false });
  await pass(9000);
  expect(shown()).toBeUndefined();
  act(() => navigate('App'));
  expect(shown()).toContain('3-Tages-Serie');
  await pass(4500);
  expect(shown()).toContain('2 Mahlzeiten');
  await pass(4500);
  expect([shown(), waiting()]).toEqual([undefined, []]);
});
