import { getChangeOverTimeForDate } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';

import { type FoodInsightsOptions } from '../dashboardTypes';

/** Goes back by calendar days and keeps the hour. Subtracting multiples of 24 hours would be wrong when the clocks change. */
export const daysBefore = (date: Date, days: number): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() - days, date.getHours());

const BEGINNING = new Date('1997-01-01');

/** The time frame that the server evaluates. The predefined ones don't include today. */
export function getFoodInsightsTimeFrameFromSettings(options: FoodInsightsOptions): { start: Date; end: Date } {
  const end = daysBefore(getChangeOverTimeForDate(now()), 1);
  if (options.isAllTimeActive) {
    return { start: BEGINNING, end };
  }
  if (options.isLast30DaysActive) {
    return { start: daysBefore(end, 30), end };
  }
  return options.isLast7DaysActive ? { start: daysBefore(end, 7), end } : { start: options.start, end: options.end };
}
