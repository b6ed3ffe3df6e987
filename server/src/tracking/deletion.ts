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

/** The records to clear now (`full`), and these together with those cleared in earlier rounds (`all`). Both come without their content. */
function dueOf<T extends Entry | MealItem>(records: Records<T>, deleted: readonly T[], clear: (record: T) => T, now: Date) {
  const all: T[] = [];
  const full: T[] = [];
  for (const record of deleted) {
    const cleared = clear(record);
    const isCleared = JSON.stringify(record) === JSON.stringify(cleared);
    if (isCleared || isDue(records, record, now)) {
      all.push(cleared);
      full.push(...(isCleared ? [] : [cleared]));
    }
  }
  return { all, full };
}

/** A photo may arrive before the version that restores its entry, so a new one is kept for `KEPT_MS`, too. */
const isOld = (photo: Photo | undefined, now: Date): boolean =>
  !!photo && (!photo.received || Date.parse(photo.received) + KEPT_MS <= now.getTime());

type Keyed = Pick<MealItem, 'realmIdString'>;
const keysOf = (records: readonly Keyed[]) => records.map(({ realmIdString }) => realmIdString);
const mealsIn = (entries: readonly Entry[]) => entries.flatMap(({ mealItems }) => keysOf(mealItems ?? []));
const without = <T extends Keyed>(records: readonly T[], removed: readonly Keyed[]): T[] => {
  const keys = new Set(keysOf(removed));
  return records.filter(({ realmIdString }) => !keys.has(realmIdString));
};

/**
 * Removes the content of the entries and favourites that were deleted at least `KEPT_MS` ago. Returns the keys of the photos that nothing
 * else uses. Pass them to `deletePhotos` once the changes are on disk: if these are refused, the entries still need their photos.
 */
export function clearDeleted(context: ServerContext, account: Account): string[] {
  const { entries, meals, photos } = journalOf(context, account);
  const now = context.now();

  const deletedEntries = entries.some({ containing: '"deleted":true' }).filter(({ deleted }) => deleted); // also finds deleted units
  const dueEntries = dueOf(entries, deletedEntries, clearedEntry, now);
  dueEntries.full.forEach((entry) => entries.put(entry.realmIdString, entry));

  const ownMeals = meals.all(); // stored separately from entries
  const formerFavourites = ownMeals.filter((meal) => !isFavourite(meal));
  const dueMeals = dueOf(meals, formerFavourites, clearedFavourite, now);
  const dueKeys = new Set([...mealsIn(dueEntries.all), ...keysOf(dueMeals.all)]);
  const oldPhotos = photos.keys().filter((key) => dueKeys.has(key) && isOld(photos.get(key), now));
  if (dueMeals.full.length + oldPhotos.length === 0) {
    return []; // in most rounds, which saves reading all meals of the journal
  }

  const withMeals = entries.some({ containing: '"mealItems":[{' });
  const used = new Set([...mealsIn(without(withMeals, dueEntries.all)), ...keysOf(without(ownMeals, dueMeals.all))]);
  dueMeals.full.filter(({ realmIdString }) => !used.has(realmIdString)).forEach((meal) => meals.put(meal.realmIdString, meal));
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
