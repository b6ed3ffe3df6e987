import { randomUUID } from 'node:crypto';
import { renameSync } from 'node:fs';
import { mkdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';

import { Hono } from 'hono';

import { enterApp } from '../accounts';
import { type ServerContext } from '../context';
import { bodyOf } from '../http/body';
import { parseRecord } from '../http/fields';
import { readPage } from '../http/paging';
import { Refusal } from '../http/refusal';
import { type Records } from '../state/store';
import { type Entry, isFavourite, journalOf, type MealItem } from './journal';
import { entryShape, isKey, mealShape, removeImpossibleValue } from './journalShapes';

/**
 * Overwrites the sync flags of the sending device. Otherwise the next device that downloads the journal would upload everything again.
 * `received` is the server's own.
 */
const synced = { needsSync: false, didTrack: undefined, tagsArray: undefined, received: undefined };

type Versioned = Pick<MealItem, 'realmIdString' | 'timestampLastModified'>;

const momentOf = ({ timestampLastModified }: Versioned): number => Date.parse(timestampLastModified ?? '');

/**
 * Keeps the version that was modified last, and returns it if that isn't the sent one. Uploads may arrive out of order, and a second device
 * may send changes that are days old.
 */
function keepLatest<T extends Versioned>(records: Records<T>, sent: T): T | undefined {
  const stored = records.get(sent.realmIdString);
  if (stored && momentOf(stored) > momentOf(sent)) {
    return stored;
  }
  records.put(sent.realmIdString, sent);
  return undefined;
}

/** Merges into an entry the changes that were made to its meals separately, for example when one became a favourite. */
function withMeals(entry: Entry, meals: Pick<Records<MealItem>, 'get'>, hasPhoto: (key: string) => boolean): Entry {
  const current = (meal: MealItem): MealItem => {
    const own = meals.get(meal.realmIdString);
    const isNewer = own && !(momentOf(own) < momentOf(meal));
    return { ...(isNewer ? { ...meal, ...own } : meal), ...synced, hasImage: hasPhoto(meal.realmIdString) };
  };
  return entry.mealItems ? { ...entry, mealItems: entry.mealItems.map(current) } : entry;
}

export function journalRoutes(context: ServerContext): Hono {
  const app = new Hono();

  app.post('/v4/tracking/postTrackingDataPoint/', async (c) => {
    const account = context.account(c);
    const entry = { ...removeImpossibleValue(parseRecord<Entry>(await bodyOf(c), entryShape)), ...synced };
    const { entries, meals, photos } = journalOf(context, account);
    const later = keepLatest(entries, entry.deleted ? { ...entry, received: context.now().toISOString() } : entry);
    if (!later) {
      return c.json(entry);
    }
    // Returns the later version of another device, which the sending device then stores. The list of entries contains no deletions, so it
    // learns of them only here. They are returned with the content that was sent: the server may have cleared its own, and missing fields
    // would empty the device's meals, even those that are favourites by now.
    const { timestampLastModified } = later;
    const kept = later.deleted ? { ...entry, timestampLastModified, deleted: true } : later;
    return c.json(withMeals(kept, meals, (key) => photos.get(key) !== undefined));
  });

  app.get('/v4/tracking/getTrackingDataPoints/', (c) => {
    const journal = journalOf(context, enterApp(context, c));
    const meals = new Map(journal.meals.all().map((meal) => [meal.realmIdString, meal]));
    const photos = new Set(journal.photos.keys());
    const page = readPage(c, journal.entries.latest, 750);
    return c.json({ ...page, results: page.results.map((entry) => withMeals(entry, meals, (key) => photos.has(key))) });
  });

  app.post('/v4/tracking/postMealItem/', async (c) => {
    const account = context.account(c);
    const meal = { ...parseRecord<MealItem>(await bodyOf(c), mealShape), ...synced };
    keepLatest(journalOf(context, account).meals, isFavourite(meal) ? meal : { ...meal, received: context.now().toISOString() });
    return c.json(meal);
  });

  app.put('/v4/tracking/uploadMealItemImage/:key/', async (c) => {
    const account = context.account(c);
    const realmIdString = c.req.param('key');
    const photo = new Uint8Array(await c.req.arrayBuffer());
    if (!isKey(realmIdString) || photo.length === 0) {
      throw new Refusal(400, { detail: 'A photo and the key of its meal are expected.' });
    }
    const own = context.personalFolder(account);
    const folder = path.join(own, 'photos');
    // This folder belongs to no account, so the next start of the server deletes it, with any upload that was interrupted.
    const arriving = path.join(own, '../unfinished');
    await Promise.all([folder, arriving].map((one) => mkdir(one, { recursive: true, mode: 0o700 })));
    const file = path.join(folder, `${realmIdString}.jpg`);
    const fresh = path.join(arriving, randomUUID()); // a random name, because the same photo may be uploaded twice at once
    try {
      await writeFile(fresh, photo, { flush: true });
      renameSync(fresh, file); // not async: `deletePhotos` must not run between this and `photos.put`, and delete the new file
    } catch (error) {
      await rm(fresh, { force: true }); // otherwise partial files would fill the disk
      throw error;
    }
    if (!context.accounts.get(account.id)) {
      context.forget(account); // the account was deleted during the upload, which has created its folder again
    }
    journalOf(context, account).photos.put(realmIdString, { received: context.now().toISOString() });
    return c.json({ realmIdString });
  });

  return app;
}
