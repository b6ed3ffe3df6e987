import { type MiddlewareHandler } from 'hono';

import { type Store } from '../state/store';
import { Refusal } from './refusal';
import { requestLine } from './requestLine';

/** Sends each response only after the request's changes are on disk, or a 503 when they can't be stored. */
export const stored =
  ({ unit }: Store): MiddlewareHandler =>
  async (c, next) => {
    try {
      await unit(next);
    } catch (error) {
      console.error(`503 ${requestLine(c)}`, error);
      throw new Refusal(503, { detail: 'Nothing can be stored at the moment.' });
    }
  };
