import { type Context } from 'hono';

import { addressOf } from './address';

const LOCAL = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** The dev server of the app has another port. */
export const isLocal = (origin: string): boolean => LOCAL.test(origin);

/** Whether a page of this origin is our app: it comes from here, or from the dev server on the same computer. */
export function isAppOrigin(c: Context, origin: string): boolean {
  const own = addressOf(c).origin;
  return origin === own || (isLocal(own) && isLocal(origin));
}
