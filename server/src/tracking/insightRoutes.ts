import { type Context, Hono } from 'hono';

import { DAY_MS } from '../accounts';
import { type ServerContext } from '../context';
import { bodyOf, textIn } from '../http/body';
import { foodInsights, stoolInsights, stressInsights } from './insights';
import { keptEntries } from './journal';

const MONTH_MS = 30 * DAY_MS;

export function insightRoutes(context: ServerContext): Hono {
  const app = new Hono();
  const lastMonth = (c: Context) => keptEntries(context, context.account(c), new Date(context.now().getTime() - MONTH_MS));

  app.get('/v4/tracking/computeStoolInsights/', (c) => c.json(stoolInsights(lastMonth(c))));
  app.get('/v4/tracking/computeStressInsights/', (c) => c.json(stressInsights(lastMonth(c))));
  app.post('/tracking/computeFoodInsights/', async (c) => {
    const entries = keptEntries(context, context.account(c));
    const body = await bodyOf(c);
    const options = { removeDuplicates: body.removeDuplicates === true, usePreviousDay: body.usePreviousDay === true };
    return c.json(foodInsights(entries, { ...options, start: textIn(body, 'start'), end: textIn(body, 'end') || '9999' }));
  });
  return app;
}
