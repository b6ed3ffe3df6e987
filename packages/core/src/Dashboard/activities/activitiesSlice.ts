/*
 * Keeps the suggested activities and articles in a Redux-style state, together with their loading
 * status and what the user has completed. An action reaches `activities`, which asks `changesOf`
 * for the fields to replace and spreads them over the old state. The two activity lists start with
 * what the database service returns synchronously, and `merge` combines them with the lists that a
 * successful request brings. Requests for activities and for articles share one `status`, so the
 * action that comes last decides it.
 */
import { nowMs } from '@kelvo/platform/clock';

import { serverNowMs } from '../../Api';
import { type AppAction, defineAction } from '../../Effects';
import { ActivitiesDBService } from './ActivitiesDBService';
import { ActivitiesStatus, type Activity, ActivityTrack } from './activityTypes';

/** An article that the server suggests; only its id matters here. */
export interface SuggestedArticle {
  id: number;
}

export interface ActivitiesState {
  status: ActivitiesStatus;
  onboardingActivities: readonly Activity[];
  ongoingActivities: readonly Activity[];
  programActivities: readonly SuggestedArticle[];
  /** Unix time in seconds. Installed apps have stored this field under this name, so it can't be renamed. */
  fetchedOnboardingAndOngoingActivitesTimestamp: number | null;
  isEnrolledInProgram: boolean;
  /** The next page to request; null after the last one. */
  suggestedArticlesFetchedPage: number | null;
  /**
   * A set of ids in the form of an object: completed ids are keys with the value `true`, and
   * looking up another id gives `undefined`.
   */
  completedOnboardingActivitiesById: Readonly<Record<number, true>>;
  completedOngoingActivitiesById: Readonly<Record<number, true>>;
  /**
   * Comes from `nowMs` and isn't divided by 1000, unlike the fetch timestamp above, so the two
   * can't be compared directly. Both kinds of completion overwrite it.
   */
  completedActivityTimestamp: number | null;
}
export interface WithActivities {
  activities: ActivitiesState;
}

/**
 * The `const` type parameter and `as const` keep the literal type: `type('X')` has the type
 * `[activities] X` instead of `string`.
 */
const type = <const Name extends string>(name: Name) => `[activities] ${name}` as const;

export const fetchSuggestedActivities = defineAction(type('FETCH_SUGGESTED_ACTIVITIES_INIT'));
/** With `forceReset`, the activities replace those in the state; otherwise, they are added. */
export const fetchSuggestedActivitiesSuccess = defineAction(
  type('FETCH_SUGGESTED_ACTIVITIES_SUCCESS'),
  (activities: readonly Activity[], forceReset: boolean = false) => ({ activities, forceReset }),
);
export const fetchSuggestedActivitiesFailed = defineAction(type('FETCH_SUGGESTED_ACTIVITIES_FAILED'));
export const fetchSuggestedArticlesInit = defineAction(type('FETCH_SUGGESTED_ARTICLES_INIT'));
export const fetchSuggestedArticlesPageSuccess = defineAction(
  type('FETCH_SUGGESTED_ARTICLES_PAGE_SUCCESS'),
  (page: { articles: readonly SuggestedArticle[]; next: number | null }) => page,
);
export const fetchSuggestedArticlesSuccess = defineAction(type('FETCH_SUGGESTED_ARTICLES_SUCCESS'));
export const fetchSuggestedArticlesFailed = defineAction(type('FETCH_SUGGESTED_ARTICLES_FAILED'));
export const notEnrolledInProgram = defineAction(type('NOT_ENROLLED_IN_PROGRAM'));
export const completeOnboardingActivity = defineAction(type('COMPLETE_ONBOARDING_ACTIVITY'), (id: number) => ({ id }));
/** No screen uses this yet. @unread */
export const completeOngoingActivity = defineAction(type('COMPLETE_ONGOING_ACTIVITY'), (id: number) => ({ id }));

/**
 * A function rather than a constant, so that the lists are read when the reducer is called without
 * a state, not as soon as the module is imported.
 */
const initialState = (): ActivitiesState => ({
  status: ActivitiesStatus.IDLE,
  onboardingActivities: ActivitiesDBService.getOnboardingActivitiesSync(),
  ongoingActivities: ActivitiesDBService.getOngoingActivitiesSync(),
  programActivities: [],
  fetchedOnboardingAndOngoingActivitesTimestamp: null,
  isEnrolledInProgram: false,
  suggestedArticlesFetchedPage: 0,
  completedOnboardingActivitiesById: {},
  completedOngoingActivitiesById: {},
  completedActivityTimestamp: null,
});

/** Each id appears in one list only. An activity that is already in the state isn't updated until the next start. */
function merge(state: ActivitiesState, received: readonly Activity[], forceReset: boolean) {
  // An activity whose track is neither of the two ends up in neither list.
  const of = (track: ActivityTrack) => received.filter((activity) => activity.track === track);
  const [onboarding, ongoing] = [of(ActivityTrack.ONBOARDING), of(ActivityTrack.ONGOING)];
  if (forceReset) {
    return { onboardingActivities: onboarding, ongoingActivities: ongoing };
  }
  // Both lists share this set, and the onboarding list is filtered first, so an id that occurs in
  // both stays there. With onboarding [1, 2] and ongoing [3] in the state, receiving 3 as
  // onboarding and 1 and 4 as ongoing gives [1, 2, 3] and [4].
  const seen = new Set<number>();
  // `add` returns the set, which is truthy, so the first occurrence passes and later ones don't.
  // The state's activities come first in each list, which is why they win over received copies in
  // the same list.
  const onlyOnce = ({ id }: Activity) => !seen.has(id) && seen.add(id);
  return {
    onboardingActivities: [...state.onboardingActivities, ...onboarding].filter(onlyOnce),
    ongoingActivities: [...state.ongoingActivities, ...ongoing].filter(onlyOnce),
  };
}

/**
 * Returns just the fields that change, or `undefined` for an action that has no effect on this
 * slice.
 */
function changesOf(state: ActivitiesState, action: AppAction): Partial<ActivitiesState> | undefined {
  if (fetchSuggestedActivities.match(action) || fetchSuggestedArticlesInit.match(action)) {
    return { status: ActivitiesStatus.LOADING };
  }
  if (fetchSuggestedActivitiesSuccess.match(action)) {
    return {
      ...merge(state, action.activities, action.forceReset),
      status: ActivitiesStatus.IDLE,
      fetchedOnboardingAndOngoingActivitesTimestamp: Math.floor(serverNowMs() / 1000),
    };
  }
  if (fetchSuggestedActivitiesFailed.match(action) || fetchSuggestedArticlesFailed.match(action)) {
    return { status: ActivitiesStatus.ERROR };
  }
  if (fetchSuggestedArticlesPageSuccess.match(action)) {
    // Pages are appended in the order in which they arrive. `status` is left alone here: it stays
    // `LOADING` between pages until `fetchSuggestedArticlesSuccess` ends the whole download.
    return {
      programActivities: [...state.programActivities, ...action.articles],
      suggestedArticlesFetchedPage: action.next,
      isEnrolledInProgram: true,
    };
  }
  if (fetchSuggestedArticlesSuccess.match(action)) {
    return { status: ActivitiesStatus.IDLE };
  }
  if (notEnrolledInProgram.match(action)) {
    return { isEnrolledInProgram: false };
  }
  if (completeOnboardingActivity.match(action)) {
    // Completing the same id again leaves the set's content as it was but renews the timestamp.
    return {
      completedActivityTimestamp: nowMs(),
      completedOnboardingActivitiesById: { ...state.completedOnboardingActivitiesById, [action.id]: true },
    };
  }
  return completeOngoingActivity.match(action)
    ? {
        completedActivityTimestamp: nowMs(),
        completedOngoingActivitiesById: { ...state.completedOngoingActivitiesById, [action.id]: true },
      }
    : undefined;
}

export function activities(state: ActivitiesState = initialState(), action: AppAction): ActivitiesState {
  // Without changes, the same object is returned, so selectors don't see a new state after
  // unrelated actions.
  const changes = changesOf(state, action);
  return changes ? { ...state, ...changes } : state;
}
