import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf } from '../../http/body';
import { accountById } from '../accountStore';
import { deleteAccount } from './deletion';
import { writableFields } from './metadataFields';
import { claimsOf } from '../tokens';

export function metadataRoutes(context: ServerContext): Hono {
  const app = new Hono();

  app.get('/v4/auth/metadata/', (c) => c.json(context.account(c).metadata));

  app.patch('/v4/auth/metadata/', async (c) => {
    const { metadata } = context.account(c);
    const now = context.now().toISOString();
    const changes = writableFields(await bodyOf(c));
    if (changes.onboardingDoneOnDate) {
      // A study's questionnaires open by it: a phone that shows another year would get all of them at once, or none.
      changes.onboardingDoneOnDate = metadata.onboardingDoneOnDate ?? now;
    }
    // The app compares the moment to the millisecond: its own one is kept when it sends one.
    Object.assign(metadata, { timestampLastModified: now }, changes);
    return c.json(metadata);
  });

  app.delete('/v4/auth/metadata/', (c) => {
    const claims = claimsOf(context, 'access', c.req.header('Access-Token') ?? '');
    if (claims && !accountById(context, claims.account)) {
      return c.json({}); // the first answer was lost: a refusal would leave the journal on the device for ever
    }
    deleteAccount(context, context.account(c));
    return c.json({});
  });

  app.patch('/v2/auth/device/', async (c) => {
    const { metadata } = context.account(c);
    const { country = metadata.country } = writableFields(await bodyOf(c));
    metadata.country = country;
    return c.json({ country });
  });

  return app;
}
