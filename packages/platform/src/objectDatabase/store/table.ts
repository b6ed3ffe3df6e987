import { type Column, type Scalar } from './columns';
import { DateOrder } from './dateOrder';
import { Summaries } from './summaries';

export type Element = Scalar | Row;
export type Stored = Element | Element[];

/** A record as the store keeps it. Callers work with the object that `recordOf` creates from it. */
export class Row {
  record: object | undefined;
  isAlive = true;
  /** The store's `clock` at the last change of this row. */
  changed = 0;

  constructor(
    readonly table: Table,
    /**
     * The row's id, followed by the values of its columns (see `Column.place`). Dates are milliseconds, links are rows. An id isn't reused
     * while the database is open.
     */
    public values: Stored[],
  ) {}

  get id(): number {
    return Number(this.values[0]);
  }

  get(column: Column): Stored {
    return this.values[column.place] ?? null;
  }

  /** In the file, a link is stored as the id of the row that it leads to. */
  toJSON(): number {
    return this.id;
  }
}

/** The property in which the object that callers work with stores its row. */
export const ROW = Symbol('row');

export function rowOf(value: unknown): Row | undefined {
  const row: unknown = typeof value === 'object' && value !== null ? Reflect.get(value, ROW) : undefined;
  return row instanceof Row ? row : undefined;
}

/** The rows of one type, in the order in which they were created, with indexes for quick look-ups. */
export class Table {
  /** The store's `clock` at the last change of any row. */
  version = 0;
  nextId = 1;
  readonly columns: ReadonlyMap<string, Column>;
  readonly key: Column | undefined;
  private rows: Row[] = [];
  private hasDeleted = false;
  private keys: Map<Stored, Row> | undefined;
  private groups = new Map<Column, Map<Stored, Row[]>>();
  private readonly orders = new Map<Column, DateOrder<Row>>();
  private readonly summaries = new Map<Column, Summaries>();

  constructor(
    readonly name: string,
    columns: readonly Column[],
    primaryKey?: string,
  ) {
    this.columns = new Map(columns.map((column) => [column.name, column]));
    this.key = primaryKey === undefined ? undefined : this.columns.get(primaryKey);
    if (primaryKey !== undefined && !this.key) {
      throw new Error(`${name} has no property ${primaryKey} for its key.`);
    }
  }

  /** Returns a copy, so that later writes don't disturb a caller that iterates over it. */
  all(): readonly Row[] {
    return this.living().slice();
  }

  get size(): number {
    return this.living().length;
  }

  find(key: Stored): Row | undefined {
    const column = this.key;
    if (column && !this.keys) {
      this.keys = new Map();
      for (const row of this.living()) {
        this.keys.set(row.get(column), row);
      }
    }
    return this.keys?.get(key);
  }

  /** The rows whose property has this value, in the order in which they were created. */
  group(column: Column, value: Stored): readonly Row[] {
    if (column === this.key) {
      const row = this.find(value);
      return row ? [row] : [];
    }
    let groups = this.groups.get(column);
    if (!groups) {
      groups = new Map();
      for (const row of this.living()) {
        const group = groups.get(row.get(column));
        if (group) {
          group.push(row);
        } else {
          groups.set(row.get(column), [row]);
        }
      }
      this.groups.set(column, groups);
    }
    return groups.get(value) ?? [];
  }

  /** The rows whose date lies between two moments, both included, in the order of their dates. */
  between(column: Column, from: number, to: number): readonly Row[] {
    let order = this.orders.get(column);
    if (!order) {
      order = new DateOrder(
        () => this.living(),
        (row) => (row.isAlive ? row.get(column) : null),
      );
      this.orders.set(column, order);
    }
    return order.between(from, to);
  }

  /** The cached results for spans of time in this date property. */
  summariesBy(column: Column): Summaries {
    const summaries = this.summaries.get(column) ?? new Summaries(column);
    this.summaries.set(column, summaries);
    return summaries;
  }

  /** Must be called after a transaction. `touched` returns the values of the rows that it has changed, from before and after. */
  forgetSummaries(touched: () => readonly Stored[][]): void {
    this.summaries.forEach((summaries) => summaries.forget(touched()));
  }

  /** Gives an empty table its rows. */
  fill(rows: Row[]): void {
    const isOrdered = rows.every(({ id }, index) => id > (rows[index - 1]?.id ?? 0));
    this.rows = isOrdered ? rows : rows.sort((a, b) => a.id - b.id);
    this.nextId = (this.rows.at(-1)?.id ?? 0) + 1;
  }

  add(row: Row): void {
    this.rows.push(row);
    this.keys?.set(this.key ? row.get(this.key) : null, row);
    this.groups.clear();
    this.orders.forEach((order) => order.move(row, null));
  }

  /** Must be called after the row was marked as no longer alive. */
  remove(row: Row): void {
    this.hasDeleted = true;
    this.keys?.delete(this.key ? row.get(this.key) : null);
    this.groups.clear();
    this.orders.forEach((order, column) => order.move(row, row.get(column)));
  }

  /** Must be called after a property of a row was changed. `before` is its previous value. */
  changed(row: Row, column: Column, before: Stored): void {
    if (column === this.key) {
      this.keys = undefined;
    }
    this.groups.delete(column);
    this.orders.get(column)?.move(row, before);
  }

  /** Returns a function that restores the present rows. Their values must be restored by the caller. */
  remember(): () => void {
    const rows = this.living();
    const { length } = rows;
    return () => {
      rows.length = length;
      this.rows = rows;
      this.hasDeleted = false;
      this.forgetLookups();
    };
  }

  forgetLookups(): void {
    this.keys = undefined;
    this.groups.clear();
    this.orders.clear();
  }

  private living(): Row[] {
    if (this.hasDeleted) {
      this.rows = this.rows.filter((row) => row.isAlive);
      this.hasDeleted = false;
    }
    return this.rows;
  }
}
