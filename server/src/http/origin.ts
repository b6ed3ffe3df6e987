import { type Context } from 'hono';

import { requestUrl } from './requestUrl';

const LOCAL = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** Whether the origin is on this computer. Any port is allowed, because the app's dev server has a port of its own. */
export const isLocal = (origin: string): boolean => LOCAL.test(origin);

/** Whether a page of this origin is our app: it comes from this server, or from the dev server on the same computer. */
export function isAppOrigin(c: Context, origin: string): boolean {
  const own = requestUrl(c).origin;
  return origin === own || (isLocal(own) && isLocal(origin));
}
