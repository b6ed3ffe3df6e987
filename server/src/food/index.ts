import { type Context, Hono } from 'hono';

import { type ServerContext } from '../context';
import { pageOf } from '../http/paging';
import { readerOf } from '../http/reader';
import { ownFoods } from '../tracking';
import { changedSince, fingerprintContent } from './changes';
import { foodById, foods } from './foods';
import { groups } from './groups';
import { pictureOf } from './pictures';
import { filterRecords, foodRecord, PICTURES } from './records';
import { tags } from './tags';

export { allergenNames } from './allergenNames';
export { type Food, foodById, foods } from './foods';
export { type Tag, tags } from './tags';

/** A food in the language of the request, in the same format as in every other response. */
export function foodFor(c: Context, id: number) {
  const food = foodById.get(id);
  return food && foodRecord(food, readerOf(c));
}

const groupContents = groups.map((group) => {
  // Includes the records that the app receives, so that a new address of a picture also counts as a change.
  const records = foods.filter((food) => food.group === group).map((food) => foodRecord(food, { language: 'de', origin: '' }));
  return { group, content: fingerprintContent(`foods ${group.id}`, [group, tags, records]) };
});
const filterContent = fingerprintContent(
  'food filters',
  (['de', 'en'] as const).map((language) => filterRecords({ language, origin: '' })),
);

export function routes(context: ServerContext): Hono {
  const app = new Hono();

  app.get('/v3/food-items/items/', (c) => {
    context.account(c);
    const timestamp = c.req.query('timestamp');
    const changed = new Set(groupContents.filter(({ content }) => changedSince(context, content, timestamp)).map(({ group }) => group));
    const page = pageOf(
      c,
      foods.filter(({ group }) => changed.has(group)),
    );
    const reader = readerOf(c);
    return c.json({ ...page, results: page.results.map((food) => foodRecord(food, reader)) });
  });

  app.get('/v3/food-items/filters/', (c) => {
    context.account(c);
    return c.json(pageOf(c, changedSince(context, filterContent, c.req.query('timestamp')) ? filterRecords(readerOf(c)) : [], 50));
  });

  app.get('/v3/food-items/getCustomItems/', (c) => c.json(ownFoods(context, context.account(c))));

  // Requires no sign-in: an <img> element sends no access token, and the drawings are not secret.
  app.get(`${PICTURES}/:name{\\w+\\.svg}`, (c) => {
    const picture = pictureOf(c.req.param('name').slice(0, -'.svg'.length));
    return picture ? c.body(picture, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=86400' }) : c.notFound();
  });

  return app;
}
