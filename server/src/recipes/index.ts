import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { pageOf } from '../http/paging';

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/recipes/lists/', (c) => {
    context.account(c);
    return c.json(pageOf(c, []));
  });
  return app;
}
