import { nowMs } from '@kelvo/platform/clock';
import { AxiosError, isAxiosError } from 'axios';

/** Percent-encodes also what `encodeURIComponent` leaves. */
export const fixedEncodeURIComponent = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, (character) => `%${character.charCodeAt(0).toString(16)}`);

export interface Page {
  limit: number;
  offset: number;
  /** Seconds; only what changed since comes back. */
  timestamp?: number | null;
}

export interface Paged<T> {
  results: T[];
  next: string | null;
}

/** A moment that is still to come was noted while the phone's clock was wrong: what changed until then would never arrive. */
const ifPast = (seconds: number | null | undefined) => (seconds && seconds * 1000 <= nowMs() ? seconds : undefined);

/** A parameter without a value, or with 0, is left out. */
export function pageQuery({ limit, offset, timestamp, ...others }: Page & Record<string, string | number | null | undefined>): string {
  const further = Object.entries({ ...others, timestamp: ifPast(timestamp) })
    .filter(([, value]) => value)
    .map(([name, value]) => `&${name}=${fixedEncodeURIComponent(String(value))}`);
  return `?limit=${limit}&offset=${offset}${further.join('')}`;
}

export const didPostRequestSucceed = (status: number): boolean => status === 200;

/** For queries: a failure is tried again. Who has waited half a minute for nothing shall read that, and decides himself. */
export const upTo =
  (times: number) =>
  (failures: number, error: unknown): boolean =>
    failures < times && !(isAxiosError(error) && error.code === AxiosError.ETIMEDOUT);
