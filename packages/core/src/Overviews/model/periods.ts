import { getChangeOverTimeForDate } from '@kelvo/database';

import { type OverviewsEnum } from '../overviewsTypes';

/** The start of the journal day for a calendar day. `day` may lie outside the month, as in `new Date()`. */
const journalDay = (year: number, month: number, day: number): Date => getChangeOverTimeForDate(new Date(year, month, day, 12));

export const daysLater = (day: Date, days: number): Date => journalDay(day.getFullYear(), day.getMonth(), day.getDate() + days);

/** The Monday of the day's week. */
export const getMondayFromSelectedDay = (day: Date): Date => daysLater(day, -((day.getDay() + 6) % 7));

export const getBeginningOfMonthFromSelectedDay = (day: Date): Date => journalDay(day.getFullYear(), day.getMonth(), 1);

/** The first and the last day that an overview shows. */
export function getPeriod(overview: OverviewsEnum, selectedDay: Date): [first: Date, last: Date] {
  if (overview === 'weekly') {
    const monday = getMondayFromSelectedDay(selectedDay);
    return [monday, daysLater(monday, 6)];
  }
  return overview === 'monthly'
    ? [getBeginningOfMonthFromSelectedDay(selectedDay), journalDay(selectedDay.getFullYear(), selectedDay.getMonth() + 1, 0)]
    : [selectedDay, selectedDay];
}

/** The starts of all journal days that an overview shows. */
export function getDays(overview: OverviewsEnum, selectedDay: Date): Date[] {
  const [first, last] = getPeriod(overview, selectedDay);
  const days = [first];
  for (let day = daysLater(first, 1); day <= last; day = daysLater(day, 1)) {
    days.push(day);
  }
  return days;
}

/** The indices of the Saturdays and Sundays among `count` days from `first` on. */
export const weekendCells = (first: Date, count: number): number[] =>
  Array.from({ length: count }, (_, cell) => cell).filter((cell) => (first.getDay() + cell) % 7 === 0 || (first.getDay() + cell) % 7 === 6);

/** The same day of another month, or its last day if it is too short. Otherwise, a step from 31 January would skip February. */
function monthsLater(day: Date, months: number): Date {
  const [year, month] = [day.getFullYear(), day.getMonth() + months];
  const lastDay = journalDay(year, month + 1, 0).getDate();
  return journalDay(year, month, Math.min(day.getDate(), lastDay));
}

/** The day that is selected by the arrows next to the date. */
export const getNeighbouringDay = (overview: OverviewsEnum, selectedDay: Date, direction: 1 | -1): Date =>
  overview === 'monthly' ? monthsLater(selectedDay, direction) : daysLater(selectedDay, direction * (overview === 'weekly' ? 7 : 1));

/** True if the selected day is before `today`, whether a day, a week or a month is shown. */
export const isNextButtonEnabled = (selectedDay: Date, today: Date): boolean => daysLater(selectedDay, 1) <= today;

/** Converts the start of a journal day from another time zone, up to eleven hours away. Returns `today` if it hasn't begun here yet. */
export function sameDayHere(start: Date, today: Date): Date {
  const day = getChangeOverTimeForDate(new Date(start.getTime() + 11 * 3600_000));
  return day > today ? today : day;
}
