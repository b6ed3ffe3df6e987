import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { pageOf } from '../http/paging';
import { unreadArticles, wayOf } from '../programmes';

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/journey/suggestions/', (c) => {
    context.account(c);
    return c.json([]);
  });
  app.get('/journey/suggestions/articles/', (c) => {
    const unread = unreadArticles(wayOf(context, context.account(c)));
    return c.json(
      pageOf(
        c,
        unread.map(({ id }) => ({ id })),
      ),
    );
  });
  return app;
}
