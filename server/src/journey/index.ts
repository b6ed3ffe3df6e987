import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { languageOf } from '../http/language';
import { pageOf } from '../http/paging';
import { unreadArticles, wayOf } from '../programmes';
import { activityRecords } from './activities';

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/journey/suggestions/', (c) => {
    const way = wayOf(context, context.account(c));
    // With a `timestamp`, the app has already received the activities, and they never change while the server runs.
    return c.json(c.req.query('timestamp') ? [] : activityRecords(way, languageOf(c)));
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
