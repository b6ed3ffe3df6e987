import { isIP } from 'node:net';

import { type MiddlewareHandler } from 'hono';

import { Refusal } from './refusal';

/** Whether the host is in the local network: a name without a dot or with ".local", or an IP address, as phones use it. */
const isOwn = (host: string): boolean => /^[\w-]+(\.local|\.localhost)?$/.test(host) || isIP(host.replace(/^\[|\]$/g, '')) > 0;

/**
 * Protects pages without a sign-in against DNS rebinding: any website can make its own host name point to this computer. The browser then
 * treats our page as a part of that website and lets the website read it.
 */
export const preventDnsRebinding: MiddlewareHandler = async (c, next) => {
  // Requests through a proxy are refused, because it may forward requests from anybody, with any host name.
  if (c.req.header('X-Forwarded-Proto') !== undefined || !isOwn(new URL(c.req.url).hostname)) {
    throw new Refusal(403, { detail: 'Open this page as localhost, or by the number of this computer.' });
  }
  await next();
};
