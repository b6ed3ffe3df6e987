import { timeZone } from '@kelvo/platform/device';

const withZone = /(?:z|[+-]\d{2}:?\d{2})$/i;

/** The offset of a time zone from UTC at a moment, in milliseconds. */
function offsetAt(moment: number, zone: string): number {
  const format = new Intl.DateTimeFormat('en-US', { timeZone: zone, dateStyle: 'short', timeStyle: 'medium', hourCycle: 'h23' });
  return Date.parse(`${format.format(moment)} UTC`) - moment;
}

/** Interprets a time without a time zone as local time in `zone`. */
export function parseScheduleAt(text: string, zone?: string): Date {
  const asUtc = zone && !withZone.test(text) ? Date.parse(`${text.includes('T') ? text : `${text}T00:00`}Z`) : NaN;
  if (!zone || Number.isNaN(asUtc)) {
    return new Date(text);
  }
  // The first guess can fall on the other side of a clock change, where the offset differs.
  const guess = asUtc - offsetAt(asUtc, zone);
  return new Date(asUtc - offsetAt(guess, zone));
}

export function detectTimezone(): string {
  try {
    return timeZone() || 'UTC';
  } catch {
    return 'UTC';
  }
}
