import { type MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';

import { Refusal } from './refusal';

const limit = (maxSize: number) =>
  bodyLimit({
    maxSize,
    async onError(c) {
      await c.req.raw.body?.pipeTo(new WritableStream()).catch(() => undefined);
      throw new Refusal(413, { detail: 'The request is too big.' });
    },
  });
const MEGABYTE = 1024 * 1024;
/** The app sends photos of 1200 × 675 pixels, which would fit even uncompressed. */
const photo = limit(5 * MEGABYTE);
/** Low, because parsing a body blocks all other requests, but enough for a long note: a refused one would never leave the phone. */
const record = limit(MEGABYTE);

/**
 * Refuses bodies that are too long. PUT requests may be longer, because they only upload photos. Each body is read to its end before the
 * response, even if no route needs it: a client that is still sending may take an early response for a broken connection.
 */
export const limitedBody: MiddlewareHandler = (c, next) => {
  if (c.req.method === 'GET' || c.req.method === 'HEAD') {
    return next(); // checking for a body would take longer than many of these requests
  }
  return (c.req.method === 'PUT' ? photo : record)(c, async () => {
    await c.req.arrayBuffer().catch(() => {
      throw new Refusal(400, { detail: 'The request broke off.' });
    });
    await next();
  });
};
