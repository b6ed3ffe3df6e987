/*
 * Runs the `overviews` reducer in a store and checks the open details, the memoised Monday and the
 * selected types. The tests share one store that is not reset, so each starts from the state that
 * the one before it left.
 */
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';

import {
  getMondayFromSelectedDaySelector,
  hideDetailViewActionCreator,
  isDetailViewVisible,
  overviews,
  showDetailViewActionCreator,
  updateSelectedDayActionCreator,
  updateSelectedTrackingTypeActionCreator,
} from './overviewsSlice';

const store = createStore(combineReducers({ overviews }));
const isOpen = () => isDetailViewVisible(store.getState().overviews.detailViewDayIndex);

// Has to stay the first test, because it expects the details to be closed initially.
test('the details of a day can be opened, also for Monday (index 0), and close when another day is selected', () => {
  expect(isOpen()).toBe(false);
  store.dispatch(showDetailViewActionCreator(0));
  expect(isOpen()).toBe(true);
  store.dispatch(updateSelectedDayActionCreator(new Date(2026, 4, 5, 4)));
  expect(isOpen()).toBe(false);
  store.dispatch(showDetailViewActionCreator(3));
  store.dispatch(hideDetailViewActionCreator());
  expect(isOpen()).toBe(false);
});

test('the Monday stays the same object until another day is selected', () => {
  store.dispatch(updateSelectedDayActionCreator(new Date(2026, 4, 5, 4)));
  const monday = getMondayFromSelectedDaySelector(store.getState());
  store.dispatch(showDetailViewActionCreator(3));
  // `toBe` compares identity: opening the details replaces the state object but keeps
  // `selectedDay`, so the selector has no reason to compute again.
  expect(getMondayFromSelectedDaySelector(store.getState())).toBe(monday);
  store.dispatch(updateSelectedDayActionCreator(new Date(2026, 4, 6, 4)));
  // 5 and 6 May 2026 are in the same week. The Monday is computed again but is still 4 May, hence
  // `toEqual`.
  expect(getMondayFromSelectedDaySelector(store.getState())).toEqual(monday);
});

test('the week and the month each have their own selected type', () => {
  store.dispatch(updateSelectedTrackingTypeActionCreator('bowelMovements', 'weekly'));
  store.dispatch(updateSelectedTrackingTypeActionCreator('mood', 'monthly'));
  // The day has no selected type, so the reducer must leave both others as they are.
  store.dispatch(updateSelectedTrackingTypeActionCreator('skin', 'daily'));
  expect(store.getState().overviews).toMatchObject({ weeklySelectedTrackingType: 'bowelMovements', monthlySelectedTrackingType: 'mood' });
});
