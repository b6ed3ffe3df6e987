import { type Context, Hono } from 'hono';

import { DAY_MS, journalDayIn, timeZoneOf } from '../accounts';
import { type ServerContext } from '../context';
import { bodyOf, textIn } from '../http/body';
import { foodInsights, stoolInsights, stressInsights } from './insights';
import { keptEntries } from './journal';

const MONTH_MS = 30 * DAY_MS;

export function insightRoutes(context: ServerContext): Hono {
  const app = new Hono();
  /** The entries of the last 30 days. The day on which this period begins is left out, because it is incomplete. */
  const lastMonth = (c: Context) => {
    const account = context.account(c);
    const timeZone = timeZoneOf(account);
    const before = new Date(context.now().getTime() - MONTH_MS);
    const cutDay = journalDayIn(timeZone, before.getTime());
    const entries = keptEntries(context, account, before).filter(
      ({ timestamptracking }) => journalDayIn(timeZone, Date.parse(timestamptracking)) !== cutDay,
    );
    return { entries, timeZone };
  };

  app.get('/v4/tracking/computeStoolInsights/', (c) => {
    const { entries, timeZone } = lastMonth(c);
    return c.json(stoolInsights(entries, timeZone, context.now()));
  });
  app.get('/v4/tracking/computeStressInsights/', (c) => {
    const { entries, timeZone } = lastMonth(c);
    return c.json(stressInsights(entries, timeZone));
  });
  app.post('/tracking/computeFoodInsights/', async (c) => {
    const entries = keptEntries(context, context.account(c));
    const body = await bodyOf(c);
    const options = { removeDuplicates: body.removeDuplicates === true, usePreviousDay: body.usePreviousDay === true };
    return c.json(foodInsights(entries, { ...options, start: textIn(body, 'start'), end: textIn(body, 'end') || '9999' }));
  });
  return app;
}
