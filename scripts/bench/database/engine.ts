import { type Entry, type Food } from './content';

type Soon<Value> = Value | Promise<Value>;

/** What the app asks of a database. Each is written as its own guide recommends, with every index that can help. */
export interface Engine {
  /** Everything that the app reads while it draws is in memory then. */
  open(): Promise<void>;
  /** Resolves when all of it is on the disk. */
  save(entries: Entry[], foods?: Food[]): Promise<void>;
  /** What is not deleted, with all that a screen reads of it. */
  day(from: Date, to: Date): Soon<unknown[]>;
  newestFirst(): Soon<{ length: number }>;
  foodsThatBeginWith(text: string): Soon<number>;
  foodsWith(text: string): Soon<number>;
  foodsById(ids: number[]): Soon<number>;
  close(): Promise<void>;
}

/** Reads what a screen would. */
export const shown = (entries: Iterable<Pick<Entry, 'trackingType' | 'value'>>): unknown[] =>
  Array.from(entries, ({ trackingType, value }) => [trackingType, value]);
