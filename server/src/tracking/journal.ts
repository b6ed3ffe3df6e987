import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Records } from '../state/store';

/** All fields that the app sends are stored. The server itself uses only those declared here. */
export interface MealItem {
  realmIdString: string;
  customFoodItems?: { realmIdString: string; name: string }[] | null;
  timestampLastModified?: string | null;
  deleted?: boolean | null;
  isFavourite?: boolean | null;
  /** As in `Entry`: set when the meal was received as no longer a favourite. */
  received?: string;
  [field: string]: unknown;
}

export interface Entry {
  realmIdString: string;
  trackingType: string;
  timestamptracking: string;
  timestampLastModified: string;
  value?: number | null;
  mealItems?: MealItem[] | null;
  deleted?: boolean | null;
  /** When the server received the deletion, as ISO string. Missing in deletions that an older server stored, and in all other entries. */
  received?: string;
  [field: string]: unknown;
}

export interface Photo {
  /** When the server received the photo, as ISO string. Missing if that was an older server. */
  received?: string;
}

/** The app never marks a former favourite as `deleted`: it only clears `isFavourite`. */
export const isFavourite = (meal: MealItem): boolean => !!meal.isFavourite && !meal.deleted;

/** An account's records by their `realmIdString`. */
export interface Journal {
  entries: Records<Entry>;
  meals: Records<MealItem>;
  /** Contains the key of every meal that has a photo in the account's folder. */
  photos: Records<Photo>;
}

export const journalOf = (context: ServerContext, account: Account): Journal => ({
  entries: context.records(account, 'entries', ({ timestamptracking, deleted }) => (deleted ? null : timestamptracking)),
  meals: context.records(account, 'meals'),
  photos: context.records(account, 'photos'),
});

/** The entries that the user has not deleted. With `since`, only those tracked at that time or later. */
export function keptEntries(context: ServerContext, account: Account, since?: Date): Entry[] {
  const { entries } = journalOf(context, account);
  return since ? entries.some({ since: since.toISOString() }) : entries.all().filter(({ deleted }) => !deleted);
}
