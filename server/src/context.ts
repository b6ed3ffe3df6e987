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
  /** The account whose "Access-Token" the request carries. Ends the request with 401 when there is none. */
  account(c: Context): Account;
  readonly accounts: Omit<Collection<Account>, 'delete'>;
  /** Things of one kind by their ids, such as sign-ups: a save costs the same however many there are. */
  collection<T extends { id: string }>(name: string): Collection<T>;
  /**
   * The feature's own part of the stored state: plain JSON, the same object at every call, changed in place. Ask for it in each
   * request: what a request was given is on the disk before its answer leaves, and compared as a whole for that, so keep it small.
   */
  state<T extends object>(feature: string, initial: () => T): T;
  /** The same for what belongs to one account. It is deleted with the account; who asks for it later gets a 401. */
  personal<T extends object>(account: Account, feature: string, initial: () => T): T;
  /**
   * For what grows without end, such as a journal: a save costs the same however much there is. Without an account it is nobody's.
   * Ask for it after the last `await` before a change: the account may have been deleted meanwhile.
   */
  records<T extends object>(account: Account | null, name: string, momentOf?: MomentOf<T>): Records<T>;
  /** What all features have of the account, by their names; among it are codes that wait to be entered. */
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

/** Each one is stored alone, and so is the change of one. */
export interface Collection<T> {
  get(id: string): T | undefined;
  find(isMeant: (one: T) => boolean): T | undefined;
  all(isMeant?: (one: T) => boolean): T[];
  add(one: T): void;
  delete(one: T): void;
}

export type CodeUse = 'registration' | 'phone' | 'reset' | 'password';

export interface Feature {
  /** Paths as the app sends them below "/api", with their last slash: `app.get('/v3/food-items/items/', …)`. */
  routes(context: ServerContext): Hono;
  /** Fills the state of a first start. */
  seed?(context: ServerContext): void | Promise<void>;
}
