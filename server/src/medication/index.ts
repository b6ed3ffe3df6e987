import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { pageOf } from '../http/paging';
import { medications } from './medications';
import { searchByBarCode, searchByWords } from './search';

export { medications } from './medications';

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/medications/', (c) => {
    context.account(c);
    const { search, barcode } = c.req.query();
    const found = barcode ? searchByBarCode(barcode) : search ? searchByWords(search) : medications;
    const page = pageOf(c, found);
    const results = page.results.map(({ id, name, barCodes, unit }) => ({ id, name, barcode: barCodes.join(', '), ...(unit && { unit }) }));
    return c.json({ ...page, results });
  });
  return app;
}
