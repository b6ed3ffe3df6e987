import { type Context, type Hono } from 'hono';

import { type Account } from './accounts/accountTypes';
import { type Message } from './inbox';

/**
 * What every feature gets from the server around it. A feature is a folder whose `index.ts` exports
 * `routes` and, when it has demo data, `seed`; `features.ts` lists them all.
 */
export interface ServerContext {
  /** The server's clock, which tests can set. */
  now(): Date;
  /** The account whose "Access-Token" the request carries. Ends the request with 401 when there is none. */
  account(c: Context): Account;
  /**
   * The feature's own part of the stored state: plain JSON, the same object at every call, changed in place.
   * Call `save` after a change.
   */
  state<T extends object>(feature: string, initial: () => T): T;
  /** The same for what belongs to one account. It is deleted with the account. */
  personal<T extends object>(account: Account, feature: string, initial: () => T): T;
  /** What all features have of the account, by their names; among it are codes that wait to be entered. */
  personalParts(account: Account): Readonly<Record<string, object>>;
  /** The folder for an account's files, such as photos. It is deleted with the account, too. */
  personalFolder(account: Account): string;
  /** Deletes all that belongs to the account in every feature. */
  forget(account: Account): Promise<void>;
  save(): void;
  /** Puts a mail or text message into the inbox page. */
  send(message: Omit<Message, 'id' | 'sent'>): void;
  /** A one-time code of six digits; tests can fix it for each use. */
  code(use: CodeUse): string;
}

export type CodeUse = 'registration' | 'phone' | 'reset' | 'password';

export interface Feature {
  /** Paths as the app sends them below "/api", with their last slash: `app.get('/v3/food-items/items/', …)`. */
  routes(context: ServerContext): Hono;
  /** Fills the state of a first start. */
  seed?(context: ServerContext): void | Promise<void>;
}
