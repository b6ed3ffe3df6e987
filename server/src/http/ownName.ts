import { isIP } from 'node:net';

import { type MiddlewareHandler } from 'hono';

import { Refusal } from './refusal';

/** A name without a dot, or with ".local", is one of this network; phones open the server by its number. */
const isOwn = (host: string): boolean => /^[\w-]+(\.local|\.localhost)?$/.test(host) || isIP(host.replace(/^\[|\]$/g, '')) > 0;

/**
 * For pages that ask for no sign-in. Any website can have its own name point to this computer: then the browser takes our page for
 * one of its own and lets it read all that stands here.
 */
export const ownNameOnly: MiddlewareHandler = async (c, next) => {
  // A proxy lets in anybody, under any name that he gives.
  if (c.req.header('X-Forwarded-Proto') !== undefined || !isOwn(new URL(c.req.url).hostname)) {
    throw new Refusal(403, { detail: 'Open this page as localhost, or by the number of this computer.' });
  }
  await next();
};
