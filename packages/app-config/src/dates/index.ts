import { now } from '@kelvo/platform/clock';

export { writeDate } from './writeDate';

const twoDigits = (part: number) => String(part).padStart(2, '0');

/** "2026-03-08", in local time. */
export const formatDate = (date: Date): string => `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** In milliseconds; negative when `a` is the earlier one. */
export const dateDifference = (a: Date | string | number, b: Date | string | number): number =>
  new Date(a).getTime() - new Date(b).getTime();

/** When this run began. It stays, so that a program's day doesn't change under the reader's eyes. */
export const dateToday: Date = now();
