import { type HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { type Context, Hono, type MiddlewareHandler } from 'hono';

import { bodyOf } from '../http/body';

/** A request as the server received it; only test servers keep them. */
export interface ReceivedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

interface Failure {
  path: string;
  status: number;
  body: object;
  times: number;
}

export interface TestControls {
  /** How far the server's clock is ahead, in milliseconds. */
  readonly ahead: number;
  readonly isDown: boolean;
  /** Records all requests, and responds to those that a test wants to fail. */
  watch: MiddlewareHandler;
  routes: Hono;
}

/** Closes the connection without a response, as if the server were down. */
function drop(c: Context<{ Bindings: Partial<HttpBindings> }>): Response {
  c.env.incoming?.socket.destroy();
  return RESPONSE_ALREADY_SENT;
}

const jsonOf = async (c: Context): Promise<unknown> =>
  c.req.header('Content-Type')?.startsWith('application/json') ? JSON.parse((await c.req.text()) || 'null') : undefined;

/** Lets a test steer its own server. Never part of a server that people use. */
export function createTestControls({ revoke, hangUp }: { revoke: (token: string) => Promise<void>; hangUp: () => void }): TestControls {
  let ahead = 0;
  let isDown = false;
  let failures: Failure[] = [];
  const received: ReceivedRequest[] = [];

  const watch: MiddlewareHandler = async (c, next) => {
    // The support page stays reachable while the server seems to be down, so that a test can write messages that the app misses.
    if (/^\/(test|support)\//.test(c.req.path)) {
      return next();
    }
    if (isDown) {
      return drop(c);
    }
    const request = { method: c.req.method, path: c.req.path, query: c.req.query(), headers: c.req.header() };
    const body = await jsonOf(c).catch(() => undefined);
    const failure = failures.find(({ path, times }) => times > 0 && c.req.path.includes(path));
    if (failure) {
      failure.times -= 1;
      received.push({ ...request, body, status: failure.status });
      return failure.status === 0 ? drop(c) : Response.json(failure.body, { status: failure.status });
    }
    await next();
    received.push({ ...request, body, status: c.res.status });
  };

  const routes = new Hono();
  routes.get('/requests', (c) => c.json(received.filter(({ path }) => path.includes(c.req.query('path') ?? ''))));
  routes.delete('/requests', (c) => {
    received.length = 0;
    return c.json({});
  });
  routes.post('/clock', async (c) => {
    ahead += Number((await bodyOf(c)).advance) || 0;
    return c.json({ ahead });
  });
  routes.post('/expire', async (c) => {
    await revoke(String((await bodyOf(c)).token));
    return c.json({});
  });
  routes.post('/fail', async (c) => {
    const { path, status = 500, body = {}, times = 1 } = await bodyOf(c);
    failures = [...failures, { path: String(path), status: Number(status), body: Object(body), times: Number(times) }];
    return c.json({});
  });
  routes.delete('/fail', (c) => {
    failures = [];
    return c.json({});
  });
  routes.post('/down', async (c) => {
    isDown = (await bodyOf(c)).down !== false;
    if (isDown) {
      hangUp();
    }
    return c.json({ down: isDown });
  });

  return {
    watch,
    routes,
    get ahead() {
      return ahead;
    },
    get isDown() {
      return isDown;
    },
  };
}
