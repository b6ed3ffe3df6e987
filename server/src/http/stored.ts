import { type MiddlewareHandler } from 'hono';

import { type Store } from '../state/store';
import { Refusal } from './refusal';

/** No answer leaves before what it tells is on the disk. */
export const stored =
  ({ unit }: Store): MiddlewareHandler =>
  async (c, next) => {
    try {
      await unit(next);
    } catch (error) {
      console.error(`503 ${c.req.method} ${c.req.path}`, error);
      throw new Refusal(503, { detail: 'Nothing can be stored at the moment.' });
    }
  };
