import { type Context } from 'hono';

/**
 * Names a request in the server's log. The path stays encoded: otherwise a request could add lines of its own to the log. It is shortened, so
 * that requests with long paths don't fill the disk.
 */
export const requestLine = (c: Context): string => `${c.req.method} ${new URL(c.req.url).pathname.slice(0, 200)}`;
