import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { doctors } from './doctors';

const SHOWN = 20;
/** The text in lower case and without accents, so that a search for "muller" also finds "Müller". */
const plain = (text: string): string => text.normalize('NFD').replaceAll(/\p{M}/gu, '').toLowerCase();

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/v4/auth/hcp/search/', (c) => {
    context.account(c);
    const words = plain(c.req.query('q') ?? '').split(/\s+/);
    const matches = doctors.filter(({ name, address }) => {
      const text = plain(`${name} ${address.street} ${address.postal_code} ${address.city}`);
      return words.every((word) => text.includes(word));
    });
    return c.json({ results: matches.slice(0, SHOWN) });
  });
  return app;
}
