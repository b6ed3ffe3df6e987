import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import { setClock } from '@kelvo/platform/clock';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { combineReducers } from '@reduxjs/toolkit';

import { dashboard, gamification, notifications } from '.';
import { accountRestoration, getTrackingDataPageSuccessActionCreator } from '../Account';
import { type AppAction, authenticateSuccess, saveTrackingDataSuccessActionCreator, userChanged } from '../Effects';
import { startStore } from '../Effects/testing';
import { followBerlinTime } from '../Overviews/testing/berlinTime';
import { tracking, trackingEpics } from '../Tracking';
import { achievementsEpics } from './achievementsEpics';
import {
  fetchFoodInsightsIfNeeded,
  fetchFoodInsightsSuccess,
  fetchStoolInsightsAction,
  fetchStressInsightsAction,
  updateFoodInsightsSettings,
} from './dashboardSlice';
import { gamificationEpics } from './gamificationEpics';
import { setTotalPointsActionCreator } from './gamificationSlice';
import { insightsEpics } from './insightsEpics';
import { getAllDailySymptomScores } from './model/dailyScores';
import { getStreakLength } from './model/trackingPoints';
import { loadCompletedAchievementsInitActionCreator } from './notificationsSlice';

followBerlinTime();

/** Noon, `daysAgo` days before 1 April 2026. The clocks went forward on 29 March. */
const noon = (daysAgo = 0) => new Date(2026, 3, 1 - daysAgo, 12);
/**
 * Waits until promise callbacks that are already due have run, so that the effects of a settled
 * request are visible in the state.
 */
const nextTask = () => new Promise((resolve) => setImmediate(resolve));

/**
 * Writes an entry to the database without telling the store. By default it is from noon today with
 * the value 25; `values` overrides both.
 */
function record(trackingType: string, values: Partial<TrackingData> = {}): TrackingData {
  const entry = Object.assign(new TrackingData(trackingType), { timestamptracking: noon(), value: 25 }, values);
  localDatabase.write(() => localDatabase.create('TrackingData', { ...entry }, 'all'));
  return entry;
}
const meals = (count: number, daysAgo = 0) => Array.from({ length: count }, () => record('food', { timestamptracking: noon(daysAgo) }));
const others = (count: number, daysAgo = 0) => Array.from({ length: count }, () => record('water', { timestamptracking: noon(daysAgo) }));

beforeEach(async () => {
  // The database and the key-value store outlive a test, so both are emptied here, and the clock
  // is put back to noon on 1 April.
  setClock(() => noon().getTime());
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
  await plainStore.clear();
});
afterAll(() => setClock(null));

/** Starts the dashboard's slices and epics. Requests for food insights are collected in `asked` and wait until the test answers them. */
function start() {
  const asked: { query: Record<string, unknown>; answer: (data: object) => Promise<void>; fail: () => Promise<void> }[] = [];
  const server = {
    postComputeFoodInsights: (query: Record<string, unknown>) =>
      new Promise((resolve, reject) => {
        // Settles the request and then waits for a task, so a test that awaits `answer` or `fail`
        // sees the state after the epics and reducers have handled it.
        const then = (settle: () => void) => {
          settle();
          return nextTask().then(() => undefined);
        };
        asked.push({ query, answer: (data) => then(() => resolve({ data })), fail: () => then(() => reject(new Error('500'))) });
      }),
    getStressData: async () => ({ data: { daysToGo: 2 } }),
    getStoolTypeData: async () => ({ data: {} }),
  };
  const slices = combineReducers({ dashboard, gamification, notifications, accountRestoration });
  // A change of user discards the state of all slices at once, because passing `undefined` makes
  // each of them start again from its initial state.
  const store = startStore(
    (state: ReturnType<typeof slices> | undefined, action: AppAction) => slices(userChanged.match(action) ? undefined : state, action),
    [...insightsEpics, ...gamificationEpics, ...achievementsEpics],
    server,
  );
  // Just announces the entries. They have to be in the database already, which `record` takes care
  // of.
  const save = (...entries: TrackingData[]) => store.dispatch(saveTrackingDataSuccessActionCreator(entries));
  return { ...store, asked, save };
}

describe('food insights', () => {
  test('each newly tracked day reduces the missing days at once, and the last one triggers a request', () => {
    const { dispatch, getState, save, asked } = start();
    // Two days are missing, and 30 March is already known. An entry from that day changes nothing,
    // two entries from today count as one new day and leave 1, and an entry from 31 March supplies
    // the last day.
    dispatch(fetchFoodInsightsSuccess({ daysToGo: 2, datesTracked: ['2026-03-30'] }));
    save(record('water', { timestamptracking: noon(2) }));
    expect(getState().dashboard.foodInsightsDaysToGo).toBe(2);
    save(record('water'));
    save(record('pain'));
    expect(getState().dashboard.foodInsightsDaysToGo).toBe(1);
    expect(asked).toHaveLength(0);
    save(record('pain', { timestamptracking: noon(1) }));
    expect(asked).toHaveLength(1);
  });

  test('ignores an answer that belongs to older settings or to another user', async () => {
    const { dispatch, getState, asked } = start();
    const best = [{ id: 7, isCustom: false, count: 1 }];
    dispatch(fetchFoodInsightsIfNeeded());
    // Changing the settings while the first request is open starts a second one, so the answer to
    // the first no longer fits and the state keeps loading.
    dispatch(updateFoodInsightsSettings({ isAllTimeActive: false, isLast7DaysActive: true }));
    await asked[0]?.answer({ best });
    expect(getState().dashboard).toMatchObject({ foodInsightsBest: [], isFetchingFoodInsights: true });
    // The clocks went forward during these seven days.
    expect(asked[1]?.query).toMatchObject({ start: new Date(2026, 2, 24, 4), end: new Date(2026, 2, 31, 4) });
    // The new user starts with an empty state that isn't loading, and the answer still on its way
    // for the previous user must not fill it.
    dispatch(userChanged({}));
    await asked[1]?.answer({ best });
    expect(getState().dashboard).toMatchObject({ foodInsightsBest: [], isFetchingFoodInsights: false });
  });

  test('after a change of settings, shows loading until the only request is answered; if it fails, the next visit retries', async () => {
    const { dispatch, getState, asked } = start();
    // This answer is fresh, so the request below comes from the changed settings and not from
    // missing data.
    dispatch(fetchFoodInsightsSuccess({ best: [{ id: 7, isCustom: false, count: 1 }] }));
    dispatch(updateFoodInsightsSettings({ removeDuplicates: true }));
    dispatch(fetchFoodInsightsIfNeeded()); // the user returns to the Home tab
    expect(getState().dashboard.isFetchingFoodInsights).toBe(true);
    // The visit joins the request that is already open instead of sending another.
    expect(asked).toHaveLength(1);
    await asked[0]?.fail();
    expect(getState().dashboard.isFetchingFoodInsights).toBe(false);
    // The failure means that the new settings still have no answer, so the visit asks again
    // although the last success isn't a day old.
    dispatch(fetchFoodInsightsIfNeeded());
    expect(asked).toHaveLength(2);
  });

  test('requests food insights only when the upload of the entries that were just saved has ended', async () => {
    // `arrive` does nothing until the upload begins and replaces it. The test therefore waits for
    // a task before calling it; otherwise the upload would never end.
    const server = { arrive: () => {}, asked: 0 };
    const { dispatch } = startStore(combineReducers({ dashboard, tracking }), [...trackingEpics, ...insightsEpics], {
      postTrackingData: () =>
        new Promise((resolve) => {
          // An upload that ends with an error status counts as ended too, so the insights are
          // still requested.
          server.arrive = () => resolve({ status: 503 });
        }),
      postComputeFoodInsights: async () => {
        server.asked += 1;
        return { data: {} };
      },
    });
    // With one day missing, the single entry saved next is enough to call for new insights.
    dispatch(fetchFoodInsightsSuccess({ daysToGo: 1 }));
    dispatch(saveTrackingDataSuccessActionCreator([record('water')]));
    await nextTask();
    expect(server.asked).toBe(0);
    server.arrive();
    await nextTask();
    expect(server.asked).toBe(1);
  });

  test('tries again at the next sign-in after a failure; reuses an answer for a day, unless the clock was corrected', async () => {
    const { dispatch, getState, asked } = start();
    dispatch(authenticateSuccess());
    await asked[0]?.fail();
    expect(getState().dashboard).toMatchObject({ foodInsightsError: new Error('500'), isFetchingFoodInsights: false });
    dispatch(authenticateSuccess());
    await asked[1]?.answer({ daysToGo: 0, worst: [{ id: 7, isCustom: false, count: 3 }] });
    // A count of 0 missing days is stored as `null`.
    expect(getState().dashboard).toMatchObject({ foodInsightsError: null, foodInsightsDaysToGo: null, foodInsightsWorst: [{ id: 7 }] });
    // Exactly 24 hours after the answer, it is still reused; one millisecond later, a visit sends
    // a new request.
    setClock(() => noon(-1).getTime());
    dispatch(fetchFoodInsightsIfNeeded());
    expect(asked).toHaveLength(2);
    expect(getState().dashboard.isFetchingFoodInsights).toBe(false);
    setClock(() => noon(-1).getTime() + 1);
    dispatch(fetchFoodInsightsIfNeeded());
    expect(asked).toHaveLength(3);
    await asked[2]?.answer({});
    // The last answer now lies a year in the future. Its age is negative, so a check for "older
    // than a day" alone would reuse it for a whole year.
    setClock(() => noon(365).getTime()); // the user has corrected the clock, which was a year ahead
    dispatch(fetchFoodInsightsIfNeeded());
    expect(asked).toHaveLength(4);
  });
});

test('retries failed requests for insights automatically, but not after another user has signed in', async () => {
  // `nextTask` depends on `setImmediate`; if that were faked too, the test would wait forever.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  // The first call fails and the later ones succeed, unless another rejection is queued.
  const failing = (answer: object) => jest.fn(async () => ({ data: answer })).mockRejectedValueOnce(new Error('Network Error'));
  const server = {
    postComputeFoodInsights: failing({ daysToGo: 2 }),
    getStressData: failing({ daysToGo: 1 }),
    getStoolTypeData: failing({ types: [] }),
  };
  const { dispatch, getState } = startStore(combineReducers({ dashboard }), insightsEpics, server);
  const visit = () => {
    [fetchFoodInsightsIfNeeded(), fetchStressInsightsAction(), fetchStoolInsightsAction()].forEach(dispatch);
    return nextTask();
  };
  // Fires the timers that are due, then lets the promise callbacks they caused run.
  const pass = (seconds: number) => {
    jest.advanceTimersByTime(seconds * 1000);
    return nextTask();
  };
  await visit();
  // The user does nothing during these four seconds, so the values below can only come from
  // automatic retries.
  await pass(4);
  expect(getState().dashboard).toMatchObject({
    foodInsightsDaysToGo: 2,
    stressInsightsDaysToGo: 1,
    stoolPayload: { stoolData: { types: [] } },
  });

  // Two days later, the answers are out of date, so the next visit sends all three requests again.
  setClock(() => noon(-2).getTime());
  const calls = Object.values(server);
  calls.forEach((call) => call.mockRejectedValueOnce(new Error('Network Error')));
  await visit();
  // The user changes after the failure but before the retry is due.
  dispatch(userChanged({}));
  await pass(60);
  // Each function was called for the first failure, its retry and the second failure. A retry on
  // behalf of the previous user would be a fourth call.
  expect(calls.map((call) => call.mock.calls.length)).toEqual([3, 3, 3]);
  jest.useRealTimers();
});

test('a save updates the scores of its dates, with the same result as reading the whole journal', () => {
  const { getState, save } = start();
  const pain = record('pain', { value: 100, timestamptracking: noon(1) });
  save(pain);
  // One save with two dates, today and three days ago, while yesterday's score from the save
  // before must be kept.
  save(record('pain', { value: 50 }), record('water', { timestamptracking: noon(3) }));
  expect(getState().dashboard.allDailySymptomsScoresData).toEqual(getAllDailySymptomScores());
  expect(Object.values(getState().dashboard.dailySymptomScore)).toEqual([35]);
  // The copy takes over the fields of `pain`, so this stands for the deletion of the same entry
  // rather than a new one, and yesterday has to be scored again.
  save(record('pain', { ...pain, deleted: true }));
  expect(getState().dashboard.allDailySymptomsScoresData).toEqual(getAllDailySymptomScores());
});

describe('points and days in a row', () => {
  test('a day needs 14 entries for the streak, where a meal counts as three; the streak survives a clock change', () => {
    // Four meals count as 12 entries, and two others make 14, just enough for a full day. The four
    // days run from 28 to 31 March and so include the clock change.
    for (const day of [1, 2, 3, 4]) {
      meals(4, day);
      others(2, day);
    }
    // Twelve counted entries give 120 points but not a full day, so the streak stops here, and the
    // full day before it adds only its 140 points.
    meals(4, 5);
    others(14, 6);
    const { getState, save } = start();
    expect(getState().gamification).toEqual({ streak: 4, today: false, totalPoints: 4 * 140 + 120 + 140 });
    // Today reaches 12 of 14, and the two entries saved next complete it. `streak` stays 4 even
    // then, because it covers the days before today.
    save(...meals(4));
    expect(getState().gamification).toMatchObject({ streak: 4, today: false });
    save(...others(2));
    expect(getState().gamification).toEqual({ streak: 4, today: true, totalPoints: 4 * 140 + 120 + 140 + 140 });
  });

  test('the streak stays correct when entries are added, moved, deleted or restored, and as time passes', () => {
    let longest = 0;
    let state = 7;
    // A pseudo-random sequence with a fixed start, so a failure can be repeated. The first draw is
    // 7 × 48,271 = 337,897, which makes `below(6)` return 1. The products stay far below 2^53 and
    // are therefore exact.
    const below = (limit: number) => (state = (state * 48_271) % 2_147_483_647) % limit;
    /** The expected streak, counted day by day from all entries. */
    const counted = (present: Date): number => {
      const entries = localDatabase.objects('TrackingData').map(({ deleted, trackingType, timestamptracking: date }) => ({
        weight: deleted ? 0 : trackingType === 'food' ? 3 : 1,
        day: date?.toDateString(),
      }));
      // Starts with yesterday and stops at the first day that has fewer than 14 counted entries.
      for (let days = 0; ; days += 1) {
        const day = new Date(present.getFullYear(), present.getMonth(), present.getDate() - days - 1).toDateString();
        if (entries.reduce((sum, entry) => sum + (entry.day === day ? entry.weight : 0), 0) < 14) {
          return days;
        }
      }
    };
    for (let round = 0; round < 300; round += 1) {
      // The present moves on by one day every 30 rounds, from 1 to 10 April.
      const today = -Math.floor(round / 30);
      // One to six days before the present, so today itself never receives entries directly.
      const day = today + 1 + below(6);
      const all = localDatabase.objects('TrackingData');
      // An empty journal would make the limit 0 and the index `NaN`; with 1 instead, the index is
      // 0 and `some` is `undefined`, which the changes below check for.
      const some = all[below(all.length || 1)];
      // Five meals count as 15 entries, so either of the first two changes fills a day. The last
      // one empties the journal just when `below(20)` draws 0, which leaves streaks room to grow.
      const changes = [
        () => meals(5, day),
        () => others(14, day),
        () => localDatabase.write(() => some && (some.timestamptracking = noon(day))),
        () => localDatabase.write(() => some && (some.deleted = !some.deleted)),
        () => localDatabase.write(() => some && localDatabase.delete(some)),
        () => below(20) || localDatabase.write(() => localDatabase.deleteAll()),
      ];
      changes[below(changes.length)]?.();
      setClock(() => noon(today).getTime());
      const { streak } = getStreakLength();
      // The round is compared along with the streak so that a failure message shows where it
      // happened.
      expect([round, streak]).toEqual([round, counted(noon(today))]);
      longest = Math.max(longest, streak);
    }
    // Makes sure that the rounds have produced long streaks too; comparing zeros would prove
    // little.
    expect(longest).toBeGreaterThan(4);
  });

  test('a deleted entry loses its points', () => {
    const { getState, save } = start();
    // The meal brings 30 points and the deleted entry takes away 10, which leaves 20.
    save(record('food'), record('water', { deleted: true }));
    expect(getState().gamification.totalPoints).toBe(20);
  });
});

describe('achievements', () => {
  const pending = (store: ReturnType<typeof start>) => store.getState().notifications.pendingAchievementNotifications;

  test('a restored journal brings its achievements without announcing them; they are kept after a restart', async () => {
    const store = start();
    const mealItems = [{ realmIdString: '', imagePath: 'a.jpg', isFavourite: false, deleted: false }];
    // 25 meals of 30 points each make 750 points, enough for the levels at 150 and 500, and their
    // 25 different pictures reach those at 10 and 25. They share one day, so no streak is reached.
    for (let number = 0; number < 25; number += 1) {
      record('food', { timestamptracking: noon(5), mealItems: [{ ...mealItems[0], realmIdString: `${number}` }] as never });
    }
    // The 1 announces another page, so the download isn't over; `null` below marks the last page,
    // after which the achievements count as completed.
    store.dispatch(getTrackingDataPageSuccessActionCreator(1, [], true));
    expect(pending(store)).toEqual([]);
    store.dispatch(getTrackingDataPageSuccessActionCreator(null, []));
    const reached = ['bronzeTrackingPoints150', 'silverTrackingPoints500', 'bronzeFoodPictures10', 'sliverFoodPictures25'];
    expect(store.getState().notifications.completedAchievements).toEqual(reached);
    // An ordinary save afterwards must not announce the restored achievements belatedly.
    store.save(record('water'));
    expect(pending(store)).toEqual([]);

    await nextTask();
    // A second store on the same storage plays the part of a restarted app.
    const next = start();
    next.dispatch(loadCompletedAchievementsInitActionCreator());
    // Loading takes an unknown number of tasks, so the test waits until something has arrived. If
    // nothing had been stored, it would end in a timeout.
    while (next.getState().notifications.completedAchievements.length === 0) {
      await nextTask();
    }
    // Sorted on both sides, because the order after loading doesn't matter.
    expect(next.getState().notifications.completedAchievements.toSorted()).toEqual(reached.toSorted());
    expect(pending(next)).toEqual([]);
  });

  test('does not recompute the points when a download contains nothing new', () => {
    const store = start();
    store.dispatch(getTrackingDataPageSuccessActionCreator(null, []));
    // `seen` lists the actions that passed through the store, so this checks that no new total was
    // even set, not merely that it stayed the same.
    expect(store.seen.map(({ type }) => type)).not.toContain(setTotalPointsActionCreator.type);
  });

  test('announces the 3-day streak as soon as today is the third day', () => {
    // Yesterday and the day before are full, so the 14 entries saved today make the third day.
    others(14, 1);
    others(14, 2);
    const store = start();
    store.save(...others(14));
    expect(pending(store)).toContain('bronzeStreak3');
  });
});
