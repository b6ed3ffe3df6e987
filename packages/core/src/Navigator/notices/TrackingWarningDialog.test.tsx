/*
 * Tests how the dialog reacts to the server's answers, with the real auth reducer and the real
 * key-value store. Each call of `start` builds a new Redux store, so only what was written to
 * `plainStore` carries over from one simulated start to the next. The first test follows the lock
 * through four starts, and the second checks the order of steps when a session is refused.
 */
import { PREV_EMAIL } from '@kelvo/app-config/constants';
import { openLocalDatabase } from '@kelvo/database';
import { AlertHost } from '@kelvo/platform/alerts';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { network } from '@kelvo/platform/network';
import { beforeInterruption, restartApp } from '@kelvo/platform/restart';
import { PersistedStoreUtil } from '@kelvo/storage';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';

import { auth, postMetadataErrorActionCreator } from '../../Account';
import { postMetadataSuccess } from '../../Account/authSlice';
import { getAccessToken, setAccessToken } from '../../Api';
import { authenticateSuccess } from '../../Effects';
import { InGerman } from '../../UI/testing/InGerman';
import { TrackingWarningDialog } from './TrackingWarningDialog';

// Only `restartApp` is replaced, so that its calls can be counted. The rest of the module stays
// real, because the second test registers a callback with `beforeInterruption`.
jest.mock('@kelvo/platform/restart', () => ({
  ...jest.requireActual<object>('@kelvo/platform/restart'),
  restartApp: jest.fn(async () => undefined),
}));

beforeAll(() => openLocalDatabase());

const accountInfo = () => ({ email: 'ada@example.org', nickname: 'Ada' });

/** Simulates a start of the app, online or offline. */
async function start({ isConnected }: { isConnected: boolean }) {
  // The dialog asks for the network only if a stored lock exists and the server hasn't answered
  // yet.
  jest.spyOn(network, 'fetch').mockResolvedValue({ isConnected });
  const store = createStore(combineReducers({ auth, accountInfo }));
  const { unmount } = render(
    <Provider store={store}>
      <InGerman>
        <TrackingWarningDialog />
      </InGerman>
      <AlertHost />
    </Provider>,
  );
  const answer = async (action: { type: string }) => {
    await act(async () => store.dispatch(action));
  };
  await act(async () => {
    await plainStore.get('isAppLocked'); // when this resolves, the dialog has read the value, too
  });
  return { answer, end: unmount };
}
const lock = () => screen.queryByRole('alertdialog', { name: /Verzeihung, Kelvo ist/ });

test.each([
  ['has accepted an upload', postMetadataSuccess({})],
  ['has accepted a sign-in', authenticateSuccess()],
])('shows the lock at once, and again at each offline start until the server %s', async (_, goodAnswer) => {
  jest.mocked(restartApp).mockClear();
  const locked = await start({ isConnected: true });
  expect(lock()).toBeNull();
  // This answer stores the lock as 'true' and shows the notice although the device is online.
  await locked.answer(postMetadataErrorActionCreator(451));
  await waitFor(() => expect(lock()).not.toBeNull());
  fireEvent.click(screen.getByRole('button', { name: 'OK' }));
  expect(restartApp).toHaveBeenCalledTimes(1);
  locked.end();

  // The new Redux store holds no answer yet, so the notice can come only from the stored lock
  // together with the missing connection.
  const offline = await start({ isConnected: false });
  await waitFor(() => expect(lock()).not.toBeNull());
  fireEvent.click(screen.getByRole('button', { name: 'OK' }));
  offline.end();

  const open = await start({ isConnected: true });
  await open.answer(goodAnswer);
  // The next start reads this value, so the write must be finished before this one ends.
  await waitFor(async () => expect(await plainStore.get('isAppLocked')).toBe('false'));
  open.end();

  await start({ isConnected: false });
  expect(lock()).toBeNull();
});

test('saves unfinished input, restarts, and remembers the e-mail address for the sign-in when the server refuses the session', async () => {
  jest.mocked(restartApp).mockClear();
  await setAccessToken('token');
  const tokenWhenSaved: unknown[] = [];
  const forget = beforeInterruption(async () => {
    // Records the token at the moment when input is saved, which shows later whether saving came
    // before the sign-out.
    tokenWhenSaved.push(getAccessToken());
  });
  const { answer } = await start({ isConnected: true });
  await answer(postMetadataErrorActionCreator(401));
  await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1));
  forget();
  // One entry proves that the callback ran once, and its value that the session still existed
  // then. The token is gone only afterwards.
  expect(tokenWhenSaved).toEqual(['token']);
  expect(getAccessToken()).toBeNull();
  expect(await PersistedStoreUtil.getSecureItem(PREV_EMAIL)).toBe('ada@example.org');
});
