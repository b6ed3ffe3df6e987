/*
 * Tests the health data export page from the request to the removal of the file, with a fake clock
 * and browser functions replaced by each test. A test installs its own fetch first, then calls
 * startExport, which opens the page and presses the start button. Fake time moves through pass or
 * wait, while until waits for real file work. The temporary folder and the counts of wake lock
 * calls show what the page leaves behind.
 */
import { openLocalDatabase } from '@kelvo/database';
import { files, temporary } from '@kelvo/platform/files';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { setAccessToken } from '../../Api';
import { startStore } from '../../Effects/testing';
import { InSignIn, serve } from '../../Features/TwoFactorAuthentication/signIn/testing/server';
import { turnTo } from '../../UI/testing/turnTo';
import { HealthDataExport } from './HealthDataExport';

const Stack = createStackNavigator();
/** Advances the fake timers second by second, because the next request is only scheduled after file access, which takes real time. */
const pass = async (seconds: number) => {
  for (let second = 0; second < seconds; second++) {
    await act(async () => {
      await jest.advanceTimersByTimeAsync(1000);
      await files.exists(temporary);
    });
  }
};
const press = async (testID: string) => {
  fireEvent.click(screen.getByTestId(testID));
  await pass(1);
};
/** Waits in real time, by file access, because the fake timers don't control how long it takes to decrypt a file. */
const until = async (isThere: () => unknown) => {
  // There is no limit here: a condition that never comes true keeps the loop running.
  while (!isThere()) {
    await act(() => files.exists(temporary));
  }
};

beforeEach(async () => {
  await openLocalDatabase();
  await setAccessToken('token');
  // The two exceptions stay real, so work that depends on them goes on while the fake clock stands
  // still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask'] });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks(); // the app is visible again
});

/** Opens the page and starts an export. Returns a function that leaves the page and opens it again. */
async function startExport() {
  // Only the request that starts the export is answered here. The archive itself is asked for
  // through the global fetch, which must be replaced before this function is called.
  serve({ 'data-export/request/': [202, {}] });
  const store = startStore(() => ({}), []);
  // A gcTime of 0 drops finished mutations as soon as nothing uses them, and the network mode runs
  // them whatever the online state.
  const queries = new QueryClient({ defaultOptions: { mutations: { gcTime: 0, networkMode: 'always' } } });
  // A new key makes React discard the navigation tree and mount a fresh one. The store and the
  // query client sit outside it and survive, as they do when a user leaves the page and returns.
  const visit = (number: number) => (
    <Provider store={store}>
      <InSignIn>
        <QueryClientProvider client={queries}>
          <NavigationContainer key={number}>
            <Stack.Navigator>
              <Stack.Screen name="HealthDataExport" component={HealthDataExport} />
            </Stack.Navigator>
          </NavigationContainer>
        </QueryClientProvider>
      </InSignIn>
    </Provider>
  );
  const { rerender } = render(visit(1));
  await pass(1);
  await press('health_data_export_start_button');
  return () => rerender(visit(2));
}

test('shows an error when the server fails for minutes, and then lets the user start again; the next visit does not show it', async () => {
  // The mock reads this variable on every call, so assigning it later changes the answers without
  // replacing the mock.
  let status = 500;
  const fetch = jest.fn(() => Promise.resolve({ status, headers: new Headers(), arrayBuffer: () => Promise.resolve(new ArrayBuffer(0)) }));
  Object.assign(globalThis, { fetch });
  const openAgain = await startExport();
  // One minute of server errors is still tolerated. After three more, four in all, the export has
  // failed, with 11 requests made.
  await pass(60);
  expect(screen.getByText('Dein Datenexport läuft')).toBeTruthy();
  await pass(180);
  expect(screen.getByText('Dein Datenexport ist fehlgeschlagen.')).toBeTruthy();
  expect(fetch).toHaveBeenCalledTimes(11);

  // With 204 the page goes on waiting. More than 13 calls in total means that at least three
  // requests followed the new start, so the earlier failure doesn't slow down or stop the second
  // export.
  status = 204;
  await press('health_data_export_modal_error_ok_button');
  await press('health_data_export_start_button');
  await pass(10);
  expect(screen.getByText('Dein Datenexport läuft')).toBeTruthy();
  expect(screen.queryByText('Dein Datenexport ist fehlgeschlagen.')).toBeNull();
  expect(fetch.mock.calls.length).toBeGreaterThan(13);

  fetch.mockReturnValue(new Promise(() => undefined)); // this download is still ending when the page is opened again
  await pass(10);
  openAgain();
  expect(screen.getByTestId('health_data_export_start_button')).toBeTruthy();
});

test('shows an error after the first attempt when the device is full', async () => {
  const fetch = jest.fn(async () => new Response('archive'));
  Object.assign(globalThis, { fetch });
  // Only the first write fails. A second attempt would succeed and hide the error, so the single
  // fetch call below proves that there was none.
  jest.spyOn(files, 'writeStream').mockRejectedValueOnce(new DOMException('No space left', 'QuotaExceededError'));
  await startExport();
  await pass(60);
  expect(screen.getByText('Dein Datenexport ist fehlgeschlagen.')).toBeTruthy();
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('shows an error when the archive can not be shared, and keeps it for another attempt', async () => {
  Object.assign(globalThis, { fetch: async () => new Response('archive') });
  // An ordinary error counts as a failure, unlike the AbortError in the last test, which stands
  // for a closed share sheet.
  Object.assign(navigator, { canShare: () => true, share: () => Promise.reject(new Error('no room')) });
  await startExport();
  await until(() => screen.queryByTestId('health_data_export_download_button'));
  await press('health_data_export_download_button');
  await until(() => screen.queryByText('Dein Datenexport ist fehlgeschlagen.'));
  await press('health_data_export_modal_error_ok_button');
  expect(screen.getByTestId('health_data_export_download_button')).toBeTruthy();
  // The archive must still be there after the error, or the download button would have nothing to
  // share.
  expect(await files.list(temporary)).toHaveLength(1);
});

test('keeps the screen on until the file is gone: a minute after the user has seen it, or after four when they do not return', async () => {
  const lock = { request: jest.fn(async () => ({ release: async () => released() })) };
  const released = jest.fn();
  Object.assign(navigator, { wakeLock: lock });
  // Every fetch puts its own resolver here, so the test decides when the archive of the latest
  // request arrives.
  let arrive: (archive: Response) => void = () => undefined;
  Object.assign(globalThis, {
    fetch: () =>
      new Promise((resolve) => {
        arrive = resolve;
      }),
  });
  const wait = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
  const arriveUnseen = async () => {
    // The page must be hidden before the archive arrives; otherwise the user would count as having
    // seen it, and the shorter limit would apply.
    await turnTo('hidden');
    arrive(new Response('archive'));
    await until(() => screen.queryByTestId('health_data_export_download_button'));
  };
  await startExport();
  // The pairs are locks requested and locks released. The difference is the number still held,
  // here one.
  expect([lock.request.mock.calls.length, released.mock.calls.length]).toEqual([1, 0]);
  await arriveUnseen();
  // 3.9 minutes stay just below the limit of four for an unseen file. Another 0.9 after the return
  // make 4.8 in all, so the file's presence shows that the return has started a new minute.
  await wait(3.9);
  await turnTo('visible');
  await wait(0.9);
  expect(screen.getByTestId('health_data_export_download_button')).toBeTruthy();
  expect([lock.request.mock.calls.length, released.mock.calls.length]).toEqual([2, 1]);
  // Now 1.1 minutes have passed since the return, so the download has expired and the second lock
  // is released as well.
  await wait(0.2);
  expect(screen.getAllByText('Download abgelaufen')).toHaveLength(2);
  expect(released).toHaveBeenCalledTimes(2);

  await press('health_data_export_modal_timeout_ok_button');
  await press('health_data_export_request_new_button');
  // The second round never turns the page visible: the file is there after 3.9 minutes and gone
  // after 4.1.
  await arriveUnseen();
  await wait(3.9);
  expect(await files.list(temporary)).toHaveLength(1);
  await wait(0.2);
  expect(await files.list(temporary)).toEqual([]);
});

test('lets the phone lock itself while a share sheet is open, and deletes the file a minute after it was closed, even if the app is hidden', async () => {
  const released = jest.fn();
  // Replaced once the share sheet opens. Calling it then rejects with an AbortError, which is how
  // the Web Share API reports that the user closed the sheet.
  let cancel = () => undefined as void;
  Object.assign(globalThis, { fetch: async () => new Response('archive') });
  Object.assign(navigator, {
    wakeLock: { request: async () => ({ release: async () => released() }) },
    canShare: () => true,
    share: () =>
      new Promise((_, reject) => {
        cancel = () => reject(new DOMException('', 'AbortError'));
      }),
  });
  await startExport();
  await until(() => screen.queryByTestId('health_data_export_download_button'));
  expect(released).not.toHaveBeenCalled();
  await press('health_data_export_download_button');
  // Opening the sheet gives up the lock, although the file still exists.
  expect(released).toHaveBeenCalledTimes(1);
  // Hidden before the sheet closes, so the minute is shown to count from the closing and not to
  // grow to four because nobody is looking.
  await turnTo('hidden');
  await act(async () => cancel());
  // The file is still there after 59 seconds and gone after 61.
  await pass(59);
  expect(await files.list(temporary)).toHaveLength(1);
  await pass(2);
  expect(await files.list(temporary)).toEqual([]);
});
