import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf } from '../../http/body';
import { Refusal } from '../../http/refusal';
import { renew, signOut } from '../sessions';

export function accessTokenRoutes(context: ServerContext): Hono {
  const app = new Hono();

  /** The app asks here whether it is online. */
  app.get('/v4/auth/generate-204/', (c) => c.body(null, 204));

  app.post('/v4/auth/access-tokens/', (c) => {
    const pair = renew(context, c.req.header('Kelvo-Token'));
    if (!pair) {
      throw new Refusal(401, { detail: 'No valid refresh token.' });
    }
    return c.json({ token: pair.accessToken, refreshToken: pair.refreshToken });
  });

  app.post('/v4/auth/logout/', async (c) => {
    const { tokens } = await bodyOf(c);
    for (const token of Array.isArray(tokens) ? tokens.slice(0, 10) : []) {
      if (typeof token === 'string') {
        signOut(context, token);
      }
    }
    return c.json({});
  });

  return app;
}
