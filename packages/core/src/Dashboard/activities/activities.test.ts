import { AccountInfo, localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import { setClock } from '@kelvo/platform/clock';
import { combineReducers } from '@reduxjs/toolkit';

import { accountInfoUpdateSuccess } from '../../Account';
import { authenticateSuccess } from '../../Effects';
import { startStore } from '../../Effects/testing';
import { activitiesEpics } from './activitiesEpics';
import { isOnboardingCompleted, shouldShowActivity } from './activitiesSelection';
import { activities, fetchSuggestedActivities } from './activitiesSlice';
import { type Activity, ActivityType } from './activityTypes';

const activity = (id: number, action: string, track = 'onboarding'): Activity => ({
  id,
  order: id,
  action,
  track,
  image: '',
  title: `${action} ${id}`,
  subtitle: '',
  url: '',
});
const nextTask = () => new Promise((resolve) => setImmediate(resolve));
const settle = async () => {
  for (let turn = 0; turn < 10; turn += 1) {
    await nextTask();
  }
};

beforeEach(async () => {
  setClock(() => new Date(2026, 2, 10, 9).getTime());
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
});
afterAll(() => setClock(null));

function start(suggested: () => unknown, localeChanged = false) {
  const server = {
    getSuggestedActivities: jest.fn(async (_since?: number | null) => ({ data: suggested() })),
    getSuggestedArticles: jest.fn(async ({ offset }: { offset: number }) => ({
      status: 200,
      data: { results: [{ id: offset }], next: offset < 100 ? 'more' : null },
    })),
  };
  const store = startStore(combineReducers({ activities, app: (state = { localeChanged }) => state }), activitiesEpics, server);
  return { ...store, server, state: () => store.getState().activities };
}

test('stores activities and then requests only changes; after a language change, requests all of them again', async () => {
  const enterEmail = activity(1, ActivityType.ENTER_EMAIL);
  const { dispatch, state, server } = start(() => [enterEmail, activity(2, ActivityType.OPEN_ARTICLE, 'ongoing')]);
  dispatch(fetchSuggestedActivities());
  await settle();
  expect(state()).toMatchObject({ status: 'IDLE', onboardingActivities: [enterEmail], ongoingActivities: [{ id: 2 }] });
  dispatch(fetchSuggestedActivities());
  await settle();
  expect(server.getSuggestedActivities.mock.calls).toEqual([[null], [new Date(2026, 2, 10, 9).getTime() / 1000]]);

  const next = start(() => [activity(3, ActivityType.OPEN_ARTICLE)], true);
  expect(next.state().onboardingActivities).toMatchObject([{ id: 1 }]);
  next.dispatch(fetchSuggestedActivities());
  await settle();
  expect(next.state().onboardingActivities).toMatchObject([{ id: 3 }]);
});

test('stores nothing when the answer is not a list', async () => {
  const { dispatch, state } = start(() => ({ detail: 'no' }));
  dispatch(fetchSuggestedActivities());
  await settle();
  expect(state()).toMatchObject({ status: 'ERROR', fetchedOnboardingAndOngoingActivitesTimestamp: null });
});

test('fetches suggested articles page by page, and only once per start of the app', async () => {
  const { dispatch, state, server } = start(() => []);
  dispatch(authenticateSuccess());
  await settle();
  dispatch(authenticateSuccess());
  await settle();
  expect(server.getSuggestedArticles.mock.calls.map(([{ offset }]) => offset)).toEqual([0, 50, 100]);
  expect(state()).toMatchObject({ programActivities: [{ id: 0 }, { id: 50 }, { id: 100 }], isEnrolledInProgram: true });
});

test('completes the activity "enter your e-mail" once, when the user has entered an address', async () => {
  const { dispatch, state, seen } = start(() => [activity(1, ActivityType.ENTER_EMAIL)]);
  dispatch(fetchSuggestedActivities());
  await settle();
  const account = Object.assign(new AccountInfo(), { unverifiedEmail: 'ada@example.org' });
  dispatch(accountInfoUpdateSuccess(account));
  dispatch(accountInfoUpdateSuccess(account));
  expect(state().completedOnboardingActivitiesById).toEqual({ 1: true });
  expect(seen.filter(({ type }) => type.includes('COMPLETE_'))).toHaveLength(1);
});

test('suggests tracking a meal during its hours, unless it is in the journal already', () => {
  const isShown = (hour: number, minute = 0) => {
    setClock(() => new Date(2026, 2, 10, hour, minute).getTime());
    return shouldShowActivity({ activity: activity(1, ActivityType.OPEN_TRACKING), isEligibleToSeePrograms: false });
  };
  expect([isShown(4, 59), isShown(5), isShown(12), isShown(22, 59), isShown(23)]).toEqual([false, true, true, true, false]);
  const breakfast = Object.assign(new TrackingData('food'), { timestamptracking: new Date(2026, 2, 10, 4, 30) });
  localDatabase.write(() => localDatabase.create('TrackingData', { ...breakfast }, 'all'));
  expect([isShown(11, 59), isShown(12)]).toEqual([false, true]);
});

test('the onboarding phase ends seven days after the onboarding was done', () => {
  const hoursAgo = (hours: number) => new Date(new Date(2026, 2, 10, 9).getTime() - hours * 3_600_000);
  expect([isOnboardingCompleted(hoursAgo(7 * 24 - 1)), isOnboardingCompleted(hoursAgo(7 * 24)), isOnboardingCompleted(null)]).toEqual([
    false,
    true,
    false,
  ]);
});
