import { APP_LOCKED } from '@kelvo/app-config/constants';
import { nowMs } from '@kelvo/platform/clock';
import { AxiosError, isAxiosError } from 'axios';

/** Also percent-encodes the characters that `encodeURIComponent` leaves unchanged. */
export const fixedEncodeURIComponent = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, (character) => `%${character.charCodeAt(0).toString(16)}`);

export interface Page {
  limit: number;
  offset: number;
  /** Unix time in seconds: the server sends only what has changed since. */
  timestamp?: number | null;
}

export interface Paged<T> {
  results: T[];
  next: string | null;
}

/** A timestamp in the future was stored while the phone's clock was wrong. With it, the server would leave out all changes until then. */
const ifPast = (seconds: number | null | undefined) => (seconds && seconds * 1000 <= nowMs() ? seconds : undefined);

/** A parameter without a value, or with 0, is left out. */
export function pageQuery({ limit, offset, timestamp, ...others }: Page & Record<string, string | number | null | undefined>): string {
  const further = Object.entries({ ...others, timestamp: ifPast(timestamp) })
    .filter(([, value]) => value)
    .map(([name, value]) => `&${name}=${fixedEncodeURIComponent(String(value))}`);
  return `?limit=${limit}&offset=${offset}${further.join('')}`;
}

export const didPostRequestSucceed = (status: number): boolean => status === 200;

/** Timeout, too many requests, and maintenance. */
const temporary = [408, 429, APP_LOCKED];

/**
 * True when a failed request with this status was rejected by the server. After any other failure, a retry may succeed. The status is
 * missing when there was no response.
 */
export const isRejection = (status = 500): boolean => status < 500 && !temporary.includes(status);

/** The `retry` option of a query. A timeout isn't retried: after waiting for 30 seconds, the user should see the error and decide. */
export const retryUpTo =
  (times: number) =>
  (failures: number, error: unknown): boolean =>
    failures < times && !(isAxiosError(error) && error.code === AxiosError.ETIMEDOUT);
