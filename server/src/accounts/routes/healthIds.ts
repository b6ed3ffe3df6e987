import { type Context, Hono } from 'hono';

import { type ServerContext } from '../../context';
import { type Body, bodyOf, textIn } from '../../http/body';
import { refuse } from '../../http/refusal';
import { accountByHealthId, createAccount, linkDevice } from '../accountStore';
import { type Account, type HealthId } from '../accountTypes';
import { isDeviceKey } from '../secrets/deviceKeys';
import { endSessions, signIn } from '../sessions';
import { textsFor } from './texts';
import { readToken, revokeToken } from '../tokens';

const MOST_CHARACTERS = 200;

export function healthIdRoutes(context: ServerContext): Hono {
  const app = new Hono();

  /** The health ID that the broker's ID token in `body` confirms. Each token can be used only once. */
  const healthIdIn = (c: Context, body: Body): HealthId => {
    const token = textIn(body, 'token');
    const identity = readToken(context, 'identity', token) ?? refuse(textsFor(c).healthIdOver);
    revokeToken(context, token);
    return { id: identity.insured, organization_name: textIn(body, 'organization_name').slice(0, MOST_CHARACTERS) };
  };

  /** Signs in and links the device with this key. The former device is signed out, as after a sign-in with a recovery code. */
  const enter = (account: Account, key: string) => {
    if (key !== account.device?.key) {
      endSessions(account);
    }
    const device = linkDevice(context, account, key);
    return { ...signIn(context, account), device };
  };

  app.post('/auth/login/health-id/', async (c) => {
    const body = await bodyOf(c);
    const { id } = healthIdIn(c, body);
    const account = accountByHealthId(context, id) ?? refuse(textsFor(c).healthIdUnknown);
    const key = textIn(body, 'key');
    return isDeviceKey(key) ? c.json(enter(account, key)) : refuse(textsFor(c).deviceKeyInvalid);
  });

  app.post('/auth/registration/health-id/', async (c) => {
    const body = await bodyOf(c);
    const healthId = healthIdIn(c, body);
    const key = textIn(body, 'key');
    if (accountByHealthId(context, healthId.id)) {
      refuse(textsFor(c).healthIdTaken);
    }
    if (!isDeviceKey(key)) {
      refuse(textsFor(c).deviceKeyInvalid);
    }
    const account = createAccount(context, { passwordHash: '', recoveryCodeHash: null, metadata: { email: '', hasPassword: false } });
    account.healthIds = [healthId];
    return c.json(enter(account, key));
  });

  app.post('/auth/health-id/', async (c) => {
    const account = context.account(c);
    const healthId = healthIdIn(c, await bodyOf(c));
    const owner = accountByHealthId(context, healthId.id);
    if (owner && owner !== account) {
      refuse(textsFor(c).healthIdTaken);
    }
    account.healthIds = [...(account.healthIds ?? []).filter(({ id }) => id !== healthId.id), healthId];
    return c.json({});
  });

  app.get('/v4/auth/health-id/', (c) => c.json({ health_ids: context.account(c).healthIds ?? [] }));

  app.delete('/v4/auth/health-id/:id/', (c) => {
    const account = context.account(c);
    account.healthIds = account.healthIds?.filter(({ id }) => id !== c.req.param('id'));
    return c.json({});
  });

  return app;
}
