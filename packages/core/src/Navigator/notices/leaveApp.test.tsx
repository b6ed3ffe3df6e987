/*
 * Tests the question that appears before a link leaves the app, from the Redux action to the call
 * of `window.open`. Most tests go through `follow`, which shows the question, presses one button
 * and reports whether it is still open, while `opened` records the addresses. The test about
 * leaving the page needs a real navigator instead, since the snackbar listens to the navigation
 * state.
 */
import { ENGLISH_FAQ_URL, GERMAN_FAQ_URL } from '@kelvo/app-config/constants';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { crashReports } from '@kelvo/platform/crashReports';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers, createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';

import { ExitHealthAppSnackbar } from './ExitHealthAppSnackbar';
import { notifications, showLeftHealthAppSnack } from '../../Dashboard';
import { navigate, navigationRef } from '../../Routes';
import { InGerman } from '../../UI/testing/InGerman';

const opened = jest.fn();

beforeEach(() => {
  opened.mockReset();
  // Passes on the address alone, so that expectations needn't list the other arguments of
  // `window.open`. Returning null stands for no window.
  jest.spyOn(window, 'open').mockImplementation((url) => {
    opened(url);
    return null;
  });
});

/** Follows a link out of the app and presses the button `answer` in the question. Returns whether the question is still open. */
async function follow(url: string, answer: string, wrapper: typeof InGerman = InGerman) {
  const store = createStore(combineReducers({ notifications }));
  render(
    <Provider store={store}>
      <ExitHealthAppSnackbar />
    </Provider>,
    { wrapper },
  );
  // Two links in a row: the expected addresses show that the later one replaces the earlier one.
  act(() => {
    store.dispatch(showLeftHealthAppSnack('https://earlier.example/'));
    store.dispatch(showLeftHealthAppSnack(url));
  });
  // The asynchronous `act` also lets promises settle that the click has started, before the state
  // is read.
  await act(async () => {
    fireEvent.click(screen.getByText(answer));
  });
  return store.getState().notifications.leftHealthAppNotificationOpen;
}

// Each row holds the button, the addresses opened and whether the question stays. The information
// button opens a help page but leaves the question unanswered, so it stays open.
test.each([
  ['Weiter', ['https://example.org/a'], false],
  ['Zurück', [], false],
  ['Informationen', [expect.stringContaining('/help/de-de/')], true],
])('"%s" opens %j', async (answer, urls, staysOpen) => {
  expect(await follow('https://example.org/a', answer)).toBe(staysOpen);
  // `flat` turns the list of argument lists into a list of addresses, so no call at all gives [].
  expect(opened.mock.calls.flat()).toEqual(urls);
});

test('opens the English help pages from the English app', async () => {
  // The address given is German and the expected one English, with the path /health-id kept.
  await follow(`${GERMAN_FAQ_URL}/health-id`, 'CONTINUE', ({ children }) => <IntlProvider locale="en">{children}</IntlProvider>);
  expect(opened.mock.calls).toEqual([[`${ENGLISH_FAQ_URL}/health-id`]]);
});

test('closes the question when the user leaves the page with the link', async () => {
  const store = createStore(combineReducers({ notifications }));
  const Stack = createStackNavigator();
  const Page = () => null;
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef as never}>
        <Stack.Navigator>
          <Stack.Screen name="First" component={Page} />
          <Stack.Screen name="Second" component={Page} />
        </Stack.Navigator>
      </NavigationContainer>
      <ExitHealthAppSnackbar />
    </Provider>,
    { wrapper: InGerman },
  );
  const isOpen = () => store.getState().notifications.leftHealthAppNotificationOpen;
  act(() => void store.dispatch(showLeftHealthAppSnack('https://example.org/a')));
  // New params change the navigation state but not the key of the route, so the listener runs and
  // must leave the question open.
  act(() => navigationRef.setParams({ of: 'the same page' }));
  expect(isOpen()).toBe(true);
  act(() => navigate('Second'));
  expect(isOpen()).toBe(false);
});

test('refuses an address that could run a script, and reports only its scheme', async () => {
  SentryUtil.init();
  expect(await follow('javascript:steal("secret")', 'Weiter')).toBe(false);
  expect(opened).not.toHaveBeenCalled();
  // Takes the latest report only, since the list may hold earlier ones.
  const [report] = crashReports.list().slice(-1);
  expect(report?.facts).toEqual({ scheme: 'javascript' });
  expect(`${report?.error.message}${report?.error.stack}`).not.toContain('secret');
});
