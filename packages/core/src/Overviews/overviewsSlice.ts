import { getChangeOverTimeForDate } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';
import { createSelector } from '@reduxjs/toolkit';

import { type AppAction, defineAction } from '../Effects';
import { getBeginningOfMonthFromSelectedDay, getMondayFromSelectedDay } from './model/periods';
import { type OverviewsEnum, type OverviewTrackingType } from './overviewsTypes';

/** The state that the overviews of the day, the week and the month share. It isn't persisted. */
export interface OverviewsState {
  /** The start of a journal day. The week and the month that contain it are shown. */
  selectedDay: Date;
  /** Undefined after the user has disabled all categories. */
  weeklySelectedTrackingType: OverviewTrackingType | undefined;
  monthlySelectedTrackingType: OverviewTrackingType | undefined;
  /** The day of the shown week, from Monday = 0, whose details are open. */
  detailViewDayIndex: number | undefined;
}
export interface WithOverviews {
  overviews: OverviewsState;
}

const type = <const Name extends string>(name: Name) => `[overviews] ${name}` as const;

export const updateSelectedDayActionCreator = defineAction(type('UPDATE_SELECTED_DAY'), (selectedDay: Date) => ({ selectedDay }));
export const updateSelectedTrackingTypeActionCreator = defineAction(
  type('UPDATE_SELECTED_TRACKING_TYPE'),
  (selectedTrackingType: OverviewTrackingType | undefined, overviewType: OverviewsEnum) => ({ selectedTrackingType, overviewType }),
);
export const showDetailViewActionCreator = defineAction(type('SHOW_DETAIL_VIEW'), (day: number) => ({ day }));
export const hideDetailViewActionCreator = defineAction(type('HIDE_DETAIL_VIEW'));

const initialState = (): OverviewsState => ({
  selectedDay: getChangeOverTimeForDate(now()),
  weeklySelectedTrackingType: 'food',
  monthlySelectedTrackingType: 'water',
  detailViewDayIndex: undefined,
});

export function overviews(state: OverviewsState = initialState(), action: AppAction): OverviewsState {
  if (updateSelectedDayActionCreator.match(action)) {
    return { ...state, selectedDay: action.selectedDay, detailViewDayIndex: undefined };
  }
  if (updateSelectedTrackingTypeActionCreator.match(action)) {
    const { overviewType, selectedTrackingType } = action;
    if (overviewType === 'weekly') {
      return { ...state, weeklySelectedTrackingType: selectedTrackingType };
    }
    return overviewType === 'monthly' ? { ...state, monthlySelectedTrackingType: selectedTrackingType } : state;
  }
  if (showDetailViewActionCreator.match(action)) {
    return { ...state, detailViewDayIndex: action.day };
  }
  return hideDetailViewActionCreator.match(action) ? { ...state, detailViewDayIndex: undefined } : state;
}

export const isDetailViewVisible = (detailViewDayIndex: number | undefined): boolean => detailViewDayIndex !== undefined;

export const getSelectedDayFromStateSelector = ({ overviews: { selectedDay } }: WithOverviews): Date => selectedDay;

// Memoised: they return the same `Date` object until another day is selected, so that charts don't re-render.
export const getMondayFromSelectedDaySelector = createSelector([getSelectedDayFromStateSelector], getMondayFromSelectedDay);
export const getBeginningOfMonthFromSelectedDaySelector = createSelector(
  [getSelectedDayFromStateSelector],
  getBeginningOfMonthFromSelectedDay,
);
