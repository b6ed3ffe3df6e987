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
/** The app sends 1200 × 675 pixels: that would fit uncompressed, too. */
const photo = limit(5 * MEGABYTE);
/** Everybody waits while one is read. But the app sets no end to a note, and one that is refused never leaves its phone. */
const record = limit(MEGABYTE);

/**
 * Refuses longer bodies. Only photos are put. Each body is read to its end before the answer, also where no route needs it: a client that
 * is still sending may take an early answer for a broken connection.
 */
export const limitedBody: MiddlewareHandler = (c, next) => {
  if (c.req.method === 'GET' || c.req.method === 'HEAD') {
    return next(); // looking for a body takes longer than many an answer
  }
  return (c.req.method === 'PUT' ? photo : record)(c, async () => {
    await c.req.arrayBuffer().catch(() => {
      throw new Refusal(400, { detail: 'The request broke off.' });
    });
    await next();
  });
};
