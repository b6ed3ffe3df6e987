import { now } from '@kelvo/platform/clock';

import { twoDigits } from './writeDate';

export { twoDigits, writeDate } from './writeDate';

/** Of 24 hours. A calendar day has another length when the clocks are changed. */
export const DAY_MS = 86_400_000;

/** "2026-03-08", in local time. */
export const formatDate = (date: Date): string => `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** Back from such a text. Read as it stands, it would be the evening before in America. */
export const dayFrom = (text: string): Date => new Date(`${text}T00:00`);

/** In milliseconds; negative when `a` is the earlier one. */
export const dateDifference = (a: Date | string | number, b: Date | string | number): number =>
  new Date(a).getTime() - new Date(b).getTime();

/** When this run began. It stays, so that a program's day doesn't change under the reader's eyes. */
export const dateToday: Date = now();
