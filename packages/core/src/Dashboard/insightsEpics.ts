import { nowMs } from '@kelvo/platform/clock';
import {
  concat,
  defer,
  exhaustMap,
  filter,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  startWith,
  switchAll,
  switchMap,
  takeUntil,
  takeWhile,
  timeout,
} from 'rxjs';

import {
  type AppEpic,
  appHasComeForeground,
  authenticateSuccess,
  on,
  saveTrackingDataSuccessActionCreator,
  retryUntilSuccess,
  userChanged,
} from '../Effects';
import { fetchFoodItemsSuccess } from '../FoodDatabase';
import { waitForEntryUploads } from '../Tracking';
import {
  decrementDaysToGo,
  fetchFoodInsightsAction,
  fetchFoodInsightsFailed,
  fetchFoodInsightsIfNeeded,
  fetchFoodInsightsNotNeeded,
  fetchFoodInsightsSuccess,
  fetchStoolInsightsAction,
  fetchStoolInsightsFailed,
  fetchStoolInsightsSuccess,
  fetchStressInsightsAction,
  fetchStressInsightsFailed,
  fetchStressInsightsSuccess,
  updateAllDailySymptomScoresActionCreator,
  updateFoodInsightsSettings,
  updateSymptomScoresActionCreator,
  type WithDashboard,
} from './dashboardSlice';
import { rescoreDates, todaySymptomScore, utcDateOf } from './model/dailyScores';
import { getFoodInsightsTimeFrameFromSettings } from './model/timeFrames';

const ANSWER_TIME_MS = 5500;
const MINUTE_MS = 60_000;
const DAY_MS = 86_400_000;

const calculateSymptomScoresIfNeededEpic: AppEpic = (actions) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator, appHasComeForeground),
    map(() => updateSymptomScoresActionCreator(todaySymptomScore())),
  );

const updateAllDailySymptomScoresEpic: AppEpic<WithDashboard> = (actions, state) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator),
    map(({ trackingDataToPost }) =>
      updateAllDailySymptomScoresActionCreator(rescoreDates(state.value.dashboard.allDailySymptomsScoresData, trackingDataToPost)),
    ),
  );

/** Delays a request until the running uploads of entries have ended, so that the answer takes these entries into account. */
function behindEntries<Answer>(question: Observable<Answer>): Observable<Answer> {
  const arrival = waitForEntryUploads();
  return arrival ? concat(from(arrival).pipe(ignoreElements()), question) : question;
}

/** The actions after which the food insights may be missing or outdated. */
const occasions = [fetchFoodInsightsIfNeeded, appHasComeForeground, authenticateSuccess] as const;

/** Requests the food insights until there is an answer. Stops when the settings or the user change: the answer would be the wrong one. */
const requestFoodInsights: AppEpic<WithDashboard> = (actions, state, { server }) => {
  const ask = () => {
    const { foodInsightsOptions: options } = state.value.dashboard;
    const { removeDuplicates, usePreviousDay } = options;
    const query = { ...getFoodInsightsTimeFrameFromSettings(options), removeDuplicates, usePreviousDay };
    const question = defer(() => server.postComputeFoodInsights(query)).pipe(timeout(ANSWER_TIME_MS));
    return behindEntries(question).pipe(map(({ data }) => fetchFoodInsightsSuccess(data)));
  };
  return actions.pipe(
    on(...occasions),
    filter(() => Boolean(state.value.dashboard.foodInsightsError)), // after a failure, don't make a returning user wait for the next retry
    startWith(null),
    switchMap(() => retryUntilSuccess(ask, fetchFoodInsightsFailed)),
    takeWhile((action) => !fetchFoodInsightsSuccess.match(action), true),
    takeUntil(actions.pipe(on(updateFoodInsightsSettings, userChanged))),
  );
};

/** Refreshes the insights in the background if they are too old. A start triggers this several times, but makes only one request. */
const fetchFoodInsightsIfNeededEpic: AppEpic<WithDashboard> = (actions, state, dependencies) =>
  merge(
    actions.pipe(
      on(...occasions),
      map(() => DAY_MS),
    ),
    actions.pipe(
      on(fetchFoodItemsSuccess), // once per start of the app
      map(() => MINUTE_MS),
    ),
  ).pipe(
    exhaustMap((oldest) => {
      const last = state.value.dashboard.foodInsightsLastFetchedTimestamp;
      return !last || Math.abs(nowMs() - last) > oldest
        ? requestFoodInsights(actions, state, dependencies)
        : of(fetchFoodInsightsNotNeeded());
    }),
  );

/** While an explicit request runs, `ifNeeded` is unsubscribed: its `fetchFoodInsightsNotNeeded` would end the loading state too early. */
const fetchFoodInsightsEpic: AppEpic<WithDashboard> = (actions, state, dependencies) => {
  const ifNeeded = fetchFoodInsightsIfNeededEpic(actions, state, dependencies);
  return actions.pipe(
    on(fetchFoodInsightsAction),
    map(() => concat(requestFoodInsights(actions, state, dependencies), ifNeeded)),
    startWith(ifNeeded),
    switchAll(),
  );
};

const refetchFoodInsightsAfterSettingsUpdateEpic: AppEpic = (actions) =>
  actions.pipe(
    on(updateFoodInsightsSettings),
    map(() => fetchFoodInsightsAction()),
  );

/** While days are missing, each newly tracked day reduces their number at once; only the last one needs a request. */
const decrementDaysToGoAfterTrackingIfNeededEpic: AppEpic<WithDashboard> = (actions, state) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator),
    mergeMap(({ trackingDataToPost: [first] }) => {
      const { foodInsightsDaysToGo: daysToGo, foodInsightsDatesTracked: dates } = state.value.dashboard;
      const tracked = first?.timestamptracking;
      if (!tracked || !daysToGo || dates.has(utcDateOf(tracked))) {
        return [];
      }
      return [daysToGo === 1 ? fetchFoodInsightsAction() : decrementDaysToGo(tracked)];
    }),
  );

const savedTypes =
  (type: string): AppEpic =>
  (actions) =>
    actions.pipe(
      on(saveTrackingDataSuccessActionCreator),
      filter(({ trackingDataToPost }) => trackingDataToPost.some(({ trackingType }) => trackingType === type)),
      map(() => (type === 'stress' ? fetchStressInsightsAction() : fetchStoolInsightsAction())),
    );
const saveStressDataSuccesEpic = savedTypes('stress');
const saveStoolDataSuccesEpic = savedTypes('stool');

const fetchStressInsightsEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(fetchStressInsightsAction, decrementDaysToGo),
    switchMap(() => {
      const ask = () => behindEntries(defer(server.getStressData)).pipe(map(({ data }) => fetchStressInsightsSuccess(data)));
      return retryUntilSuccess(ask, fetchStressInsightsFailed).pipe(takeUntil(actions.pipe(on(userChanged))));
    }),
  );

const fetchStoolInsightsEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(fetchStoolInsightsAction),
    switchMap(() => {
      const ask = () => behindEntries(defer(server.getStoolTypeData)).pipe(map(({ data }) => fetchStoolInsightsSuccess(data)));
      return retryUntilSuccess(ask, fetchStoolInsightsFailed).pipe(takeUntil(actions.pipe(on(userChanged))));
    }),
  );

export const insightsEpics: readonly AppEpic<WithDashboard>[] = [
  calculateSymptomScoresIfNeededEpic,
  updateAllDailySymptomScoresEpic,
  fetchFoodInsightsEpic,
  refetchFoodInsightsAfterSettingsUpdateEpic,
  decrementDaysToGoAfterTrackingIfNeededEpic,
  saveStressDataSuccesEpic,
  saveStoolDataSuccesEpic,
  fetchStressInsightsEpic,
  fetchStoolInsightsEpic,
];
