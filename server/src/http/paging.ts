import { type Context } from 'hono';

import { requestUrl } from './requestUrl';

export interface Page<T> {
  results: T[];
  /** The address of the next page, or null on the last one. */
  next: string | null;
}

const wholeNumber = (text: string | undefined, fallback: number): number => (text && /^\d{1,9}$/.test(text) ? Number(text) : fallback);

/** Reads the part of a list between two positions. `length` is that of the whole list. */
type ReadPart<T> = (from: number, to: number) => { length: number; records: T[] };

/** The part that the query's `limit` and `offset` ask for. */
export function readPage<T>(c: Context, read: ReadPart<T>, defaultLimit = 100): Page<T> {
  const limit = Math.min(Math.max(wholeNumber(c.req.query('limit'), defaultLimit), 1), 1000);
  const offset = wholeNumber(c.req.query('offset'), 0);
  const end = offset + limit;
  const address = requestUrl(c);
  address.searchParams.set('limit', String(limit));
  address.searchParams.set('offset', String(end));
  const { length, records } = read(offset, end);
  return { results: records, next: end < length ? address.href : null };
}

export const pageOf = <T>(c: Context, items: readonly T[], defaultLimit?: number): Page<T> =>
  readPage(c, (from, to) => ({ length: items.length, records: items.slice(from, to) }), defaultLimit);
