/*
 * Runs the account's epics and reducers with the local database against a fake server object. A
 * test signs in, dispatches changes or alters the server, moves the fake clock with `pass`, and
 * then compares the state, the server's record `kept` and the list of `uploads`. Delayed work
 * happens only while the clock is moved, so an expectation placed before `pass` sees just the
 * synchronous effects of an action.
 */
import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import * as device from '@kelvo/platform/device';
import { combineReducers } from '@reduxjs/toolkit';
import { AxiosError, type AxiosResponse } from 'axios';

import { type ServerMetadata } from '../Api';
import { appHasComeForeground, saveTrackingDataSuccessActionCreator } from '../Effects';
import { startStore } from '../Effects/testing';
import {
  accountEpics,
  accountInfoReducer,
  accountInfoUpdate,
  accountInfoUpdateSuccess,
  accountRestoration,
  auth,
  getProgramType,
  getUserMetadata,
  getUserMetadataSuccess,
} from '.';
import { fetchAccessTokenSuccess } from './authSlice';

// These stay real because the database needs them.
beforeAll(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] }));
afterAll(() => jest.useRealTimers());
// The account reducer takes its initial state from the database, so the database must be open and
// empty before a test starts its store.
beforeEach(async () => {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
});

/**
 * This error carries a response, so its status ends up in `auth.statusCode`. The network errors
 * below have no response and give 0.
 */
const refusal = (status: number) => new AxiosError('', undefined, undefined, undefined, { status } as AxiosResponse);

/** As in the app, the persisted slice carries `_persist`, which redux-persist hides from the slice's own reducer. */
const outlivingReducer: typeof accountInfoReducer = (state, action) => {
  // The default `_persist` serves the first call, when there is no state yet. Later the state's
  // own value replaces it.
  const { _persist, ...own } = { _persist: { version: -1 }, ...state };
  // An undefined state is passed on as it is. An empty object would keep the inner reducer from
  // loading its initial state.
  return Object.assign({ _persist }, accountInfoReducer(state && (own as typeof state), action));
};

/** Starts the store with a fake server that keeps the account. Uploads pass through JSON, as in a real request. */
function startAccount(metadata: ServerMetadata = {}) {
  // The time zone equals the device's by default, so tests about other fields see no extra upload.
  const kept: ServerMetadata = {
    username: 'u-1',
    email: 'ada@example.org',
    diseases: ['IBD:CD'],
    timezone: device.timeZone(),
    ...metadata,
  };
  // Tests set `failure` and replace methods on this object after the store has started, so the
  // epics must look them up at the time of the call.
  const server = {
    kept,
    uploads: [] as object[],
    failure: undefined as AxiosError | undefined,
    getUserMetadata: jest.fn(async () => ({ status: 200, data: { ...kept } })),
    patchMetadata: async (fields: object) => {
      if (server.failure) {
        throw server.failure;
      }
      // A failing upload throws before this line. `uploads` therefore lists only what the server
      // has stored, not each attempt.
      server.uploads.push(fields);
      Object.assign(kept, JSON.parse(JSON.stringify(fields)));
      return { status: 200, data: { ...kept } };
    },
    patchDeviceCountry: jest.fn(),
    getCustomFoodItems: async () => ({ status: 200, data: [] }),
  };
  const app = startStore(combineReducers({ auth, accountInfo: outlivingReducer, accountRestoration }), accountEpics, server);
  // The async variant also lets promise callbacks run between timers, which the chained requests
  // and uploads need.
  const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
  return {
    ...app,
    server,
    pass,
    account: () => app.getState().accountInfo,
    signIn: async () => {
      app.dispatch(fetchAccessTokenSuccess({ token: 'token' }));
      app.dispatch(getUserMetadata());
      // Covers the one-second delay before the account request, and leaves time for uploads that
      // follow the answer.
      await pass(2000);
    },
  };
}

test('uploads only what the user has changed, once, and never the e-mail address or diseases that the app doesn’t know', async () => {
  const { dispatch, server, pass, account, signIn } = startAccount({ diseases: ['IBD:CD', 'new'] });
  await signIn();
  // The unknown disease "new" appears as "IBS" in the state. `changesOf` compares the formatted
  // lists, so this replacement doesn't count as a change and `diseases` stays out of the upload
  // below.
  expect(account()).toMatchObject({ email: 'ada@example.org', programType: 'IBD', diseases: ['IBD:CD', 'IBS'] });
  dispatch(accountInfoUpdate({ allergies: ['Nüsse'], email: 'other@example.org' }));
  await pass(10_000);
  // `AccountInfoService.update` puts the stored address in place of the one passed in, so the
  // e-mail address never becomes a changed field.
  expect(server.uploads).toEqual([{ allergies: ['Nüsse'] }]);
  expect(account()).toMatchObject({ allergies: ['Nüsse'], email: 'ada@example.org' });
});

test('uploads a missing time zone only once, even if the server does not keep it', async () => {
  const { server, pass, signIn } = startAccount({ timezone: null });
  const patch = server.patchMetadata;
  server.patchMetadata = async (fields) => {
    const { status, data } = await patch(fields);
    // Only the answer hides the time zone. If the app took this null as a reason to upload again,
    // the minute below would show repeated uploads.
    return { status, data: { ...data, timezone: null } };
  };
  await signIn();
  await pass(60_000);
  expect(server.uploads).toEqual([{ timezone: device.timeZone() }]);
});

test('uploads the time zone when it has changed since the app was last open, and again when it changes back', async () => {
  const { dispatch, server, pass, signIn } = startAccount({ timezone: 'Europe/Berlin' });
  const zone = jest.spyOn(device, 'timeZone').mockReturnValue('Europe/Berlin');
  const openIn = async (place: string) => {
    zone.mockReturnValue(place);
    dispatch(appHasComeForeground());
    await pass(60_000);
  };
  await signIn();
  await openIn('Europe/Berlin');
  expect(server.uploads).toEqual([]);
  await openIn('America/New_York');
  await openIn('America/New_York');
  await openIn('Europe/Berlin');
  // The second opening in New York adds nothing. Berlin is uploaded although it was the zone at
  // sign-in, because the comparison must be with the last uploaded zone.
  expect(server.uploads).toEqual([{ timezone: 'America/New_York' }, { timezone: 'Europe/Berlin' }]);
  zone.mockRestore();
});

test('keeps offline changes when the server sends its older record, and then uploads them', async () => {
  const { dispatch, getState, server, account, signIn, pass } = startAccount({ allergies: [], country: 'DE' });
  await signIn();
  server.failure = new AxiosError('Network Error');
  dispatch(accountInfoUpdate({ allergies: ['Nüsse'], country: 'AT' }));
  await pass(100);
  // Proves that the upload was tried and failed, so the changes are still waiting when the next
  // sign-in starts.
  expect(getState().auth.statusCode).toBe(0);
  server.failure = undefined;
  // The server still answers with `[]` and "DE". `unsentChanges` puts the local values back over
  // them in the state, and `synchronize` leaves these fields out when it writes to the database.
  await signIn();
  expect(account()).toMatchObject({ allergies: ['Nüsse'], country: 'AT' });
  expect(server.uploads).toEqual([{ allergies: ['Nüsse'], country: 'AT' }]);
});

test('uploads changes whose upload has failed when the user returns to the app, once', async () => {
  const { dispatch, server, signIn, pass } = startAccount({ allergies: [] });
  await signIn();
  server.failure = new AxiosError('Network Error');
  dispatch(accountInfoUpdate({ allergies: ['Nüsse'] }));
  await pass(100);
  server.failure = undefined;
  // The first return sends the waiting change. The second shows that nothing is left to send after
  // the success.
  for (let time = 0; time < 2; time += 1) {
    dispatch(appHasComeForeground());
    await pass(60_000);
  }
  expect(server.uploads).toEqual([{ allergies: ['Nüsse'] }]);
});

/**
 * Takes the complete new list, not a single food to add or remove.
 */
const choose = (...favouriteFoodItems: number[]) => accountInfoUpdate({ favouriteFoodItems });

test('merges favourite foods that were changed offline with the changes of another device', async () => {
  const { dispatch, server, account, signIn, pass } = startAccount({ favouriteFoodItems: [1, 2, 3] });
  await signIn();
  server.failure = new AxiosError('Network Error');
  // Two failed changes in a row: the second must extend the remembered starting point, not replace
  // it with [2, 3].
  for (const favourites of [
    [2, 3],
    [2, 3, 4],
  ]) {
    dispatch(choose(...favourites));
    await pass(100);
  }
  server.kept.favouriteFoodItems = [1, 2, 5]; // the other device has removed one and added one
  server.failure = undefined;
  await signIn();
  // After both changes `favouriteFoodsBefore` is [2, 3, 1]. Merged with the server's [1, 2, 5],
  // food 1 goes because it was removed here, 2 stays, 5 stays because it is new from the other
  // device, 3 isn't added back because that device removed it, and 4 is appended.
  expect(server.kept.favouriteFoodItems).toEqual([2, 5, 4]);
  expect(account().favouriteFoodItems).toEqual([2, 5, 4]);
  expect(server.uploads).toHaveLength(1);
});

test('uploads favourite foods one after the other, and keeps those that are chosen during an upload', async () => {
  const { dispatch, server, account, signIn, pass } = startAccount({ favouriteFoodItems: [] });
  await signIn();
  const patch = server.patchMetadata;
  server.patchMetadata = async (fields) => {
    // The first upload takes longest.
    await new Promise((resolve) => setTimeout(resolve, server.uploads.length === 0 ? 1000 : 10));
    return patch(fields);
  };
  dispatch(choose(1));
  await pass(500);
  dispatch(choose(1, 2));
  await pass(100);
  dispatch(choose(2));
  await pass(5000);
  expect([server.kept.favouriteFoodItems, account().favouriteFoodItems]).toEqual([[2], [2]]);
  // [1, 2] is never sent: it is chosen and replaced while the first upload is still running. When
  // that upload ends, `fieldsToSend` finds that [1] differs from the present [2] and keeps the
  // field for another upload.
  expect(server.uploads).toEqual([{ favouriteFoodItems: [1] }, { favouriteFoodItems: [2] }]);
});

test('removes a favourite food that was stored by an upload whose answer got lost', async () => {
  const { dispatch, server, signIn, pass } = startAccount({ favouriteFoodItems: [1] });
  await signIn();
  const patch = server.patchMetadata;
  server.patchMetadata = async (fields) => {
    // Puts the normal method back first, so only this one answer gets lost. The server has stored
    // the list by the time the error is thrown.
    server.patchMetadata = patch;
    await patch(fields);
    throw new AxiosError('Network Error');
  };
  dispatch(choose(1, 2));
  await pass(100);
  expect(server.kept.favouriteFoodItems).toEqual([1, 2]);
  dispatch(choose(1));
  await pass(100);
  // Toggling food 2 twice leaves it in `favouriteFoodsBefore`, which is now [1, 2]. Without that,
  // the 2 on the server would look like another device's addition and would be kept.
  expect(server.kept.favouriteFoodItems).toEqual([1]);
});

test('stores the status when the server locks the app, and when the lock ends', async () => {
  const { dispatch, getState, server, signIn, pass } = startAccount();
  await signIn();
  server.failure = refusal(451);
  dispatch(accountInfoUpdate({ allergies: ['Nüsse'] }));
  await pass(100);
  expect(getState().auth.statusCode).toBe(451);
  server.failure = undefined;
  dispatch(accountInfoUpdate({ allergies: [] }));
  await pass(100);
  // A successful upload replaces the stored 451, which ends the lock in the state.
  expect(getState().auth.statusCode).toBe(200);
});

test('uses only the answer to the newer of two overlapping account requests', async () => {
  const { dispatch, server, seen, pass } = startAccount();
  const answer = (username: string, after: number) => async () => {
    await new Promise((resolve) => setTimeout(resolve, after));
    return { status: 200, data: { username } };
  };
  // The first request starts at 1000 ms and would answer at 4000 ms. The second starts at 1500 ms
  // and answers at 1510 ms. `switchMap` drops the first when the second starts, so "late" never
  // reaches the store.
  server.getUserMetadata.mockImplementationOnce(answer('late', 3000)).mockImplementationOnce(answer('newer', 10));
  dispatch(getUserMetadata());
  await pass(500);
  dispatch(getUserMetadata());
  await pass(10_000);
  expect(seen.filter(getUserMetadataSuccess.match)).toMatchObject([{ authMetadata: { username: 'newer' } }]);
});

test('puts new foods at the front of the recently used ones; known foods keep their place; none of them is uploaded', async () => {
  const { dispatch, account, pass, seen, server, signIn } = startAccount();
  await signIn();
  const food = (id: number | string) => ({ getId: () => id });
  const save = (...ids: (number | string)[]) => {
    // Each save also contains the custom food "own", so the later saves include a food that is
    // already known.
    const mealItems = [{ foodItemSchemas: ids.map(food), customFoodItems: [food('own')] }];
    dispatch(saveTrackingDataSuccessActionCreator([{ ...new TrackingData('food'), mealItems } as never]));
  };
  save(3097, 12);
  // The ids become text and are reversed, so the food that was listed last comes first.
  expect(account().foodItemRecentlyUsedIds).toEqual(['own', '12', '3097']);
  save(12, 7);
  expect(account().foodItemRecentlyUsedIds).toEqual(['7', 'own', '12', '3097']);
  await pass(100);
  // Brings no new food, yet must still report success, hence three successes below. The epic then
  // passes on the state's own account, including `_persist`, which must not count as a change to
  // upload.
  save(7);
  await pass(100);
  expect(seen.filter(accountInfoUpdateSuccess.match)).toHaveLength(3);
  expect(server.uploads).toEqual([]);
});

// Diseases decide before the stored program, which counts only when the list of diseases is empty.
test.each([
  [['HB:G'], 'IBD', 'HB'],
  [['IBD:CD', 'IBS'], undefined, 'IBD'],
  [[], 'IBD', 'IBD'],
] as const)('with the diseases %j and the stored program %s the user follows %s', (diseases, programType, program) => {
  expect(getProgramType({ accountInfo: { ...startAccount().account(), diseases: [...diseases], programType } })).toBe(program);
});

test('uploads the country when it has changed, and retries after a failure', async () => {
  const { dispatch, server, pass } = startAccount();
  const come = async () => {
    dispatch(appHasComeForeground());
    await pass(10);
  };
  await come();
  // Without a token the country isn't sent.
  expect(server.patchDeviceCountry).not.toHaveBeenCalled();
  dispatch(fetchAccessTokenSuccess({ token: 'token' }));
  server.patchDeviceCountry.mockRejectedValueOnce(new AxiosError('Network Error')).mockResolvedValue({ status: 200 });
  for (let time = 0; time < 4; time += 1) {
    await come();
  }
  // The rejected call is repeated once. After the success, further returns with the same country
  // send nothing.
  expect(server.patchDeviceCountry.mock.calls).toEqual([[device.country()], [device.country()]]);
});
