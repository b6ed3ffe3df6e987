import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { bodyOf } from '../http/body';
import { flag, record } from '../http/fields';
import { languageOf } from '../http/language';
import { Refusal } from '../http/refusal';
import { kindsFor, planNotifications } from './plan';
import { type Kind, kinds } from './texts';

const names = Object.keys(kinds) as Kind[];

/** The plan of the user's notifications, and the user's choice of which kinds to get. */
export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/v1/notifications/plan/', (c) =>
    c.json({
      notifications: planNotifications(context, context.account(c), languageOf(c)),
      plan_metadata: { version: '1', generated_at: context.now().toISOString() },
    }),
  );

  const choicesOf = (c: Parameters<ServerContext['account']>[0]) =>
    context.personal<{ preferences: Record<string, boolean> }>(context.account(c), 'notifications', () => ({ preferences: {} }));
  app.get('/v1/notifications/types/', (c) => {
    const { preferences: user_preferences } = choicesOf(c);
    const language = languageOf(c);
    const types = kindsFor(context.account(c)).map((type) => {
      const { name, description } = kinds[type][language];
      return { type, name, description, default_enabled: true, category: kinds[type].category };
    });
    return c.json({ types, user_preferences });
  });
  app.post('/v1/notifications/preferences/', async (c) => {
    const choices = choicesOf(c);
    const given = Object.entries(record((await bodyOf(c)).preferences) ?? {});
    const known = given.filter(([type, value]) => names.includes(type as Kind) && flag(value) !== undefined);
    if (known.length === 0) {
      throw new Refusal(400, { preferences: ['This value does not fit.'] });
    }
    choices.preferences = { ...choices.preferences, ...(Object.fromEntries(known) as Record<string, boolean>) };
    return c.json({});
  });
  return app;
}
