import { type Context } from 'hono';

/** The request's URL as the client sees it. A proxy that adds HTTPS reports this in the "X-Forwarded-Proto" header. */
export function requestUrl(c: Context): URL {
  const address = new URL(c.req.url);
  if (c.req.header('X-Forwarded-Proto') === 'https') {
    address.protocol = 'https:';
  }
  return address;
}
