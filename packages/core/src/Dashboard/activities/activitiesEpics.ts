import { catchError, defer, EMPTY, filter, from, map, mergeMap, of, takeUntil, timeout } from 'rxjs';

import { accountInfoUpdateSuccess } from '../../Account';
import { type AppEpic, authenticateSuccess, on, userChanged } from '../../Effects';
import { ActivitiesDBService } from './ActivitiesDBService';
import {
  completeOnboardingActivity,
  fetchSuggestedActivities,
  fetchSuggestedActivitiesFailed,
  fetchSuggestedActivitiesSuccess,
  fetchSuggestedArticlesFailed,
  fetchSuggestedArticlesInit,
  fetchSuggestedArticlesPageSuccess,
  fetchSuggestedArticlesSuccess,
  notEnrolledInProgram,
  type WithActivities,
} from './activitiesSlice';
import { ActivityType } from './activityTypes';

const ANSWER_TIME_MS = 5500;
const PAGE_SIZE = 50;

type Epic = AppEpic<WithActivities & { app: { localeChanged: boolean } }>;

/** Only a signed-in user has activities. */
const fetchSuggestedActivitiesInitEpic: Epic = (actions) =>
  actions.pipe(
    on(authenticateSuccess),
    map(() => fetchSuggestedActivities()),
  );

/** Requests only what has changed. After a language change, requests all activities, which then replace those in the state. */
const fetchSuggestedActivitiesEpic: Epic = (actions, state, { server }) =>
  actions.pipe(
    on(fetchSuggestedActivities),
    mergeMap(() => {
      const { localeChanged } = state.value.app;
      const since = localeChanged ? null : state.value.activities.fetchedOnboardingAndOngoingActivitesTimestamp;
      return defer(() => server.getSuggestedActivities(since)).pipe(
        timeout(ANSWER_TIME_MS),
        takeUntil(actions.pipe(on(userChanged))),
        mergeMap(({ data }) => ActivitiesDBService.createMany(data)),
        map((activities) => fetchSuggestedActivitiesSuccess(activities, localeChanged)),
        catchError(() => of(fetchSuggestedActivitiesFailed())),
      );
    }),
  );

const fetchSuggestedArticlesInitEpic: Epic = (actions) =>
  actions.pipe(
    on(authenticateSuccess),
    map(() => fetchSuggestedArticlesInit()),
  );

/** Each received page triggers the request for the next one. After a failure, the next sign-in continues with the missing page. */
const fetchSuggestedArticlesPageEpic: Epic = (actions, state, { server }) =>
  actions.pipe(
    on(fetchSuggestedArticlesInit, fetchSuggestedArticlesPageSuccess),
    mergeMap(() => {
      const page = state.value.activities.suggestedArticlesFetchedPage;
      if (page === null) {
        return EMPTY;
      }
      return from(server.getSuggestedArticles({ limit: PAGE_SIZE, offset: page * PAGE_SIZE })).pipe(
        timeout(ANSWER_TIME_MS),
        map(({ status, data }) =>
          status === 204
            ? notEnrolledInProgram()
            : fetchSuggestedArticlesPageSuccess({ articles: data.results, next: data.next ? page + 1 : null }),
        ),
        catchError(() => of(fetchSuggestedArticlesFailed())),
        takeUntil(actions.pipe(on(userChanged))),
      );
    }),
  );

const fetchSuggestedArticlesSuccessEpic: Epic = (actions) =>
  actions.pipe(
    on(fetchSuggestedArticlesPageSuccess, notEnrolledInProgram),
    filter((action) => notEnrolledInProgram.match(action) || action.next === null),
    map(() => fetchSuggestedArticlesSuccess()),
  );

/** Completes the activity "enter your e-mail" once the user has entered an address. */
const enterEmailActivityEpic: Epic = (actions, state) =>
  actions.pipe(
    on(accountInfoUpdateSuccess),
    mergeMap(({ accountInfo }) => {
      const { onboardingActivities, completedOnboardingActivitiesById: completed } = state.value.activities;
      const tasks = onboardingActivities.filter(({ action }) => action === ActivityType.ENTER_EMAIL);
      const [first] = tasks;
      return accountInfo.unverifiedEmail && first && tasks.some(({ id }) => !completed[id]) ? [completeOnboardingActivity(first.id)] : [];
    }),
  );

export const activitiesEpics: readonly Epic[] = [
  fetchSuggestedActivitiesInitEpic,
  fetchSuggestedActivitiesEpic,
  fetchSuggestedArticlesInitEpic,
  fetchSuggestedArticlesPageEpic,
  fetchSuggestedArticlesSuccessEpic,
  enterEmailActivityEpic,
];
