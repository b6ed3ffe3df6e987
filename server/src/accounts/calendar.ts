import { type ServerContext } from '../context';
import { type Account } from './accountTypes';

export const DAY_MS = 86400_000;

/** By their zones: making one takes a hundred times as long as using it, and a journal has thousands of entries. */
const calendars = new Map<string, Intl.DateTimeFormat>();

/** The calendar day of a moment on clocks of this zone, such as "2026-03-10". */
export function dayIn(timeZone: string, moment: number): string {
  const calendar = calendars.get(timeZone) ?? new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short' });
  calendars.set(timeZone, calendar);
  return calendar.format(moment);
}

const DAY_STARTS_AT = 4;

/** The day to which the app's journal counts a moment: it ends at four in the morning. */
export const journalDayIn = (timeZone: string, moment: number): string => dayIn(timeZone, moment - (DAY_STARTS_AT * DAY_MS) / 24);

export const later = (day: string, days: number) => new Date(Date.parse(day) + days * DAY_MS).toISOString().slice(0, 10);
export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY_MS;

export function zoneOf({ metadata }: Account): string {
  const zone = typeof metadata.timezone === 'string' ? metadata.timezone : '';
  try {
    return new Intl.DateTimeFormat('en', { timeZone: zone }).resolvedOptions().timeZone;
  } catch {
    return 'Europe/Berlin'; // where most users live
  }
}

/** The day that the user's clock shows. */
export const todayOf = (context: ServerContext, account: Account): string => dayIn(zoneOf(account), context.now().getTime());
