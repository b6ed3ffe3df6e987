import { Hono } from 'hono';

import { accountIn, findSession, issueToken } from '../accounts';
import { type ServerContext } from '../context';
import { languageOf } from '../http/language';
import { Refusal } from '../http/refusal';
import { type Store } from '../state/store';
import { Hub } from './hub';
import { roomOf } from './rooms';
import { type ChatSockets, openSockets } from './sockets';
import { supportRoutes } from './supportPage';

export { seed } from './demo';
export { type ChatSockets } from './sockets';

/** Issues the token with which the app then connects to the chat service. */
export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.post('/v4/auth/access-tokens/kabelwerk/', (c) => {
    const found = findSession(context, 'refresh', c.req.header('Kelvo-Token'));
    if (!found) {
      throw new Refusal(401, { detail: 'No valid refresh token.' });
    }
    const { account, session } = found;
    roomOf(context, account).language = languageOf(c);
    return c.json({ token: issueToken(context, 'chat', { account: account.id, session: session.id }) });
  });
  return app;
}

/** Simulates the chat service: users connect by web socket, and the support team uses a web page. */
export function openChat(context: ServerContext, store: Store): { sockets: ChatSockets; support: Hono } {
  const hub = new Hub(context);
  const sockets = openSockets(hub, store, (token) => {
    const found = findSession(context, 'chat', token);
    if (!found) {
      return undefined;
    }
    const claims = { account: found.account.id, session: found.session.id };
    return () => {
      const account = accountIn(context, claims);
      return account && roomOf(context, account);
    };
  });
  return { sockets, support: supportRoutes(context, hub) };
}
