import { twoDigits } from '@kelvo/app-config/dates';

/** Formats a time for a 24-hour or a 12-hour clock. */
export function timeText(hours: number, minutes: number, is24HourClock: boolean): string {
  if (is24HourClock) {
    return `${twoDigits(hours)}:${twoDigits(minutes)}`;
  }
  return `${twoDigits(hours > 12 ? hours - 12 : hours)}:${twoDigits(minutes)} ${hours >= 12 ? 'PM' : 'AM'}`;
}
