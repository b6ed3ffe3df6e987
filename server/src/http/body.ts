import { type Context } from 'hono';

import { Refusal } from './refusal';

export type Body = Record<string, unknown>;

/** Lists in lists without end can be read, but not written again. */
const DEEPEST = 32;

/** What can be stored and sent again as it is: half a character, say, would stop every page that shows it. */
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

/** JSON as a client sent it, fit to be stored. Throws where it is none. */
export const storableJson = (text: string): unknown => storable(JSON.parse(text));

/** The request's JSON record, fit to be stored. Nothing sent counts as an empty one. */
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

/** A text field of the body, '' when it is missing or no text. */
export function textIn(body: Body, field: string): string {
  const value = body[field];
  return typeof value === 'string' ? value : '';
}

/** A number of the body, 0 when it is missing or none. */
export function numberIn(body: Body, field: string): number {
  const value = body[field];
  return typeof value === 'number' ? value : 0;
}
