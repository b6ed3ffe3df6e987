import { rmSync } from 'node:fs';
import path from 'node:path';

import { DAY_MS } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Records } from '../state/store';
import { type Entry, isFavourite, journalOf, type MealItem, type Photo } from './journal';

/**
 * How long deleted entries and favourites keep their content and photos. Another device may have changed them while it was offline: its
 * later version restores them, but it doesn't upload their photos again.
 */
const KEPT_MS = 30 * DAY_MS;

/** The user's own foods stay, because the server stores them only as parts of meals: see `ownFoods`. */
const clearedMeal = ({ realmIdString, customFoodItems }: MealItem): MealItem => ({
  realmIdString,
  customFoodItems: (customFoodItems ?? []).map((food) => ({ realmIdString: food.realmIdString, name: food.name })),
});

/** What remains of a former favourite. The timestamp is needed to refuse older versions from other devices. */
const clearedFavourite = (meal: MealItem): MealItem => ({
  ...clearedMeal(meal),
  isFavourite: false,
  timestampLastModified: meal.timestampLastModified,
});

/** What remains of a deleted entry. */
const clearedEntry = ({ realmIdString, trackingType, timestamptracking, timestampLastModified, mealItems }: Entry): Entry => ({
  realmIdString,
  trackingType,
  timestamptracking,
  timestampLastModified,
  mealItems: (mealItems ?? []).map(clearedMeal),
  deleted: true,
});

/**
 * Whether a deletion is at least `KEPT_MS` old. Those from older servers have only the timestamp of the device, whose clock may have been
 * wrong: if that can't be right, the time is counted from now on.
 */
function isDue<T extends Entry | MealItem>(records: Records<T>, deleted: T, now: Date): boolean {
  const since = Date.parse(deleted.received ?? deleted.timestampLastModified ?? '');
  if (since <= now.getTime()) {
    return since + KEPT_MS <= now.getTime();
  }
  records.put(deleted.realmIdString, { ...deleted, received: now.toISOString() });
  return false;
}

type State = 'kept' | 'due' | 'cleared';

/** Whether a deleted record keeps its content, is to lose it now, or has lost it in an earlier round. */
function stateOf<T extends Entry | MealItem>(records: Records<T>, deleted: T, clear: (record: T) => T, now: Date): State {
  if (JSON.stringify(deleted) === JSON.stringify(clear(deleted))) {
    return 'cleared';
  }
  return isDue(records, deleted, now) ? 'due' : 'kept';
}

/** A photo may arrive before the version that restores its entry, so a new one is kept for `KEPT_MS`, too. */
const isOld = (photo: Photo | undefined, now: Date): boolean =>
  !!photo && (!photo.received || Date.parse(photo.received) + KEPT_MS <= now.getTime());

const mealsIn = ({ mealItems }: Entry) => (mealItems ?? []).map(({ realmIdString }) => realmIdString);

/**
 * Removes the content of the entries and favourites that were deleted at least `KEPT_MS` ago. Returns the keys of the photos that nothing
 * else uses. Pass them to `deletePhotos` once the changes are on disk: if these are refused, the entries still need their photos.
 * Remembers only keys: a single account can have more text than fits into the memory.
 */
export function clearDeleted(context: ServerContext, account: Account): string[] {
  const { entries, meals, photos } = journalOf(context, account);
  const now = context.now();

  const goneEntries = new Set<string>();
  const goneMeals = new Set<string>();
  for (const entry of entries.each({ containing: '"deleted":true' })) {
    const state = entry.deleted ? stateOf(entries, entry, clearedEntry, now) : 'kept'; // the filter also finds deleted units
    if (state !== 'kept') {
      goneEntries.add(entry.realmIdString);
      mealsIn(entry).forEach((key) => goneMeals.add(key));
    }
    if (state === 'due') {
      entries.put(entry.realmIdString, clearedEntry(entry));
    }
  }

  const used = new Set<string>();
  const dueMeals: string[] = [];
  for (const meal of meals.each()) {
    const key = meal.realmIdString; // these meals are stored separately from entries
    const state = isFavourite(meal) ? 'kept' : stateOf(meals, meal, clearedFavourite, now);
    (state === 'kept' ? used : goneMeals).add(key);
    if (state === 'due') {
      dueMeals.push(key);
    }
  }
  const oldPhotos = photos.keys().filter((key) => goneMeals.has(key) && isOld(photos.get(key), now));
  if (dueMeals.length + oldPhotos.length === 0) {
    return []; // in most rounds, which saves reading all meals of the journal
  }

  for (const entry of entries.each({ containing: '"mealItems":[{' })) {
    if (!goneEntries.has(entry.realmIdString)) {
      mealsIn(entry).forEach((key) => used.add(key));
    }
  }
  for (const key of dueMeals) {
    const meal = used.has(key) ? undefined : meals.get(key);
    if (meal) {
      meals.put(key, clearedFavourite(meal));
    }
  }
  return oldPhotos.filter((key) => !used.has(key));
}

export function deletePhotos(context: ServerContext, account: Account, keys: readonly string[]): void {
  const { photos } = journalOf(context, account);
  for (const key of keys) {
    // A device may have uploaded a new photo of the meal since `clearDeleted`.
    if (isOld(photos.get(key), context.now())) {
      rmSync(path.join(context.personalFolder(account), 'photos', `${key}.jpg`), { force: true });
      photos.delete(key);
    }
  }
}
