import { type Context } from 'hono';

/** The request's address as the client knows it. A proxy that adds HTTPS says so in a header. */
export function addressOf(c: Context): URL {
  const address = new URL(c.req.url);
  if (c.req.header('X-Forwarded-Proto') === 'https') {
    address.protocol = 'https:';
  }
  return address;
}
