import { type Context, type Hono } from 'hono';

import { type Account } from './accounts/accountTypes';
import { type Message } from './inbox';
import { type MomentOf, type Records } from './state/store';

/**
 * What every feature gets from the server around it. A feature is a folder whose `index.ts` exports
 * `routes` and, when it has demo data, `seed`; `features.ts` lists them all.
 */
export interface ServerContext {
  /** The server's clock, which tests can set. */
  now(): Date;
  /** The account that the request's "Access-Token" belongs to. Throws a 401 refusal when the token is missing or invalid. */
  account(c: Context): Account;
  readonly accounts: Omit<Collection<Account>, 'delete'>;
  /** Objects of one kind by their ids, such as sign-ups. Each is stored on its own: a save costs the same however many exist. */
  collection<T extends { id: string }>(name: string): Collection<T>;
  /**
   * The feature's own part of the stored state: plain JSON, the same object at every call, changed in place. Call this again in each
   * request: only objects obtained during a request are checked for changes and saved before its response is sent. The check
   * serialises the whole object, so keep it small.
   */
  state<T extends object>(feature: string, initial: () => T): T;
  /** Like `state`, for one account. It is deleted with the account; afterwards, this throws a 401 refusal. */
  personal<T extends object>(account: Account, feature: string, initial: () => T): T;
  /**
   * For data that keep growing, such as a journal: each record is stored on its own. With `null`, they belong to no account.
   * Call this after the last `await` before a change: it throws a 401 refusal when the account has been deleted in the meantime.
   */
  records<T extends object>(account: Account | null, name: string, momentOf?: MomentOf<T>): Records<T>;
  /**
   * The allergies and intolerances that the user has ticked in the recipe filters, as keys of the food tags. `accounts` needs them but
   * can't import `recipes`, which depends on it.
   */
  allergiesInFilters(account: Account): string[];
  /** All that features have stored with `personal`, by feature name. May contain one-time codes that are still valid. */
  personalParts(account: Account): Readonly<Record<string, object>>;
  /** The folder for an account's files, such as photos. It is deleted with the account, too. */
  personalFolder(account: Account): string;
  /** Deletes the account and all that belongs to it in every feature. */
  forget(account: Account): void;
  /** Puts a mail or text message into the inbox page. */
  send(message: Omit<Message, 'id' | 'sent'>): void;
  /** A one-time code of six digits; tests can fix it for each use. */
  code(use: CodeUse): string;
}

/** Objects that are stored one by one: changing one of them doesn't rewrite the others. */
export interface Collection<T> {
  get(id: string): T | undefined;
  find(isMeant: (one: T) => boolean): T | undefined;
  all(isMeant?: (one: T) => boolean): T[];
  add(one: T): void;
  delete(one: T): void;
}

export type CodeUse = 'registration' | 'phone' | 'reset' | 'password';

export interface Feature {
  /** The feature's routes, without the leading "/api" but with the trailing slash: `app.get('/v3/food-items/items/', …)`. */
  routes(context: ServerContext): Hono;
  /** Creates the feature's demo data, when the server starts for the first time. */
  seed?(context: ServerContext): void | Promise<void>;
}
