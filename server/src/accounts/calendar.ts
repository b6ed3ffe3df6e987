import { type ServerContext } from '../context';
import { type Account } from './accountTypes';

export const DAY_MS = 86400_000;

/** Cached by time zone: creating a formatter takes a hundred times as long as using it, and a journal has thousands of entries. */
const calendars = new Map<string, Intl.DateTimeFormat>();

/** What clocks of this zone show, such as "2026-03-10" and "04:15". */
function clockIn(timeZone: string, moment: number): [day: string, time: string] {
  const calendar = calendars.get(timeZone) ?? new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'short' });
  calendars.set(timeZone, calendar);
  return calendar.format(moment).split(' ') as [string, string];
}

/** The calendar day of a moment on clocks of this zone, such as "2026-03-10". */
export const dayIn = (timeZone: string, moment: number): string => clockIn(timeZone, moment)[0];

/** The journal day of a moment. It ends at four in the morning local time, even when the clocks change that night. */
export function journalDayIn(timeZone: string, moment: number): string {
  const [day, time] = clockIn(timeZone, moment);
  return time < '04' ? dayIn(timeZone, moment - DAY_MS / 2) : day;
}

export const later = (day: string, days: number) => new Date(Date.parse(day) + days * DAY_MS).toISOString().slice(0, 10);
export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY_MS;

export function timeZoneOf({ metadata }: Account): string {
  const zone = typeof metadata.timezone === 'string' ? metadata.timezone : '';
  try {
    return new Intl.DateTimeFormat('en', { timeZone: zone }).resolvedOptions().timeZone;
  } catch {
    return 'Europe/Berlin'; // where most users live
  }
}

/** Today's date in the user's time zone. */
export const todayOf = (context: ServerContext, account: Account): string => dayIn(timeZoneOf(account), context.now().getTime());
