import { getChangeOverTimeForDate } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';

import { type FoodInsightsOptions } from '../dashboardTypes';

/** By the calendar, at the same time of day: when the clocks change, a day doesn't last 24 hours. */
export const daysBefore = (date: Date, days: number): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() - days, date.getHours());

const BEGINNING = new Date('1997-01-01');

/** What the server looks at. Of the ready-made time frames, today is never a part. */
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
