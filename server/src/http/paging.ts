import { type Context } from 'hono';

import { addressOf } from './address';

export interface Page<T> {
  results: T[];
  /** The address of the next page, or null on the last one. */
  next: string | null;
}

const wholeNumber = (text: string | undefined, fallback: number): number => (text && /^\d{1,9}$/.test(text) ? Number(text) : fallback);

/** The part of a list that the query's `limit` and `offset` ask for. */
export function pageOf<T>(c: Context, items: readonly T[], defaultLimit = 100): Page<T> {
  const limit = Math.min(Math.max(wholeNumber(c.req.query('limit'), defaultLimit), 1), 1000);
  const offset = wholeNumber(c.req.query('offset'), 0);
  const end = offset + limit;
  const address = addressOf(c);
  address.searchParams.set('limit', String(limit));
  address.searchParams.set('offset', String(end));
  return { results: items.slice(offset, end), next: end < items.length ? address.href : null };
}
