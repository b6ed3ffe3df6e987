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
  [field: string]: unknown;
}

/** An account's records by their `realmIdString`. */
export interface Journal {
  entries: Records<Entry>;
  meals: Records<MealItem>;
  /** Contains the key of every meal that has a photo in the account's folder. */
  photos: Records<object>;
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
