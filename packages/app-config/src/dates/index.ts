import { now } from '@kelvo/platform/clock';

/** As clocks and calendars write it: "07". */
export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "2026-03-08", in local time. */
export const formatDate = (date: Date): string => `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** Back from such a text. Read as it stands, it would be the evening before in America. */
export const dayFrom = (text: string): Date => new Date(`${text}T00:00`);

/** In milliseconds; negative when `a` is the earlier one. */
export const dateDifference = (a: Date | string | number, b: Date | string | number): number =>
  new Date(a).getTime() - new Date(b).getTime();

/** When this run began. It stays, so that a program's day doesn't change under the reader's eyes. */
export const dateToday: Date = now();

/** Writes the local time in a form such as "DD. MMMM YYYY", with the names of months and weekdays in the given language. */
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
