import { mkdir, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';

import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { type Body, bodyOf, textIn } from '../http/body';
import { pageOf } from '../http/paging';
import { Refusal } from '../http/refusal';
import { type Entry, type Journal, journalOf, type MealItem } from './journal';

/** The app makes the keys. They are also file names here, and keys of plain objects. */
const isKey = (key: string): boolean => /^[0-9A-Za-z][\w-]{0,63}$/.test(key);
const isMoment = (text: string): boolean => !Number.isNaN(Date.parse(text));

function keyOf(body: Body): string {
  const key = textIn(body, 'realmIdString');
  if (!isKey(key)) {
    throw new Refusal(400, { realmIdString: ['A record needs its key.'] });
  }
  return key;
}

/** What arrived is synced: the marks of the sending device would make the next one upload it all again. */
const synced = { needsSync: false, didTrack: undefined, tagsArray: undefined };

function entryFrom(body: Body): Entry {
  const fields = {
    realmIdString: keyOf(body),
    trackingType: textIn(body, 'trackingType'),
    timestamptracking: textIn(body, 'timestamptracking'),
    timestampLastModified: textIn(body, 'timestampLastModified'),
  };
  if (!fields.trackingType || !isMoment(fields.timestamptracking) || !isMoment(fields.timestampLastModified)) {
    throw new Refusal(400, { detail: 'An entry needs its type and its moments.' });
  }
  return { ...body, ...fields, ...synced };
}

/** A meal that was changed on its own, say made a favourite, shows that change in its entry as well. */
function withMeals(entry: Entry, { meals, photos }: Journal): Entry {
  const current = (meal: MealItem): MealItem => {
    const own = meals[meal.realmIdString];
    const isNewer = own && (own.timestampLastModified ?? '') >= (meal.timestampLastModified ?? '');
    return { ...(isNewer ? { ...meal, ...own } : meal), ...synced, hasImage: photos.includes(meal.realmIdString) };
  };
  return entry.mealItems ? { ...entry, mealItems: entry.mealItems.map(current) } : entry;
}

export function journalRoutes(context: ServerContext): Hono {
  const app = new Hono();

  app.post('/v4/tracking/postTrackingDataPoint/', async (c) => {
    const { entries } = journalOf(context, context.account(c));
    const entry = entryFrom(await bodyOf(c));
    entries[entry.realmIdString] = entry;
    context.save();
    return c.json(entry);
  });

  app.get('/v4/tracking/getTrackingDataPoints/', (c) => {
    const journal = journalOf(context, context.account(c));
    const kept = Object.values(journal.entries).filter(({ deleted }) => !deleted);
    const newestFirst = kept.toSorted((a, b) => Date.parse(b.timestamptracking) - Date.parse(a.timestamptracking));
    const page = pageOf(c, newestFirst, 750);
    return c.json({ ...page, results: page.results.map((entry) => withMeals(entry, journal)) });
  });

  app.post('/v4/tracking/postMealItem/', async (c) => {
    const { meals } = journalOf(context, context.account(c));
    const body = await bodyOf(c);
    const meal = { ...body, ...synced, realmIdString: keyOf(body) };
    meals[meal.realmIdString] = meal;
    context.save();
    return c.json(meal);
  });

  app.put('/v4/tracking/uploadMealItemImage/:key/', async (c) => {
    const account = context.account(c);
    const { photos } = journalOf(context, account);
    const realmIdString = c.req.param('key');
    const photo = new Uint8Array(await c.req.arrayBuffer());
    if (!isKey(realmIdString) || photo.length === 0) {
      throw new Refusal(400, { detail: 'A photo and the key of its meal are expected.' });
    }
    const folder = path.join(context.personalFolder(account), 'photos');
    await mkdir(folder, { recursive: true });
    const file = path.join(folder, `${realmIdString}.jpg`);
    await writeFile(`${file}.new`, photo);
    await rename(`${file}.new`, file);
    if (!photos.includes(realmIdString)) {
      photos.push(realmIdString);
      context.save();
    }
    return c.json({ realmIdString });
  });

  return app;
}
