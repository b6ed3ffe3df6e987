import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';

/** What the app sends is kept whole; only these fields matter here. */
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
  entries: Record<string, Entry>;
  meals: Record<string, MealItem>;
  /** The meals whose photo lies in the account's folder. */
  photos: string[];
}

export const journalOf = (context: ServerContext, account: Account): Journal =>
  context.personal(account, 'tracking', () => ({ entries: {}, meals: {}, photos: [] }));

/** What he has not deleted. */
export const keptEntries = (context: ServerContext, account: Account): Entry[] =>
  Object.values(journalOf(context, account).entries).filter(({ deleted }) => !deleted);
