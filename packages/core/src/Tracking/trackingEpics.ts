import { didRemoveEmptyImagesFromMealItemsKey } from '@kelvo/app-config/constants';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import {
  compareWithDownload,
  getMealItemImageUrisToSync,
  getMealItemsToSync,
  getTrackingDataToSync,
  removeEmptyImagesFromMealItems,
} from '@kelvo/database';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { bufferCount, concat, concatMap, delay, exhaustMap, filter, from, ignoreElements, map, mergeMap, of, take, tap } from 'rxjs';

import { getTrackingDataPageSuccessActionCreator, getTrackingDataRetryActionCreator } from '../Account';
import { type AppEpic, authenticateSuccess, on } from '../Effects';
import { filterMedicationSearchResultsEpic } from './medicationSearchEpic';
import { saveEdit } from './model/saveEdit';
import {
  postFavouriteMealItemActionActionCreator,
  postFavouriteMealItemFailedActionCreator,
  postFavouriteMealItemSuccessActionCreator,
  postTrackingDataActionCreator,
  postTrackingDataSuccessActionCreator,
  removeEmptyImagesFromMealItemsFailed,
  removeEmptyImagesFromMealItemsSuccess,
  saveTrackingDataActionCreator,
  saveTrackingDataFailedActionCreator,
  saveTrackingDataSuccessActionCreator,
  syncTrackingDataNotNeeded,
  updateLastTimeTrackingDBChangedActionCreator,
} from './trackingActions';
import { CHUNK_SIZE, sendEntry, sendMealItem, sendWaitingPhoto } from './trackingApi';
import { type WithTracking } from './trackingTypes';

const CHUNK_PAUSE_MS = 1000;
/** The number of parallel retries of meals or photos. Low, because they compete with everything else that the app loads at its start. */
const AT_ONCE = 4;

/** Ignores further save actions while a save is running: epics that count saves would otherwise count it twice. */
const saveTrackingDataEpic: AppEpic<WithTracking> = (actions, state) =>
  actions.pipe(
    on(saveTrackingDataActionCreator),
    exhaustMap(async ({ removesEntries }) => {
      try {
        const { saved, isPhotoMissing } = await saveEdit(state.value.tracking, removesEntries);
        return saveTrackingDataSuccessActionCreator(saved, isPhotoMissing);
      } catch (error) {
        SentryUtil.captureException(error, { extra: { step: 'saveTrackingData' } });
        return saveTrackingDataFailedActionCreator();
      }
    }),
  );

const postTrackingDataEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator, postTrackingDataActionCreator),
    mergeMap(({ trackingDataToPost }) =>
      concat(
        from(trackingDataToPost).pipe(
          bufferCount(CHUNK_SIZE),
          concatMap((chunk) => from(Promise.all(chunk.map((entry) => sendEntry(server, entry)))).pipe(delay(CHUNK_PAUSE_MS))),
          filter((uploads) => uploads.includes('replaced')),
          map(() => updateLastTimeTrackingDBChangedActionCreator()),
        ),
        of(postTrackingDataSuccessActionCreator()),
      ),
    ),
  );

/** Retries the upload of entries that have not reached the server, deleted ones included. */
const syncTrackingDataEpic: AppEpic = (actions) =>
  actions.pipe(
    on(authenticateSuccess),
    map(() => {
      const waiting = getTrackingDataToSync();
      return waiting.length > 0 ? postTrackingDataActionCreator(waiting) : syncTrackingDataNotNeeded();
    }),
  );

const postMealItemEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(postFavouriteMealItemActionActionCreator),
    mergeMap(async ({ mealItem, operation }) => {
      try {
        await sendMealItem(server, mealItem);
      } catch {
        return postFavouriteMealItemFailedActionCreator(); // `needsSync` stays true, so the upload is retried later
      }
      if (mealItem.imagePath) {
        void sendWaitingPhoto(server, mealItem.imagePath); // not if the user has deleted the favourite in the meantime
      }
      const changed = operation ? 'update' : 'create';
      return postFavouriteMealItemSuccessActionCreator(mealItem.isFavourite ? changed : 'delete');
    }),
  );

/** Removes waiting photos whose file is empty, before the failed uploads are retried. */
const removeEmptyImagesFromMealItemsIfNeededEpic: AppEpic = (actions) =>
  actions.pipe(
    on(authenticateSuccess),
    mergeMap(async () => {
      try {
        const hasRun = await plainStore.get(didRemoveEmptyImagesFromMealItemsKey);
        await Promise.all([removeEmptyImagesFromMealItems(), plainStore.set(didRemoveEmptyImagesFromMealItemsKey, hasRun ? '2' : 'true')]);
        return removeEmptyImagesFromMealItemsSuccess();
      } catch (error) {
        SentryUtil.captureException(error, { extra: { step: 'removeEmptyImages' } });
        return removeEmptyImagesFromMealItemsFailed();
      }
    }),
  );

const syncMealItemsEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(removeEmptyImagesFromMealItemsSuccess),
    mergeMap(() => getMealItemsToSync()),
    mergeMap((meal) => sendMealItem(server, meal).catch(() => undefined), AT_ONCE),
    ignoreElements(),
  );

const syncMealItemsImageUrisEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(removeEmptyImagesFromMealItemsSuccess),
    mergeMap(() => getMealItemImageUrisToSync()),
    mergeMap((photoName) => sendWaitingPhoto(server, photoName), AT_ONCE),
    ignoreElements(),
  );

/** After each sign-in, the journal is downloaded page by page. The screens that show it reload after each page. */
const showRestoredTrackingDataEpic: AppEpic = (actions) =>
  actions.pipe(
    on(getTrackingDataPageSuccessActionCreator),
    map(() => updateLastTimeTrackingDBChangedActionCreator()),
  );

/**
 * The downloaded journal doesn't list entries that another device has deleted. Local entries that are missing from it are therefore
 * uploaded again: the server's answer tells whether they were deleted.
 */
const askForMissingEntriesEpic: AppEpic = (actions) =>
  actions.pipe(
    on(getTrackingDataRetryActionCreator),
    exhaustMap(() => {
      const comparison = compareWithDownload();
      return actions.pipe(
        on(getTrackingDataPageSuccessActionCreator),
        tap(({ trackingData }) => comparison.add(trackingData)),
        filter(({ next }) => next === null),
        take(1),
        map(() => comparison.takeMissing()),
        filter((missing) => missing.length > 0),
        map((missing) => postTrackingDataActionCreator(missing)),
      );
    }),
  );

export const trackingEpics: readonly AppEpic<WithTracking>[] = [
  postTrackingDataEpic,
  saveTrackingDataEpic,
  syncTrackingDataEpic,
  removeEmptyImagesFromMealItemsIfNeededEpic,
  syncMealItemsEpic,
  syncMealItemsImageUrisEpic,
  showRestoredTrackingDataEpic,
  askForMissingEntriesEpic,
  postMealItemEpic,
  filterMedicationSearchResultsEpic,
];
