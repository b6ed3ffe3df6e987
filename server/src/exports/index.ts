import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { readerOf } from '../http/reader';

/** What the user takes along. The files are written anew each time: nothing of them lies on the server. */
export function routes(context: ServerContext): Hono {
  const app = new Hono();

  app.get('/v2/programmes/therapy-report/pdf/', async (c) => {
    const account = context.account(c);
    // Loads with the first report: the server starts sooner without it.
    const { therapyReport } = await import('./therapyReport/document');
    return c.body(await therapyReport(context, account, readerOf(c)), 200, { 'Content-Type': 'application/pdf' });
  });

  return app;
}
