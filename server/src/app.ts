import { type Context, Hono } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { getPath } from 'hono/utils/url';

import { accountIn, readToken, revokeToken } from './accounts';
import { brokerRoutes } from './broker';
import { type ChatSockets, openChat } from './chat';
import { type CodeUse, type ServerContext } from './context';
import { createContext } from './createContext';
import { features } from './features';
import { prepareData } from './firstStart';
import { helpRoutes } from './help';
import { limitedBody } from './http/limitedBody';
import { isLocal } from './http/origin';
import { preventDnsRebinding } from './http/preventDnsRebinding';
import { Refusal } from './http/refusal';
import { requestLine } from './http/requestLine';
import { stored } from './http/stored';
import { neverCached, securityHeaders, webAppRoutes } from './http/webApp';
import { inboxRoutes } from './inbox';
import { openStore } from './state/store';
import { createTestControls } from './testControls';
import { startDeletionRounds } from './tracking';

export interface ServerOptions {
  /** Where accounts, journals and photos are kept. */
  dataFolder: string;
  /** The folder of the built app. */
  webRoot: string;
  /** Milliseconds since 1970. */
  clock?: () => number;
  /** Fixed one-time codes, for tests. A use that is missing here gets random codes. */
  codes?: Partial<Record<CodeUse, string>>;
  /** Opens the routes under /test, with which a test steers its own server. */
  testControls?: boolean;
}

export interface App {
  app: Hono;
  context: ServerContext;
  /** Must receive the HTTP server's "upgrade" events, which open the chat's web sockets. */
  chatSockets: ChatSockets;
  /** Removes the content of entries that were deleted long ago, and all copies of deleted data. The server itself does this once a day. */
  readonly clearDeletions: () => Promise<void>;
  /** Writes pending changes to disk and releases the lock on the data folder. */
  readonly close: () => void;
}

export async function createApp({ dataFolder, webRoot, clock = Date.now, codes = {}, testControls }: ServerOptions): Promise<App> {
  const store = openStore(dataFolder);
  const controls = testControls
    ? createTestControls({
        revoke: (token) => store.unit(() => revokeToken(context, token)),
        hangUp: () => chat.sockets.cut(),
      })
    : null;
  const context = createContext(store, { dataFolder, codes, now: () => new Date(clock() + (controls?.ahead ?? 0)) });
  const chat = openChat(context, store);
  try {
    await prepareData(store, context, dataFolder);
  } catch (error) {
    store.abandon();
    throw error;
  }

  // The app joins a base URL and a path, which can result in a double slash: treat it as a single one.
  const app = new Hono({ getPath: (request) => getPath(request).replaceAll(/\/{2,}/g, '/') });
  app.onError((error, c) => {
    if (error instanceof Refusal) {
      return c.json(error.body, error.status);
    }
    console.error(`500 ${requestLine(c)}`, error);
    return c.json({ detail: 'Internal error' }, 500);
  });

  if (controls) {
    app.use(controls.watch);
    app.route('/test', controls.routes);
  }
  app.use(compress(), securityHeaders);
  for (const personal of ['/api/*', '/analytics/*', '/inbox/*', '/support/*', '/connect/*', '/oidcf/*']) {
    app.use(personal, neverCached, stored(store));
  }
  const openBody = limitedBody(() => true); // the support team has no session
  app.use('/inbox/*', preventDnsRebinding).use('/support/*', preventDnsRebinding, openBody);
  const hasSession = (c: Context) => {
    const claims = readToken(context, 'access', c.req.header('Access-Token'));
    return claims !== null && accountIn(context, claims) !== undefined;
  };
  for (const api of ['/api/*', '/analytics/*', '/connect/*', '/oidcf/*']) {
    app.use(api, cors({ origin: (origin) => (isLocal(origin) ? origin : null), maxAge: 600 }));
    app.use(api, limitedBody(hasSession));
  }
  app.get('/api/status', (c) => c.json({ ok: true }));
  app.post('/analytics/events', (c) => c.json({}));
  for (const feature of features) {
    app.route('/api', feature.routes(context));
  }
  app.route('/', brokerRoutes(context));
  app.all('/api/*', (c) => {
    console.warn(`404 ${requestLine(c)}`);
    return c.json({ detail: 'Not found' }, 404);
  });
  // The path of a new page must also be in OWN_PAGES in app/public/sw.js. Otherwise, the service worker opens the app in its place.
  app.route('/', inboxRoutes(context));
  app.route('/', chat.support);
  app.route('/', helpRoutes());
  app.route('/', webAppRoutes(webRoot));

  const { cut, upgrade } = chat.sockets;
  const chatSockets: ChatSockets = {
    cut,
    upgrade: (request, stream, head) => (controls?.isDown ? stream.destroy() : upgrade(request, stream, head)),
  };
  const deletionRounds = startDeletionRounds(context, store);
  return {
    app,
    context,
    chatSockets,
    clearDeletions: deletionRounds.run,
    close() {
      deletionRounds.stop();
      store.close();
    },
  };
}
