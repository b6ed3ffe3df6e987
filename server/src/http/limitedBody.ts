import { type MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';

import { Refusal } from './refusal';

/**
 * Refuses longer bodies. Each one is read to its end before the answer, also where no route needs it: a client that is still
 * sending may take an early answer for a broken connection.
 */
export function limitedBody(maxSize: number): MiddlewareHandler {
  const limit = bodyLimit({
    maxSize,
    async onError(c) {
      await c.req.raw.body?.pipeTo(new WritableStream()).catch(() => undefined);
      throw new Refusal(413, { detail: 'The request is too big.' });
    },
  });
  return (c, next) => {
    if (c.req.method === 'GET' || c.req.method === 'HEAD') {
      return next(); // looking for a body takes longer than many an answer
    }
    return limit(c, async () => {
      await c.req.arrayBuffer().catch(() => {
        throw new Refusal(400, { detail: 'The request broke off.' });
      });
      await next();
    });
  };
}
