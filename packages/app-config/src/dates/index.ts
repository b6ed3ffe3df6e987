import { now } from '@kelvo/platform/clock';

/** Writes at least two digits: "07". */
export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "2026-03-08", in local time. */
export const formatDate = (date: Date): string => `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** Parses "2026-03-08" as local time. Without the "T00:00", it would be UTC: the previous evening in America. */
export const dayFrom = (text: string): Date => new Date(`${text}T00:00`);

/** In milliseconds; negative when `a` is the earlier one. */
export const dateDifference = (a: Date | string | number, b: Date | string | number): number =>
  new Date(a).getTime() - new Date(b).getTime();

/** The time when the app was started. It is not updated, so that the day of a program doesn't change while the user is reading. */
export const dateToday: Date = now();

/** Formats a date in local time with a pattern such as "DD. MMMM YYYY". The names of months and weekdays are in the given language. */
export function writeDate(date: Date, form: string, locale: string): string {
  const name = (options: Intl.DateTimeFormatOptions) => date.toLocaleDateString(locale, options);
  const parts: Record<string, () => string> = {
    YYYY: () => String(date.getFullYear()),
    YY: () => String(date.getFullYear()).slice(-2),
    MMMM: () => name({ month: 'long' }),
    MMM: () => name({ month: 'short' }),
    MM: () => twoDigits(date.getMonth() + 1),
    M: () => String(date.getMonth() + 1),
    dddd: () => name({ weekday: 'long' }),
    ddd: () => name({ weekday: 'short' }),
    DD: () => twoDigits(date.getDate()),
    D: () => String(date.getDate()),
    HH: () => twoDigits(date.getHours()),
    H: () => String(date.getHours()),
    mm: () => twoDigits(date.getMinutes()),
  };
  return form.replaceAll(/YYYY|YY|M{1,4}|d{3,4}|DD?|HH?|mm/g, (token) => parts[token]?.() ?? token);
}
