/*
 * Tests how the journal is synchronized between phones, with the real epics, the local database
 * and a test server. `comeOnline` plays this phone: it starts a new store, signs in and lets the
 * synchronization finish. `changeElsewhere` plays the other phone by posting straight to the
 * server. Only the local database and the server carry data from one step to the next, and the
 * tests compare their contents at the end.
 */
import {
  createFoodItems,
  getFoodItemById,
  localDatabase,
  mapRealmFoodItemSchemaToFoodItem,
  mapRealmTrackingDataToTrackingData,
  MealItem,
  saveTrackingDataArrayToRealm,
  type TrackingData,
} from '@kelvo/database';
import { nowMs } from '@kelvo/platform/clock';
import { combineReducers } from '@reduxjs/toolkit';

import { accountByEmail } from '../../../../server/src/accounts';
import { type Account } from '../../../../server/src/accounts/accountTypes';
import { createDevice, openTestApp, type TestApp } from '../../../../server/src/testing/testApp';
import { journalOf } from '../../../../server/src/tracking/journal';
import { accountEpics, accountInfoReducer, accountRestoration, auth, getTrackingDataRetryActionCreator } from '../Account';
import { authenticateSuccess } from '../Effects';
import { startStore } from '../Effects/testing';
import { tracking, trackingEpics } from '.';
import { holdsData } from './model/entryData';
import { controlTimers, emptyDatabase, entry } from './testing/journal';

// Runs the task at once, so that no work waits for the end of an interaction that never happens in
// a test.
jest.mock('@kelvo/platform/interactions', () => ({ runAfterInteractions: (task: () => void) => task() }));

controlTimers();

let server: TestApp;
let session: Record<string, string>;
// Each test gets an empty local database and a new server with its own account. `ask` reads
// `server` and `session` when it is called, so it uses the current ones.
beforeEach(async () => {
  await emptyDatabase();
  server = await openTestApp();
  ({ session } = await server.signUp('ada@example.org', createDevice()));
});
afterEach(() => server.close());

interface Kept {
  realmIdString: string;
  text?: string;
}

/**
 * `Answer` is only a cast. The shape of the server's answer isn't checked.
 */
async function ask<Answer>(method: string, address: string, body?: object) {
  const { status, data } = await server.send(method, `/api/v4/tracking/${address}`, body, session);
  return { status, data: data as Answer };
}
const post = (body: object) => ask<Kept>('POST', 'postTrackingDataPoint/', body);
const listed = async () => (await ask<{ results: Kept[] }>('GET', 'getTrackingDataPoints/')).data.results;

/** Signs the user in on this phone, which then uploads its waiting entries and downloads the journal. */
async function comeOnline(): Promise<void> {
  // Connects the epics to the test server. `postTrackingData` is a mock function only so that its
  // pending promises can be collected below.
  const api = {
    postTrackingData: jest.fn(post),
    getTrackingData: ({ limit, offset }: { limit: number; offset: number }) =>
      ask('GET', `getTrackingDataPoints/?limit=${limit}&offset=${offset}`),
  };
  // A new store for every call resembles a restart of the app: nothing from an earlier
  // synchronization remains in memory.
  const reducer = combineReducers({ tracking, auth, accountInfo: accountInfoReducer, accountRestoration });
  const { dispatch } = startStore(reducer, [...accountEpics, ...trackingEpics], api);
  dispatch(getTrackingDataRetryActionCreator());
  dispatch(authenticateSuccess());
  // Advancing the mocked timers doesn't wait for the server's replies. Each round therefore moves
  // the clock by one second and then awaits all uploads begun so far, so that the next round can
  // continue with their results.
  for (let second = 0; second < 8; second += 1) {
    await jest.advanceTimersByTimeAsync(1000);
    await Promise.all(api.postTrackingData.mock.results.map(({ value }) => value));
  }
}

const note = (text: string) => entry('notes', { text });
/**
 * Sorted, so that the comparisons don't depend on the order in which the database or the server
 * returns entries.
 */
const textsOf = (entries: readonly { text?: string | null }[]) =>
  entries.map(({ text }) => text ?? '').sort((one, other) => one.localeCompare(other));
const shown = () => textsOf(localDatabase.objects('TrackingData').filtered('deleted == false').slice());

/** Simulates another phone with the same journal: it uploads a version of the entry that was changed `minutes` from now. */
async function changeElsewhere({ realmIdString }: TrackingData, minutes: number, changes: object): Promise<void> {
  // Starts from the server's version, so that fields missing from `changes` keep their values. The
  // entry must have been uploaded before, otherwise only the changes would be posted, without an
  // id.
  const known = (await listed()).find((one) => one.realmIdString === realmIdString);
  // A negative number of minutes makes the change older than what this phone saves now: -1 dates
  // it a minute back.
  await post({ ...known, ...changes, timestampLastModified: new Date(nowMs() + minutes * 60_000) });
}

test('deletes an entry that the other phone has deleted, and uploads an entry again that the server has lost', async () => {
  const [deleted, lost, kept] = [note('deleted'), note('lost'), note('kept')] as const;
  await saveTrackingDataArrayToRealm([deleted, lost, kept]);
  await comeOnline();
  await changeElsewhere(deleted, 1, { deleted: true });
  const account = accountByEmail(server.context, 'ada@example.org') as Account;
  // Removes the entry from the server's memory without marking it as deleted. This phone has to
  // tell the two cases apart: a marked entry disappears here too, a merely absent one is uploaded
  // again.
  journalOf(server.context, account).entries.delete(lost.realmIdString);

  await comeOnline();
  expect(shown()).toEqual(['kept', 'lost']);
  expect(textsOf(await listed())).toEqual(['kept', 'lost']);
});

test('when two phones changed the same entries offline, both end up with the later change', async () => {
  const [mine, theirs, revived] = [note('a'), note('b'), note('c')] as const;
  await saveTrackingDataArrayToRealm([mine, theirs, revived]);
  await comeOnline();
  // These local changes are dated now. The other phone's change to the first entry is a minute
  // older and loses; its change to the second is a minute newer and wins.
  await saveTrackingDataArrayToRealm([Object.assign(mine, { text: 'a, mine' }), Object.assign(theirs, { text: 'b, mine' })]);
  // The deletion follows the same rule as a change of text: the other phone's later edit brings
  // the entry back.
  await saveTrackingDataArrayToRealm([Object.assign(revived, { deleted: true })]);
  await changeElsewhere(mine, -1, { text: 'a, theirs' });
  await changeElsewhere(theirs, 1, { text: 'b, theirs' });
  await changeElsewhere(revived, 1, { text: 'c, theirs' });

  await comeOnline();
  expect(shown()).toEqual(['a, mine', 'b, theirs', 'c, theirs']);
  // Checks the server as well, since the phone could show the right texts while the server still
  // kept a losing version.
  expect(textsOf(await listed())).toEqual(shown());
});

test('a meal keeps its ingredients when it is changed on a new phone that has not downloaded the foods yet', async () => {
  const foods = [
    { id: 1, name: 'Apfel' },
    { id: 2, name: 'Brot' },
  ];
  createFoodItems(foods);
  // The ids are deliberately not in ascending order, so the expected names also show that the
  // order of the ingredients survives.
  const foodItemSchemas = [2, 1].flatMap((id) => getFoodItemById(id) ?? []).map(mapRealmFoodItemSchemaToFoodItem);
  const meals = [1, 2].map(() => entry('food', { mealItems: [Object.assign(new MealItem(), { foodItemSchemas })] }));
  await saveTrackingDataArrayToRealm(meals);
  await comeOnline();

  // Clears only this phone, while the server keeps the journal. The next synchronization brings
  // back the meals, but the foods are missing until `createFoodItems` runs again.
  await emptyDatabase();
  await comeOnline();
  // Both copies are read while the foods are still unknown. The first is saved and uploaded in
  // that condition, the second only after the foods exist, which covers both orders.
  const [first, second] = localDatabase.objects('TrackingData').map(mapRealmTrackingDataToTrackingData);
  const move = (meal: TrackingData | undefined) =>
    saveTrackingDataArrayToRealm([Object.assign(meal ?? entry('food'), { timestamptracking: new Date(0) })]);
  expect(first && holdsData(first)).toBe(true); // otherwise a change of the meal would delete it
  await move(first);
  await comeOnline();
  createFoodItems(foods);
  await move(second);
  const names = () => localDatabase.objects('MealItem').map((one) => one.foodItemSchemas.map(({ name }) => name));
  const whole = [
    ['Brot', 'Apfel'],
    ['Brot', 'Apfel'],
  ];
  // Checked before and after another synchronization, because the second meal is uploaded only by
  // the last one and could lose its ingredients there.
  expect(names()).toEqual(whole);
  await comeOnline();
  expect(names()).toEqual(whole);
});
