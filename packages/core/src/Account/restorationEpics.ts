/*
 * Restores the journal and the user's own foods from the server into the local database. Both
 * epics feed themselves through the actions they emit: a finished page asks for the next one, and
 * a failure asks again. Data is saved before success is reported, so a failed write is downloaded
 * again, too. The journal's position lives in the state, not here.
 */
import { localDatabase, restoreCustomFoodItems, saveTrackingDataToRealm } from '@kelvo/database';
import { catchError, delay, from, mergeMap, of } from 'rxjs';

import { type AppEpic, on } from '../Effects';
import { getUserMetadataSuccess } from './accountInfoSlice';
import {
  getCustomFoodItemsActionRetryCreator,
  getCustomFoodItemsSuccessActionCreator,
  getTrackingDataPageFailed,
  getTrackingDataPageSuccessActionCreator,
  getTrackingDataRetryActionCreator,
  type WithAccountRestoration,
} from './restorationSlice';

const PAGE_SIZE = 750;
const RETRY_DELAY_MS = 4000;

/** Downloads the whole journal, page by page. A failed page is retried. */
const getTrackingDataPageEpic: AppEpic<WithAccountRestoration> = (actions, state, { server }) =>
  actions.pipe(
    on(getTrackingDataRetryActionCreator, getTrackingDataPageSuccessActionCreator, getTrackingDataPageFailed),
    mergeMap((action) => {
      // After page 0 the reducer has stored 1, so this request starts at entry 750. A failure
      // leaves the number alone, and the same page is requested again.
      const page = state.value.accountRestoration.trackingDataPage;
      if (page === null) {
        return [];
      }
      // The request itself leaves at once; only the handling of its answer is held back, by 4
      // seconds after a retry or a failure.
      const wait = getTrackingDataPageSuccessActionCreator.match(action) ? 0 : RETRY_DELAY_MS;
      return from(server.getTrackingData({ limit: PAGE_SIZE, offset: page * PAGE_SIZE })).pipe(
        catchError(() => of(undefined)),
        delay(wait), // must come after `catchError`, so that a failure waits, too
        mergeMap(async (answer) => {
          if (!answer) {
            return getTrackingDataPageFailed();
          }
          const { results, next } = answer.data;
          // The count must be taken before saving: 1000 entries before and 1050 after mean that
          // the page brought something new.
          const known = localDatabase.objects('TrackingData').length;
          await saveTrackingDataToRealm(results);
          const hasNewEntries = localDatabase.objects('TrackingData').length > known;
          return getTrackingDataPageSuccessActionCreator(next ? page + 1 : null, results, hasNewEntries);
        }),
        catchError(() => of(getTrackingDataPageFailed())),
      );
    }),
  );

/** Downloads the foods that the user has added themselves. */
const getCustomFoodItemsEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(getUserMetadataSuccess, getCustomFoodItemsActionRetryCreator),
    mergeMap((action) =>
      from(server.getCustomFoodItems()).pipe(
        mergeMap(async ({ status, data }) => {
          // Axios also resolves for other 2xx answers, such as 204; throwing sends them to the
          // retry below.
          if (status !== 200) {
            throw new Error(`The own foods answered ${status}`);
          }
          await restoreCustomFoodItems(data);
          return getCustomFoodItemsSuccessActionCreator(data);
        }),
        catchError(() => of(getCustomFoodItemsActionRetryCreator())),
        delay(getCustomFoodItemsActionRetryCreator.match(action) ? RETRY_DELAY_MS : 0),
      ),
    ),
  );

export const restorationEpics: readonly AppEpic<WithAccountRestoration>[] = [getCustomFoodItemsEpic, getTrackingDataPageEpic];
