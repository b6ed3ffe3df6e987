import { createSelector } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useSelector } from 'react-redux';

import { type WithFoodItems } from '../../FoodDatabase';
import { type WithTracking } from '../../Tracking';
import { getDays } from '../model/periods';
import { getBeginningOfMonthFromSelectedDaySelector, getMondayFromSelectedDaySelector, type WithOverviews } from '../overviewsSlice';
import { type PeriodOverview } from '../overviewsTypes';

const firstDaySelectors = { weekly: getMondayFromSelectedDaySelector, monthly: getBeginningOfMonthFromSelectedDaySelector };

const daysSelector = (overview: PeriodOverview) =>
  createSelector(
    [
      (state: WithOverviews) => firstDaySelectors[overview](state).getTime(),
      ({ tracking }: WithTracking) => tracking.lastTimeTrackingDBModified.getTime(),
      ({ foodItems }: WithFoodItems) => foodItems.timestamp,
    ],
    (first) => getDays(overview, new Date(first)),
  );

/**
 * The days that the overview shows. The array is a new one after each change of the journal and after a download of foods, to which meals
 * refer. So everything that is memoised by this array is read again.
 */
export function useDays(overview: PeriodOverview): readonly Date[] {
  const [selectDays] = useState(() => daysSelector(overview));
  return useSelector(selectDays);
}
