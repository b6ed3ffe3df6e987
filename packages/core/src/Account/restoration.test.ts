/*
 * Tests how the account epics refill the local database after a sign-in: journal entries in pages,
 * and the user's own foods in one request. Fake timers step through the waits between attempts,
 * and the recorded offsets show which page was requested when.
 */
import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { combineReducers } from '@reduxjs/toolkit';

import { startStore } from '../Effects/testing';
import { accountEpics, accountInfoReducer, accountRestoration, auth, getTrackingDataRetryActionCreator, getUserMetadataSuccess } from '.';

// These stay real because the database needs them.
beforeAll(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] }));
afterAll(() => jest.useRealTimers());
beforeEach(openLocalDatabase);

/**
 * At 750 entries a page, these 1600 need the offsets 0, 750 and 1500, and the last page holds only
 * 100.
 */
const journal = Array.from({ length: 1600 }, (_, index) => ({
  realmIdString: `entry-${index}`,
  trackingType: 'mood',
  value: 25,
  tags: null,
  timestamptracking: '2026-03-10T09:00:00.000Z',
}));

function startRestoration() {
  // The next requests for journal pages fail, as many as failures says; each failure lowers it by
  // one.
  const server = {
    failures: 0,
    getTrackingData: jest.fn(async ({ limit, offset }: { limit: number; offset: number }) => {
      if (server.failures > 0) {
        server.failures -= 1;
        throw new Error('Network Error');
      }
      // Null marks the last page: 1500 + 750 is past 1600, while 750 + 750 is not.
      const next = offset + limit < journal.length ? 'next' : null;
      return { status: 200, data: { results: journal.slice(offset, offset + limit), next } };
    }),
    getCustomFoodItems: jest.fn(async () => ({ status: 200, data: [{ realmIdString: 'own-1', name: 'Omas Suppe' }] })),
  };
  const store = startStore(combineReducers({ auth, accountInfo: accountInfoReducer, accountRestoration }), accountEpics, server);
  return { ...store, server, offsets: () => server.getTrackingData.mock.calls.map(([{ offset }]) => offset) };
}

test('downloads the whole journal page by page, and retries a failed page every four seconds', async () => {
  const { dispatch, getState, server, offsets } = startRestoration();
  dispatch(getTrackingDataRetryActionCreator());
  // Set after the dispatch, so the first page still succeeds and offset 750 fails twice, at the
  // start and after about four seconds. The third attempt, after about eight, succeeds and leads
  // on to 1500.
  server.failures = 2;
  await jest.advanceTimersByTimeAsync(4100);
  expect(offsets()).toEqual([0, 750, 750]);
  await jest.advanceTimersByTimeAsync(3800);
  expect(offsets()).toEqual([0, 750, 750]);
  await jest.advanceTimersByTimeAsync(5000);
  expect(offsets()).toEqual([0, 750, 750, 750, 1500]);
  expect(localDatabase.objects('TrackingData')).toHaveLength(1600);

  // Once the journal is complete, another retry action must not download it again, so the count
  // stays at five.
  dispatch(getTrackingDataRetryActionCreator());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(offsets()).toHaveLength(5);
  expect(getState().accountRestoration.trackingDataPage).toBeNull();
});

test('downloads the user’s own foods after the account, and retries after a failure', async () => {
  const { dispatch, server } = startRestoration();
  // Only the first answer is a 204, which has to count as a failure; the second request gets the
  // normal list.
  server.getCustomFoodItems.mockResolvedValueOnce({ status: 204, data: [] });
  dispatch(getUserMetadataSuccess({}));
  await jest.advanceTimersByTimeAsync(10_000);
  expect(server.getCustomFoodItems).toHaveBeenCalledTimes(2);
  expect(localDatabase.objectForPrimaryKey('CustomFoodItem', 'own-1')?.name).toBe('Omas Suppe');
});
