/*
 * Keeps the points and the streak in step with the journal. After each save with entries to post,
 * one epic adds the points of those entries and another reads the streak again. A restored journal
 * arrives in pages, so its totals are computed once, after the last page.
 */
import { filter, map, mergeMap } from 'rxjs';

import { getTrackingDataPageSuccessActionCreator, type WithAccountRestoration } from '../Account';
import { type AppEpic, on, saveTrackingDataSuccessActionCreator } from '../Effects';
import { refreshFavouriteMealItemAndFoodPicturesActionCreator } from '../Tracking';
import {
  addTotalPointsActionCreator,
  refreshTotalPointsActionCreator,
  setStreakLengthActionCreator,
  setTotalPointsActionCreator,
} from './gamificationSlice';
import { calculatePointsFromTrackingData } from './model/trackingPoints';

/**
 * Adds to the running total instead of summing the whole journal again. A second action for the
 * same entries would therefore count them twice.
 */
const adjustTotalTrackingPointsEpic: AppEpic = (actions) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator),
    filter(({ trackingDataToPost }) => trackingDataToPost.length > 0),
    map(({ trackingDataToPost }) => addTotalPointsActionCreator(calculatePointsFromTrackingData(trackingDataToPost))),
  );

/**
 * The action creator reads the journal when it is called, so it must be called after the save,
 * inside `map`.
 */
const setStreakLengthEpic: AppEpic = (actions) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator),
    filter(({ trackingDataToPost }) => trackingDataToPost.length > 0),
    map(() => setStreakLengthActionCreator()),
  );

/** Recomputes everything that depends on a restored journal. The total points come first: the achievements are computed from them. */
const restoredJournalEpic: AppEpic<WithAccountRestoration> = (actions, state) =>
  actions.pipe(
    on(getTrackingDataPageSuccessActionCreator),
    filter(({ next }) => next === null && state.value.accountRestoration.hasNewEntries),
    mergeMap(() => [
      setTotalPointsActionCreator(),
      refreshTotalPointsActionCreator(),
      refreshFavouriteMealItemAndFoodPicturesActionCreator(),
      setStreakLengthActionCreator(),
    ]),
  );

/**
 * `restoredJournalEpic` needs the `accountRestoration` slice, which sets the state type for the
 * whole list.
 */
export const gamificationEpics: readonly AppEpic<WithAccountRestoration>[] = [
  adjustTotalTrackingPointsEpic,
  setStreakLengthEpic,
  restoredJournalEpic,
];
