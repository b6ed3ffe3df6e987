import { type Context, type Hono } from 'hono';

import { type Account } from './accounts/accountTypes';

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
  save(): void;
  /** The folder for files beside the state, such as photos. */
  readonly dataFolder: string;
}

export interface Feature {
  /** Paths as the app sends them below "/api", with their last slash: `app.get('/v3/food-items/items/', …)`. */
  routes(context: ServerContext): Hono;
  /** Fills the state of a first start. */
  seed?(context: ServerContext): void;
}
