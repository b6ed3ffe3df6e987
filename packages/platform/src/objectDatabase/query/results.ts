/*
 * Presents the rows that fulfil a set of conditions, in a given order, as a live list of records.
 * A list holds its table, conditions and orders, and `filtered` and `sorted` return new lists that
 * extend them. Reading goes through `rows`, which computes the result when it is first needed and
 * again after one of the tables involved has changed. Rows become records only as they are handed
 * out. A proxy behind the class prototype adds access by index.
 */
import { isListIndex, recordOf } from '../store/record';
import { type Store } from '../store/store';
import { type Row, type Table } from '../store/table';
import { type ListChange, type LiveList, type Sorting, type StoredRecord } from '../types';
import { Compiler, type Condition } from './condition';
import { type Observers } from './observers';
import { parse } from './parse';
import { type Path, pathOf } from './path';
import { search } from './search';

interface Order extends Path {
  descending: boolean;
}

export interface Source {
  store: Store;
  observers: Observers;
  /** Throws once the database was closed. */
  checkOpen(): void;
}

type Listener<T> = (list: LiveList<T>, change: ListChange) => void;

/** Compares two values for sorting. Null comes before all other values. */
function compare(a: unknown, b: unknown): number {
  if (a === b) {
    return 0;
  }
  if (a === null || b === null) {
    return a === null ? -1 : 1;
  }
  return (a as string) < (b as string) ? -1 : 1;
}

export class Results<T> implements LiveList<T> {
  readonly [index: number]: StoredRecord<T>;
  private found: readonly Row[] = [];
  /**
   * Below zero, so that the first call computes the rows even if the tables are at version 0.
   */
  private foundAt = -1;
  private readonly tables: ReadonlySet<Table>;

  constructor(
    private readonly source: Source,
    readonly table: Table,
    private readonly conditions: readonly Condition[] = [],
    private readonly orders: readonly Order[] = [],
  ) {
    // Includes the tables reached through links. A list filtered by `meals.foods.group` must be
    // computed again when a food changes, even though no entry did.
    this.tables = new Set([table, ...[...conditions, ...orders].flatMap((part) => part.tables)]);
  }

  /** The rows that match at this moment. The returned array never changes afterwards. */
  rows(): readonly Row[] {
    this.source.checkOpen();
    for (const { version } of this.tables) {
      if (version > this.foundAt) {
        this.foundAt = this.source.store.clock;
        this.found = this.compute();
        break;
      }
    }
    return this.found;
  }

  private compute(): readonly Row[] {
    const { table, conditions, orders } = this;
    const rows = conditions.length
      ? search(table, {
          matches: (row) => conditions.every((condition) => condition.matches(row)),
          narrowings: conditions.flatMap((condition) => condition.narrowings),
        })
      : [...table.all()];
    if (!orders.length) {
      return rows;
    }
    // Sorts in place, so the array must belong to this call. Rows that tie keep the order in which
    // they were found.
    return rows.sort((a, b) => {
      for (const { read, descending } of orders) {
        const difference = compare(read(a), read(b));
        if (difference) {
          // Negating also moves null to the end: 5, 1, null and 3 become 5, 3, 1, null.
          return descending ? -difference : difference;
        }
      }
      return 0;
    });
  }

  get length(): number {
    return this.rows().length;
  }

  isEmpty(): boolean {
    return this.length === 0;
  }

  filtered(query: string, ...values: unknown[]): LiveList<T> {
    // Compiled here and not on first reading, so that a faulty query or a missing value throws at
    // this call.
    const condition = new Compiler(this.source.store, this.table, values).condition(parse(query));
    return new Results<T>(this.source, this.table, [...this.conditions, condition], this.orders);
  }

  sorted(by: string | readonly Sorting[], descending = false): LiveList<T> {
    const sortings: readonly Sorting[] = typeof by === 'string' ? [[by, descending]] : by;
    const orders = sortings.map((sorting): Order => {
      const [property, isDescending] = typeof sorting === 'string' ? [sorting, false] : sorting;
      return { ...pathOf(this.source.store, this.table, property.split('.')), descending: isDescending };
    });
    // The latest sorting takes precedence and earlier ones break ties:
    // `sorted('value').sorted('isDone')` groups by `isDone` and orders each group by value.
    return new Results<T>(this.source, this.table, this.conditions, [...orders, ...this.orders]);
  }

  min(property: string): number | Date | undefined {
    return this.extreme(property, -1);
  }

  max(property: string): number | Date | undefined {
    return this.extreme(property, 1);
  }

  sum(property: string): number {
    return this.numbers(property).reduce((total, value) => total + value, 0);
  }

  private numbers(property: string): number[] {
    const { read } = pathOf(this.source.store, this.table, property.split('.'));
    return this.rows()
      .map(read)
      .filter((value) => typeof value === 'number');
  }

  private extreme(property: string, sign: 1 | -1): number | Date | undefined {
    const { column } = pathOf(this.source.store, this.table, property.split('.'));
    const values = this.numbers(property);
    if (!values.length) {
      return undefined;
    }
    // With a sign of -1 the smaller value wins: going from 5 to 1, (1 - 5) * -1 is 4, so 1
    // replaces 5.
    const extreme = values.reduce((best, value) => ((value - best) * sign > 0 ? value : best));
    return column?.type === 'date' ? new Date(extreme) : extreme;
  }

  addListener(listener: Listener<T>): void {
    // Listeners are filed under this very object, so they must be removed from it and not from a
    // second list with the same query. Adding the same listener again replaces its entry.
    this.source.observers.add(this, listener, (change) => listener(this, change));
  }

  removeListener(listener: Listener<T>): void {
    this.source.observers.remove(this, listener);
  }

  removeAllListeners(): void {
    this.source.observers.remove(this);
  }

  *[Symbol.iterator](): Iterator<StoredRecord<T>> {
    // `rows` is called once per loop, so records that leave the list meanwhile are still visited.
    for (const row of this.rows()) {
      yield recordOf<T>(row);
    }
  }

  slice(start?: number, end?: number): StoredRecord<T>[] {
    return this.rows()
      .slice(start, end)
      .map((row) => recordOf<T>(row));
  }

  toJSON(): StoredRecord<T>[] {
    return this.slice();
  }

  map<R>(each: (record: StoredRecord<T>, index: number) => R): R[] {
    return this.rows().map((row, index) => each(recordOf<T>(row), index));
  }

  /**
   * Returns a plain array that no longer gains or loses records, unlike `filtered`.
   */
  filter(keep: (record: StoredRecord<T>, index: number) => boolean): StoredRecord<T>[] {
    return this.slice().filter((record, index) => keep(record, index));
  }

  find(wanted: (record: StoredRecord<T>, index: number) => boolean): StoredRecord<T> | undefined {
    const row = this.rows().find((candidate, index) => wanted(recordOf<T>(candidate), index));
    return row && recordOf<T>(row);
  }

  some(wanted: (record: StoredRecord<T>, index: number) => boolean): boolean {
    return this.rows().some((row, index) => wanted(recordOf<T>(row), index));
  }

  every(wanted: (record: StoredRecord<T>, index: number) => boolean): boolean {
    return this.rows().every((row, index) => wanted(recordOf<T>(row), index));
  }

  forEach(each: (record: StoredRecord<T>, index: number) => void): void {
    this.rows().forEach((row, index) => each(recordOf<T>(row), index));
  }

  reduce<R>(step: (result: R, record: StoredRecord<T>, index: number) => R, start: R): R {
    return this.rows().reduce((result, row, index) => step(result, recordOf<T>(row), index), start);
  }
}

/**
 * Makes `list[3]` work. This proxy is the prototype of `Results.prototype`, so it is asked only for properties that the class doesn't have,
 * and methods cost nothing extra.
 */
const places = new Proxy(Object.prototype, {
  get(target, key, list: unknown) {
    if (list instanceof Results && isListIndex(key)) {
      // Looks in the current rows each time, so positions can shift in a loop by index that
      // changes the list. A place beyond the end gives undefined.
      const row = list.rows()[Number(key)];
      return row && recordOf(row);
    }
    return Reflect.get(target, key, list);
  },
});
Object.setPrototypeOf(Results.prototype, places);
