import { type Entry, type Food } from './content';

type Soon<Value> = Value | Promise<Value>;

/** What the app needs from a database. Each database is used as its documentation recommends, with every index that can help. */
export interface Engine {
  /** Also loads everything into memory, unless the database reads from the disk each time. */
  open(): Promise<void>;
  /** Resolves when all of it is on the disk. */
  save(entries: Entry[], foods?: Food[]): Promise<void>;
  /** The entries of a day that are not deleted, with the values that a screen reads. */
  day(from: Date, to: Date): Soon<unknown[]>;
  newestFirst(): Soon<{ length: number }>;
  foodsThatBeginWith(text: string): Soon<number>;
  foodsWith(text: string): Soon<number>;
  foodsById(ids: number[]): Soon<number>;
  close(): Promise<void>;
}

/** Reads the values that a screen would read. */
export const shown = (entries: Iterable<Pick<Entry, 'trackingType' | 'value'>>): unknown[] =>
  Array.from(entries, ({ trackingType, value }) => [trackingType, value]);
