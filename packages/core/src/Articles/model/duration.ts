import { twoDigits } from '@kelvo/app-config/dates';

import { PROGRAM_TYPE } from '../articleTypes';

const clockText = /^(?:\d+[ .])?(\d+):(\d{2})(?::(\d{2})(?:\.\d+)?)?$/;
const isoText = /^P(?:[\d.]+[YMWD])*(?:T(?:([\d.]+)H)?(?:([\d.]+)M)?(?:([\d.]+)S)?)?$/;
const timed = new Set(['text', 'audio', 'video', 'questionnaire']);

/** "1:30", "PT1H30M" and "5400000" (milliseconds) are an hour and a half. Whole days are ignored. */
function minutesOfText(text: string): number {
  if (/^[\d.]+$/.test(text)) {
    return Math.floor(Number(text) / 60_000) % 1440;
  }
  const [, hours = 0, minutes = 0, seconds = 0] = clockText.exec(text) ?? isoText.exec(text) ?? [];
  return Math.floor(Number(hours) * 60 + Number(minutes) + Number(seconds) / 60) % 1440;
}

/** As the players show it: "01:05", "1:02:05". */
export function formatTime(seconds: number, withSeconds: boolean): string {
  const hours = Math.floor(seconds / 3600);
  const parts = [twoDigits(Math.floor((seconds % 3600) / 60)), ...(withSeconds ? [twoDigits(Math.floor(seconds % 60))] : [])];
  return [...(hours > 0 ? [hours] : []), ...parts].join(':');
}

interface Timed {
  type?: string;
  /** Seconds, or a text in one of the server's formats. */
  duration?: number | string | null;
}

/** In whole minutes, at least 1; 0 when the duration is missing or the type has none. For a program, a text. */
export function getDuration({ type = '', duration }: Timed): number | string {
  if (typeof duration === 'string') {
    return type === PROGRAM_TYPE ? duration : timed.has(type) ? minutesOfText(duration) || 1 : 0;
  }
  if (!duration) {
    return 0;
  }
  return type === PROGRAM_TYPE ? formatTime(duration, false) : timed.has(type) ? Math.floor(duration / 60) || 1 : 0;
}
