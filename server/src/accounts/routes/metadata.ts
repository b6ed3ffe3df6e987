import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf } from '../../http/body';
import { Refusal } from '../../http/refusal';
import { accountById } from '../accountStore';
import { type Account, type Metadata } from '../accountTypes';
import { deleteAccount } from './deletion';
import { writableFields } from './metadataFields';
import { claimsOf } from '../tokens';

/** The limit for the account's record as JSON, far above that of any user: each request of the user compares it as a whole. */
const MOST_CHARACTERS = 100_000;

/**
 * The account's record for the app, which warns of foods by its `allergies`. Those from the recipe filters are only added here: if they were
 * stored in the account, the user could no longer untick them.
 */
function recordOf(context: ServerContext, account: Account): Metadata {
  const { metadata } = account;
  return { ...metadata, allergies: [...new Set([...metadata.allergies, ...context.allergiesInFilters(account)])] };
}

export function metadataRoutes(context: ServerContext): Hono {
  const app = new Hono();

  app.get('/v4/auth/metadata/', (c) => c.json(recordOf(context, context.account(c))));

  app.patch('/v4/auth/metadata/', async (c) => {
    const account = context.account(c);
    const { metadata } = account;
    const now = context.now().toISOString();
    const changes = writableFields(await bodyOf(c));
    if (JSON.stringify({ ...metadata, ...changes }).length > MOST_CHARACTERS) {
      throw new Refusal(413, { detail: 'This is too much for an account.' });
    }
    if (changes.onboardingDoneOnDate) {
      // The server's time, not the phone's: a study's questionnaires open by this date. With a wrong clock, all or none would be open.
      changes.onboardingDoneOnDate = metadata.onboardingDoneOnDate ?? now;
    }
    // The app compares `timestampLastModified` to the millisecond, so a value that it sends is kept.
    Object.assign(metadata, { timestampLastModified: now }, changes);
    return c.json(recordOf(context, account));
  });

  app.delete('/v4/auth/metadata/', (c) => {
    const claims = claimsOf(context, 'access', c.req.header('Access-Token') ?? '');
    if (claims && !accountById(context, claims.account)) {
      return c.json({}); // already deleted, but the response got lost: after a refusal, the app would keep the journal on the device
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
