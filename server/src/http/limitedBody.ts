import { type Context, type MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';

import { Refusal } from './refusal';

const tooBig = () => new Refusal(413, { detail: 'The request is too big.' });

const limit = (maxSize: number, refusal: (c: Context) => Refusal = tooBig) =>
  bodyLimit({
    maxSize,
    async onError(c) {
      await c.req.raw.body?.pipeTo(new WritableStream()).catch(() => undefined);
      throw refusal(c);
    },
  });
const MEGABYTE = 1024 * 1024;
/** The app sends photos of 1200 × 675 pixels, which would fit even uncompressed. */
const photo = limit(5 * MEGABYTE);
/** Low, because parsing a body blocks all other requests, but enough for a long note: a refused one would never leave the phone. */
const record = limit(MEGABYTE);
/** Far more than the app sends without a session: sign-ups, and usage events, ten at a time. */
const FORM = 32 * 1024;
/** With an expired access token, the app renews its session after a 401 and repeats the request. */
const form = limit(FORM, (c) => (c.req.header('Access-Token') ? new Refusal(401, { detail: 'Not signed in.' }) : tooBig()));

/**
 * Refuses bodies that are too long; anybody without a session may send only short ones. PUT requests may be longer, because they only upload
 * photos. Each body is read to its end before the response, even if no route needs it: a client that is still sending may take an early
 * response for a broken connection. A refused body is not kept in memory.
 */
export const limitedBody =
  (hasSession: (c: Context) => boolean): MiddlewareHandler =>
  (c, next) => {
    if (c.req.method === 'GET' || c.req.method === 'HEAD') {
      return next(); // checking for a body would take longer than many of these requests
    }
    const isShort = Number(c.req.header('Content-Length') ?? Infinity) <= FORM; // most are, which saves checking the session twice
    const whole = c.req.method === 'PUT' ? photo : record;
    return (isShort || !hasSession(c) ? form : whole)(c, async () => {
      await c.req.arrayBuffer().catch(() => {
        throw new Refusal(400, { detail: 'The request broke off.' });
      });
      await next();
    });
  };
