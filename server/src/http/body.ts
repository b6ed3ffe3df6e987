import { type Context } from 'hono';

import { Refusal } from './refusal';

export type Body = Record<string, unknown>;

/** The request's JSON record. Nothing sent counts as an empty one. */
export async function bodyOf(c: Context): Promise<Body> {
  const text = await c.req.text();
  let body: unknown = {};
  try {
    body = text ? JSON.parse(text) : {};
  } catch {
    body = null;
  }
  if (typeof body !== 'object' || body === null || Array.isArray(body)) {
    throw new Refusal(400, { detail: 'A JSON record is expected.' });
  }
  return { ...body };
}

/** A text field of the body, '' when it is missing or no text. */
export function textIn(body: Body, field: string): string {
  const value = body[field];
  return typeof value === 'string' ? value : '';
}
