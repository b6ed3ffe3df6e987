import { readFile } from 'node:fs/promises';
import path from 'node:path';

import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono, type MiddlewareHandler } from 'hono';

const YEAR = 'public, max-age=31536000, immutable';
/** The build puts a hash into the names of scripts and pictures; such a file never changes. */
const HASHED = /[.-][0-9a-f]{20,}\.\w+(\.br)?$/;

function policyFor(c: Context): string {
  const host = /^[\w.[\]:-]+$/.exec(c.req.header('Host') ?? '')?.[0];
  return [
    "default-src 'none'",
    "script-src 'self' 'wasm-unsafe-eval'",
    "worker-src 'self'",
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' data: blob:",
    "media-src 'self' blob:",
    "font-src 'self' data:",
    `connect-src 'self'${host ? ` ws://${host} wss://${host}` : ''}`,
    "frame-src 'self'",
    "manifest-src 'self'",
    "base-uri 'self'",
    // Only the support team's page sends a form.
    `form-action ${c.req.path.startsWith('/support/') ? "'self'" : "'none'"}`,
    // The app embeds these pages in its own.
    `frame-ancestors ${/^\/api\/|\/webview\//.test(c.req.path) ? "'self'" : "'none'"}`,
  ].join('; ');
}

export const securityHeaders: MiddlewareHandler = async (c, next) => {
  await next();
  c.header('Content-Security-Policy', policyFor(c));
  c.header('X-Content-Type-Options', 'nosniff');
  c.header('Referrer-Policy', 'no-referrer');
  c.header('Cross-Origin-Opener-Policy', 'same-origin');
  c.header('Permissions-Policy', 'camera=(self), geolocation=(), microphone=()');
};

/** Responses may contain health data, which browsers must not cache. Only routes for public files set `Cache-Control` themselves. */
export const neverCached: MiddlewareHandler = async (c, next) => {
  await next();
  if (!c.res.headers.has('Cache-Control')) {
    c.header('Cache-Control', 'no-store');
  }
};

/** Serves the built app. A path without a file extension is one of the app's screens and gets its page; a missing file gets a 404. */
export function webAppRoutes(webRoot: string): Hono {
  const app = new Hono();
  app.use(
    '/*',
    serveStatic({
      root: webRoot,
      precompressed: true,
      onFound: (file, c) => {
        c.header('Cache-Control', HASHED.test(file) ? YEAR : 'no-cache');
      },
    }),
  );
  app.get('/*', async (c) => {
    if (path.extname(c.req.path)) {
      return c.notFound();
    }
    const index = await readFile(path.join(webRoot, 'index.html'), 'utf8').catch(() => null);
    c.header('Cache-Control', 'no-cache');
    return index === null ? c.text('The app is not built yet: npm run build', 503) : c.html(index);
  });
  return app;
}
