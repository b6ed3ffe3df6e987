import { access, constants, readFile, stat } from 'node:fs/promises';
import path from 'node:path';

import { dayIn } from '../../accounts';
import { type Account } from '../../accounts/accountTypes';
import { type ServerContext } from '../../context';
import { type Entry, journalOf, type MealItem } from '../../tracking';
import { type StoredFile } from './zip';

const MOST_CHARACTERS = 60;
/** Characters that some file systems refuse in file names. */
const UNFIT = /[\s\p{Cc}\\/:*?"<>|]+/gu;

interface Eaten {
  entries: readonly Entry[];
  /** The meals stored separately, such as favourites. They may have a photo without being in any entry. */
  meals: readonly MealItem[];
}

/** The file names of the photos, by the keys of their meals. Each name consists of the day and the name of the meal. */
export function photoNames(photos: readonly string[], { entries, meals }: Eaten, timeZone: string): Map<string, string> {
  const titles = new Map<string, unknown>(meals.map(({ realmIdString, name }) => [realmIdString, name]));
  const days = new Map<string, string>();
  for (const { mealItems, timestamptracking } of entries) {
    for (const { realmIdString, name } of mealItems ?? []) {
      titles.set(realmIdString, name);
      days.set(realmIdString, timestamptracking);
    }
  }
  const names = new Map<string, string>();
  const taken = new Set<string>();
  for (const key of photos) {
    const [given, moment] = [titles.get(key), days.get(key)];
    const title = typeof given === 'string' ? given.replaceAll(UNFIT, ' ').slice(0, MOST_CHARACTERS).toWellFormed().trim() : '';
    const name = `${moment ? dayIn(timeZone, Date.parse(moment)) : ''} ${title}`.trim() || key;
    // Of two photos with the same name, only one would be in the archive.
    const free = taken.has(name.toLowerCase()) ? `${name} (${key})` : name;
    taken.add(free.toLowerCase());
    names.set(key, `${free}.jpg`);
  }
  return names;
}

const mealsIn = (entries: readonly Entry[]) => entries.flatMap(({ mealItems }) => (mealItems ?? []).map((meal) => meal.realmIdString));

/**
 * The keys of the deleted meals: those whose entry was deleted, and former favourites, for which the app only clears `isFavourite`. A meal
 * that is still a favourite or part of another entry doesn't count as deleted.
 */
export function deletedMeals(context: ServerContext, account: Account, kept: readonly Entry[]): ReadonlySet<string> {
  const { entries, meals } = journalOf(context, account);
  const isFavourite = (meal: MealItem) => meal.isFavourite && !meal.deleted;
  const keysOf = (all: readonly MealItem[]) => all.map(({ realmIdString }) => realmIdString);
  const own = meals.all();
  const stillThere = new Set([...mealsIn(kept), ...keysOf(own.filter(isFavourite))]);
  const deleted = entries.some({ containing: '"deleted":true' }).filter((entry) => entry.deleted);
  return new Set([...mealsIn(deleted), ...keysOf(own)].filter((key) => !stillThere.has(key)));
}

/**
 * The photos by the keys of their meals. A photo that can't be read is left out, so that the others can still be exported. If that shows only
 * during the download, whose size is fixed by then, its file is filled with zeros, or the download breaks off if the photo was deleted.
 */
export async function photosOf(
  context: ServerContext,
  account: Account,
  keys: readonly string[],
): Promise<Map<string, Omit<StoredFile, 'name'>>> {
  const found = new Map<string, Omit<StoredFile, 'name'>>();
  for (const key of keys) {
    const file = path.join(context.personalFolder(account), 'photos', `${key}.jpg`);
    const report = (error: unknown) => console.error(`The photo of ${key} can't be exported`, error);
    try {
      await access(file, constants.R_OK);
      const { size } = await stat(file);
      const read = () =>
        readFile(file).catch((error: NodeJS.ErrnoException) => {
          report(error);
          if (error.code === 'ENOENT') {
            throw error; // deleted meanwhile, perhaps with the account: the download must break off, or the user would take it for complete
          }
          return new Uint8Array(size);
        });
      found.set(key, { size, read });
    } catch (error) {
      report(error);
    }
  }
  return found;
}
