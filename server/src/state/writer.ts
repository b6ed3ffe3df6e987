import { setImmediate } from 'node:timers/promises';

import { type DatabaseFile, type Filter, type Row } from './database';

const LAST = '\u{10FFFF}';
const idOf = (owner: string, name: string, key?: string) => JSON.stringify([owner, name, key]);

/**
 * Called when the disk refuses a write, with the owners of the changes. The changes are dropped: kept for a retry, one that is too big
 * for the free space would block all small ones.
 */
type OnRefusal = (error: unknown, owners: ReadonlySet<string>) => void;

/** Collects changes until they are written to the database. Reads already include the collected changes. */
export class Writer {
  readonly #database: DatabaseFile;
  readonly #onRefusal: OnRefusal;
  readonly #rows = new Map<string, Row>();
  readonly #forgotten = new Set<string>();
  #next?: Promise<void>;

  constructor(database: DatabaseFile, onRefusal: OnRefusal) {
    this.#database = database;
    this.#onRefusal = onRefusal;
  }

  put(row: Row): void {
    this.#rows.set(idOf(row.owner, row.name, row.key), row);
  }

  forget(owner: string): void {
    this.#forgotten.add(owner);
    this.#rows.forEach((row, id) => row.owner === owner && this.#rows.delete(id));
  }

  record(owner: string, name: string, key: string): string | undefined {
    const row = this.#rows.get(idOf(owner, name, key));
    if (row || this.#forgotten.has(owner)) {
      return row?.text ?? undefined;
    }
    return this.#database.record(owner, name, key);
  }

  /** Reads the records while they are looped over, with the changes that were waiting when the loop began. */
  *records(owner: string, name: string, filter: Filter): Generator<string, undefined> {
    const waiting = new Map(this.#waiting(owner, name).map((row) => [row.key, row]));
    for (const [key, text] of this.#forgotten.has(owner) ? [] : this.#database.records(owner, name, filter)) {
      if (!waiting.has(key)) {
        yield text;
      }
    }
    for (const { text, moment } of waiting.values()) {
      if (text !== null && (moment ?? '') >= (filter.since ?? '') && text.includes(filter.containing ?? '')) {
        yield text;
      }
    }
    return undefined;
  }

  latest(owner: string, name: string, from: number, to: number): { length: number; texts: string[] } {
    if (this.#forgotten.has(owner) || this.#waiting(owner, name).length > 0) {
      this.write(); // only the database can sort records without reading all of them
    }
    return this.#database.latest(owner, name, from, to);
  }

  keys(owner: string, name: string, before = LAST): string[] {
    const keys = new Set(this.#forgotten.has(owner) ? [] : this.#database.keys(owner, name, before));
    for (const { key, text } of this.#waiting(owner, name)) {
      keys.delete(key);
      if (text !== null && key < before) {
        keys.add(key);
      }
    }
    return [...keys];
  }

  /** Resolves once all changes are on disk. Requests that end together share one transaction, because each commit is slow. */
  async written(): Promise<void> {
    if (this.#rows.size + this.#forgotten.size > 0) {
      this.#next ??= setImmediate().then(() => {
        this.#next = undefined;
        this.write();
      });
      await this.#next;
    }
  }

  write(): void {
    if (this.#rows.size + this.#forgotten.size > 0) {
      const [forgotten, rows] = [[...this.#forgotten], [...this.#rows.values()]];
      this.#forgotten.clear();
      this.#rows.clear();
      try {
        this.#database.write(forgotten, rows);
      } catch (error) {
        this.#onRefusal(error, new Set([...forgotten, ...rows.map(({ owner }) => owner)]));
        throw error;
      }
    }
  }

  #waiting(owner: string, name: string): Required<Row>[] {
    return [...this.#rows.values()].filter(
      (row): row is Required<Row> => row.key !== undefined && row.owner === owner && row.name === name,
    );
  }
}
