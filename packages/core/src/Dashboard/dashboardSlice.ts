/*
 * Reduces the actions of the Home tab into the `dashboard` slice. Each kind of insight goes
 * through the same cycle: a fetch action raises its flag, then a success stores the answer or a
 * failure stores the error, and both lower the flag. A failure leaves the earlier data in place,
 * so screens can go on showing it. Food insights have an additional step that can find a request
 * unnecessary, and a count of missing days that this device lowers itself. The reducer reads the
 * clock and, for its first state, the journal.
 */
import { getChangeOverTimeForDate } from '@kelvo/database';
import { now, nowMs } from '@kelvo/platform/clock';
import { replaceEqualDeep } from '@tanstack/react-query';

import { getCustomFoodItemsSuccessActionCreator } from '../Account';
import { type FoodInsights, type FoodOccurrence, type StoolInsights, type StressInsights } from '../Api';
import { type AppAction, defineAction } from '../Effects';
import { fetchFoodItemsSuccess } from '../FoodDatabase';
import { type FoodInsightsOptions } from './dashboardTypes';
import { type DailySymptomScore, todaySymptomScore, utcDateOf } from './model/dailyScores';
import { readOr } from './model/readOr';
import { daysBefore } from './model/timeFrames';

/** What the Home tab shows about the journal. The server computes the insights; this device computes the scores. */
export interface DashboardState {
  /** Has a single entry, the score of today. No screen shows the daily scores at present. */
  dailySymptomScore: Readonly<Record<string, number | undefined>>;
  /**
   * Replaced as a whole by each update, never merged.
   */
  allDailySymptomsScoresData: readonly DailySymptomScore[];
  /** Unused: no action changes it. */
  profile: { isDeleting: boolean; numberOfRetriesForDeletingAccount: number; deleteAccountSuccess?: boolean };

  /**
   * The time of the last successful answer in milliseconds. Null means that there is no answer for
   * the present settings.
   */
  foodInsightsLastFetchedTimestamp: number | null;
  /**
   * Also true while it is still being decided whether a request is needed.
   */
  isFetchingFoodInsights: boolean;
  /** The number of days that still have to be tracked. Null once there are insights, and before the first answer. */
  foodInsightsDaysToGo: number | null;
  /** Dates (in UTC, as "YYYY-MM-DD") that are known to have entries. */
  foodInsightsDatesTracked: ReadonlySet<string>;
  /**
   * Stays set during a retry; only a success resets it to null.
   */
  foodInsightsError: unknown;
  foodInsightsOptions: FoodInsightsOptions;
  foodInsightsBest: readonly FoodOccurrence[];
  foodInsightsWorst: readonly FoodOccurrence[];

  isFetchingStressInsights: boolean;
  /**
   * Null before the first answer, then a number: 0 means that the stress data is there.
   * `getStressDataIsFetching` depends on this difference.
   */
  stressInsightsDaysToGo: number | null;
  stressInsightsError: unknown;
  /**
   * `daysToGo` repeats `stressInsightsDaysToGo` after an answer. Before that, it is 3 here while
   * the other field is null.
   */
  stressPayload: { daysToGo: number; stressData: StressInsights };

  isFetchingStoolInsights: boolean;
  stoolInsightsError: unknown;
  /**
   * `stoolData` is undefined until the first answer, and an empty array if that answer had no
   * content. `getStoolDataIsFetching` tells the two apart.
   */
  stoolPayload: { stoolData?: StoolInsights | readonly [] };

  /** Nothing fills it yet. */
  stepsPayload: readonly unknown[];
}
export interface WithDashboard {
  dashboard: DashboardState;
}

/**
 * Keeps the name as a literal type, so that each action has its own type: 'FETCH_FOOD_INSIGHTS'
 * becomes '[dashboard] FETCH_FOOD_INSIGHTS'.
 */
const type = <const Name extends string>(name: Name) => `[dashboard] ${name}` as const;

export const updateSymptomScoresActionCreator = defineAction(type('UPDATE_SYMPTOM_SCORES'), (scoreToday: number | undefined) => ({
  scoreToday,
}));
export const updateAllDailySymptomScoresActionCreator = defineAction(
  type('UPDATE_ALL_DAILY_SYMPTOM_SCORES'),
  (allDailySymptomsScoresData: readonly DailySymptomScore[]) => ({ allDailySymptomsScoresData }),
);

/** Asks the server only when the last answer is a day old. */
export const fetchFoodInsightsIfNeeded = defineAction(type('FETCH_FOOD_INSIGHTS_IF_NEEDED'));
/**
 * Ends the cycle that `fetchFoodInsightsIfNeeded` began, without touching the data or the
 * timestamp.
 */
export const fetchFoodInsightsNotNeeded = defineAction(type('FETCH_FOOD_INSIGHTS_NOT_NEEDED'));
export const fetchFoodInsightsAction = defineAction(type('FETCH_FOOD_INSIGHTS'));
export const fetchFoodInsightsSuccess = defineAction(type('FETCH_FOOD_INSIGHTS_SUCCESS'), (payload?: FoodInsights) => ({ payload }));
export const fetchFoodInsightsFailed = defineAction(type('FETCH_FOOD_INSIGHTS_FAILED'), (error: unknown) => ({ error }));
/**
 * Takes only the settings that change. To switch to another time frame, the caller must also turn
 * off the flag of the old one, because the reducer leaves omitted flags as they are.
 */
export const updateFoodInsightsSettings = defineAction(type('UPDATE_FOOD_INSIGHTS_SETTINGS'), (settings: Partial<FoodInsightsOptions>) => ({
  settings,
}));
/** A day was tracked that the server doesn't know yet. */
export const decrementDaysToGo = defineAction(type('DECREMENT_DAYS_TO_GO'), (dateTracked: Date) => ({ dateTracked }));

export const fetchStressInsightsAction = defineAction(type('FETCH_STRESS_INSIGHTS'));
export const fetchStressInsightsSuccess = defineAction(type('FETCH_STRESS_INSIGHTS_SUCCESS'), (stressPayload?: StressInsights) => ({
  stressPayload,
}));
export const fetchStressInsightsFailed = defineAction(type('FETCH_STRESS_INSIGHTS FETCH_STRESS_INSIGHTS_FAILED'), (error: unknown) => ({
  error,
}));

export const fetchStoolInsightsAction = defineAction(type('FETCH_STOOL_INSIGHTS'));
export const fetchStoolInsightsSuccess = defineAction(type('FETCH_STOOL_INSIGHTS_SUCCESS'), (stoolPayload?: StoolInsights) => ({
  stoolPayload,
}));
export const fetchStoolInsightsFailed = defineAction(type('FETCH_STOOL_INSIGHTS FETCH_STOOL_INSIGHTS_FAILED'), (error: unknown) => ({
  error,
}));

/**
 * A function and not a constant, so that the clock and the journal are read when the store first
 * needs the state, not when the module loads.
 */
function initialState(): DashboardState {
  const today = getChangeOverTimeForDate(now());
  return {
    dailySymptomScore: { [today.toISOString()]: readOr(0, todaySymptomScore) },
    allDailySymptomsScoresData: [],
    profile: { isDeleting: false, numberOfRetriesForDeletingAccount: 0 },
    foodInsightsLastFetchedTimestamp: null,
    isFetchingFoodInsights: false,
    foodInsightsDaysToGo: null,
    foodInsightsDatesTracked: new Set(),
    foodInsightsError: null,
    foodInsightsOptions: {
      start: daysBefore(today, 2),
      end: daysBefore(today, 1),
      removeDuplicates: false,
      usePreviousDay: false,
      isAllTimeActive: true,
      isLast30DaysActive: false,
      isLast7DaysActive: false,
      isCustomTimeFrameActive: false,
    },
    foodInsightsBest: [],
    foodInsightsWorst: [],
    isFetchingStressInsights: false,
    stressInsightsDaysToGo: null,
    stressInsightsError: null,
    stressPayload: { daysToGo: 3, stressData: [] },
    isFetchingStoolInsights: false,
    stoolInsightsError: null,
    stoolPayload: {},
    stepsPayload: [],
  };
}

/**
 * Returns only the fields that change, or undefined if the action doesn't concern this slice.
 * `dashboard` merges them, so a field left out of a result keeps its value.
 */
function changesOf(state: DashboardState, action: AppAction): Partial<DashboardState> | undefined {
  if (updateSymptomScoresActionCreator.match(action)) {
    // Reuses the key that `initialState` chose. A key computed from the clock here could differ
    // from it.
    const [day = ''] = Object.keys(state.dailySymptomScore);
    return { dailySymptomScore: { [day]: action.scoreToday } };
  }
  if (updateAllDailySymptomScoresActionCreator.match(action)) {
    return { allDailySymptomsScoresData: action.allDailySymptomsScoresData };
  }
  // The flag rises before it is known whether a request follows. Without
  // `fetchFoodInsightsNotNeeded`, it would then stay up.
  if (fetchFoodInsightsIfNeeded.match(action) || fetchFoodInsightsAction.match(action)) {
    return { isFetchingFoodInsights: true };
  }
  if (fetchFoodInsightsNotNeeded.match(action)) {
    return { isFetchingFoodInsights: false };
  }
  if (fetchFoodInsightsSuccess.match(action)) {
    // An answer without a payload counts as a success: it empties both lists but still sets the
    // timestamp.
    const { daysToGo, datesTracked = [], best = [], worst = [] } = action.payload ?? {};
    // A `daysToGo` of 0 becomes null, the same as a missing one, while 2 stays 2. The tracked
    // dates are added to the known ones, so dates that were noted on this device survive an answer
    // that lacks them.
    return {
      foodInsightsDaysToGo: daysToGo || null,
      foodInsightsDatesTracked: new Set([...state.foodInsightsDatesTracked, ...datesTracked]),
      foodInsightsBest: best,
      foodInsightsWorst: worst,
      isFetchingFoodInsights: false,
      foodInsightsError: null,
      foodInsightsLastFetchedTimestamp: nowMs(),
    };
  }
  // The timestamp stays as it was, so a failure doesn't pass for a fresh answer.
  if (fetchFoodInsightsFailed.match(action)) {
    return { isFetchingFoodInsights: false, foodInsightsError: action.error };
  }
  if (fetchFoodItemsSuccess.match(action) || getCustomFoodItemsSuccessActionCreator.match(action)) {
    // New arrays make the selectors look up the foods again: on a new device, the foods may arrive after the insights.
    return { foodInsightsBest: [...state.foodInsightsBest], foodInsightsWorst: [...state.foodInsightsWorst] };
  }
  if (updateFoodInsightsSettings.match(action)) {
    // The present results belong to the old settings. The timestamp is reset, too: otherwise, the next start would take the empty lists for
    // a fresh answer.
    return {
      foodInsightsOptions: { ...state.foodInsightsOptions, ...action.settings },
      foodInsightsBest: [],
      foodInsightsWorst: [],
      foodInsightsLastFetchedTimestamp: null,
    };
  }
  // Null and 0 stay as they are, and 3 becomes 2, so the count can't go below 0. It also drops for
  // a date that is already in the set, so this action must be sent just once per new date.
  if (decrementDaysToGo.match(action)) {
    return {
      foodInsightsDaysToGo: state.foodInsightsDaysToGo && state.foodInsightsDaysToGo - 1,
      foodInsightsDatesTracked: new Set([...state.foodInsightsDatesTracked, utcDateOf(action.dateTracked)]),
    };
  }
  if (fetchStressInsightsAction.match(action)) {
    return { isFetchingStressInsights: true };
  }
  if (fetchStressInsightsSuccess.match(action)) {
    // A missing payload is treated as an empty list of points.
    const { stressPayload: stressData = [] } = action;
    // A list has no `daysToGo` and gives 0; an answer of { daysToGo: 2 } gives 2.
    const daysToGo = ('daysToGo' in stressData && stressData.daysToGo) || 0;
    return {
      stressInsightsDaysToGo: daysToGo,
      stressPayload: { daysToGo, stressData },
      isFetchingStressInsights: false,
      stressInsightsError: null,
    };
  }
  // `stressInsightsDaysToGo` isn't touched: if the first request fails, it stays null and the
  // screen still counts as waiting.
  if (fetchStressInsightsFailed.match(action)) {
    return { isFetchingStressInsights: false, stressInsightsError: action.error };
  }
  if (fetchStoolInsightsAction.match(action)) {
    return { isFetchingStoolInsights: true };
  }
  if (fetchStoolInsightsSuccess.match(action)) {
    // Each visit to the Home tab fetches the data again. Equal data keeps its identity, so that nothing re-renders.
    const stoolPayload = replaceEqualDeep<DashboardState['stoolPayload']>(state.stoolPayload, { stoolData: action.stoolPayload ?? [] });
    // The flag changes the slice in any case; only `stoolPayload` keeps its identity.
    return { isFetchingStoolInsights: false, stoolInsightsError: null, stoolPayload };
  }
  return fetchStoolInsightsFailed.match(action) ? { isFetchingStoolInsights: false, stoolInsightsError: action.error } : undefined;
}

/**
 * Returns the same object for foreign actions, so that subscribers see no change.
 */
export function dashboard(state: DashboardState = initialState(), action: AppAction): DashboardState {
  const changes = changesOf(state, action);
  return changes ? { ...state, ...changes } : state;
}
