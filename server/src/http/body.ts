import { type Context } from 'hono';

import { Refusal } from './refusal';

export type Body = Record<string, unknown>;

/** The deepest nesting that is accepted. `JSON.parse` can read much deeper values, but `JSON.stringify` then fails on them. */
const DEEPEST = 32;

/** The value without parts that can't be stored and sent again. Half a surrogate pair, for example, would break all pages that show it. */
function storable(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') {
    return value.toWellFormed();
  }
  if (typeof value !== 'object' || value === null) {
    return typeof value === 'number' && !Number.isFinite(value) ? null : value;
  }
  if (depth === DEEPEST) {
    throw new RangeError('Too deep');
  }
  if (Array.isArray(value)) {
    return value.map((entry) => storable(entry, depth + 1));
  }
  const fields = Object.entries(value).filter(([field]) => field !== '__proto__');
  return Object.fromEntries(fields.map(([field, entry]) => [field.toWellFormed(), storable(entry, depth + 1)]));
}

/** Parses a client's JSON into a value that is safe to store. Throws when the text is invalid or nested too deeply. */
export const storableJson = (text: string): unknown => storable(JSON.parse(text));

/** The JSON object in the request's body, safe to store. An empty body counts as `{}`, anything else throws a 400 refusal. */
export async function bodyOf(c: Context): Promise<Body> {
  const text = await c.req.text();
  let body: unknown = {};
  try {
    body = text ? storableJson(text) : {};
  } catch {
    body = null;
  }
  if (typeof body !== 'object' || body === null || Array.isArray(body)) {
    throw new Refusal(400, { detail: 'A JSON record is expected.' });
  }
  return body as Body;
}

/** A text field of the body, '' when it is missing or not a text. */
export function textIn(body: Body, field: string): string {
  const value = body[field];
  return typeof value === 'string' ? value : '';
}

/** Shortens a text of any length that is stored in an account's document, because many requests compare such a document as a whole. */
export const shortened = (text: string): string => text.slice(0, 5000).toWellFormed();

/** A numeric field of the body, 0 when it is missing or not a number. */
export function numberIn(body: Body, field: string): number {
  const value = body[field];
  return typeof value === 'number' ? value : 0;
}
