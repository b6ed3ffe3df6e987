import { readFile } from 'node:fs/promises';
import path from 'node:path';

import { dayIn } from '../../accounts';
import { type Account } from '../../accounts/accountTypes';
import { type ServerContext } from '../../context';
import { type Entry, journalOf } from '../../tracking';

const MOST_CHARACTERS = 60;
/** Some file systems refuse these. */
const UNFIT = /[\s\p{Cc}\\/:*?"<>|]+/gu;

/** The names of the photos by the keys of their meals: the day and what was eaten. */
export function photoNames(photos: readonly string[], entries: readonly Entry[], timeZone: string): Map<string, string> {
  const meals = new Map(
    entries.flatMap(({ mealItems, timestamptracking }) =>
      (mealItems ?? []).map(({ realmIdString, name }) => [realmIdString, { name, timestamptracking }] as const),
    ),
  );
  const names = new Map<string, string>();
  const taken = new Set<string>();
  for (const key of photos) {
    const meal = meals.get(key);
    const title = typeof meal?.name === 'string' ? meal.name.replaceAll(UNFIT, ' ').slice(0, MOST_CHARACTERS).toWellFormed().trim() : '';
    const name = meal ? `${dayIn(timeZone, Date.parse(meal.timestamptracking))} ${title}`.trim() : key;
    // Two of one name would be one file.
    const free = taken.has(name.toLowerCase()) ? `${name} (${key})` : name;
    taken.add(free.toLowerCase());
    names.set(key, `${free}.jpg`);
  }
  return names;
}

const mealsIn = (entries: readonly Entry[]) => entries.flatMap(({ mealItems }) => (mealItems ?? []).map((meal) => meal.realmIdString));

/** The keys of the meals that were deleted with their entry. A favourite is still there, and so is one that stands in another entry. */
export function deletedMeals(context: ServerContext, account: Account, kept: readonly Entry[]): ReadonlySet<string> {
  const { entries, meals } = journalOf(context, account);
  const favourites = meals.all().filter(({ isFavourite, deleted }) => isFavourite && !deleted);
  const stillThere = new Set([...mealsIn(kept), ...favourites.map((meal) => meal.realmIdString)]);
  const deleted = entries.some({ containing: '"deleted":true' }).filter((entry) => entry.deleted);
  return new Set(mealsIn(deleted).filter((key) => !stillThere.has(key)));
}

/** The pictures by the keys of their meals. One that can't be read must not keep the others back. */
export async function photosOf(context: ServerContext, account: Account, keys: readonly string[]): Promise<Map<string, Uint8Array>> {
  const found = new Map<string, Uint8Array>();
  for (const key of keys) {
    const photo = await readFile(path.join(context.personalFolder(account), 'photos', `${key}.jpg`)).catch((error: unknown) => {
      console.error(`The photo of ${key} can't be exported`, error);
    });
    if (photo) {
      found.set(key, photo);
    }
  }
  return found;
}
