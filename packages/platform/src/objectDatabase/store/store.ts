import { type ObjectSchema } from '../types';
import { type Column, columnsOf } from './columns';
import { type Element, Row, type Stored, Table } from './table';

/** The state of a row before the transaction. Null when the row did not exist. */
type Before = { values: Stored[]; changed: number; isAlive: boolean } | null;

class Transaction {
  readonly before = new Map<Row, Before>();
  /** The changed tables, each with a function that restores its rows. */
  readonly tables = new Map<Table, () => void>();
}

const copy = (value: Stored): Stored => (Array.isArray(value) ? value.slice() : value);

/** Replaces the elements of a list. The array itself stays the same, because callers may hold it. */
function refill(list: Element[], elements: readonly Element[]): void {
  list.length = 0;
  for (const element of elements) {
    list.push(element);
  }
}

const isSame = (a: Stored, b: Stored): boolean =>
  a === b || (Array.isArray(a) && Array.isArray(b) && a.length === b.length && a.every((element, index) => element === b[index]));

const isDeleted = (element: Element) => element instanceof Row && !element.isAlive;

/** Holds all rows. They can be changed only inside a transaction, which can be undone. */
export class Store {
  /** Increases with every change, so that outdated results can be recognised. */
  clock = 0;
  /** True while an upgrade runs: several records may then have the same key for a moment. */
  allowsEqualKeys = false;
  readonly tables: ReadonlyMap<string, Table>;
  private readonly links: { table: Table; column: Column }[];
  private transaction: Transaction | undefined;

  constructor(schema: readonly ObjectSchema[]) {
    this.tables = new Map(schema.map((type) => [type.name, new Table(type.name, columnsOf(type), type.primaryKey)]));
    this.links = [...this.tables.values()].flatMap((table) =>
      [...table.columns.values()].filter((column) => column.target !== undefined).map((column) => ({ table, column })),
    );
    for (const { table, column } of this.links) {
      if (!this.tables.has(column.target ?? '')) {
        throw new Error(`${table.name}.${column.name} leads to ${column.target}, which is no type.`);
      }
    }
  }

  table(name: string): Table {
    const table = this.tables.get(name);
    if (!table) {
      throw new Error(`The database has no type ${name}.`);
    }
    return table;
  }

  get isInTransaction(): boolean {
    return this.transaction !== undefined;
  }

  begin(): void {
    this.transaction = new Transaction();
  }

  /** Ends the transaction and returns the rows that it created, changed or deleted. */
  commit(): Iterable<Row> {
    const { before, tables } = this.transaction ?? new Transaction();
    this.transaction = undefined;
    for (const table of tables.keys()) {
      table.forgetSummaries(() => [...before].flatMap(([row, old]) => (row.table === table ? [row.values, old?.values ?? []] : [])));
    }
    return before.keys();
  }

  rollBack(): void {
    const { before, tables } = this.transaction ?? new Transaction();
    this.transaction = undefined;
    for (const [row, old] of before) {
      row.isAlive = old?.isAlive ?? false;
      row.changed = old?.changed ?? 0;
      old?.values.forEach((value, place) => {
        const list = row.values[place];
        if (Array.isArray(list) && Array.isArray(value)) {
          refill(list, value);
        } else {
          row.values[place] = value;
        }
      });
    }
    for (const [table, restore] of tables) {
      restore();
      table.version = ++this.clock;
    }
  }

  insert(row: Row): void {
    const { key } = row.table;
    if (key) {
      this.checkKey(row.table, row.get(key));
    }
    this.open(row.table).before.set(row, null);
    row.changed = row.table.version = ++this.clock;
    row.table.add(row);
  }

  /** Must be called before a row's values are changed in place. */
  touch(row: Row): void {
    const { before } = this.open(row.table);
    if (!row.isAlive) {
      throw new Error(`This record of ${row.table.name} was deleted.`);
    }
    if (!before.has(row)) {
      before.set(row, { values: row.values.map(copy), changed: row.changed, isAlive: true });
    }
    row.changed = row.table.version = ++this.clock;
  }

  /** Sets a property. If the row already has the value, nothing changes: a download that repeats the stored data costs nothing. */
  set(row: Row, column: Column, value: Stored): void {
    const old = row.get(column);
    if (isSame(old, value)) {
      this.open(row.table);
      return;
    }
    if (column === row.table.key) {
      this.checkKey(row.table, value);
    }
    this.touch(row);
    if (Array.isArray(old) && Array.isArray(value)) {
      refill(old, value);
    } else {
      row.values[column.place] = value;
    }
    row.table.changed(row, column, old);
  }

  /** Deletes the rows. Links to them become null, and lists no longer contain them. */
  remove(rows: Iterable<Row>): void {
    const targets = new Set<string>();
    for (const row of rows) {
      if (row.isAlive) {
        this.touch(row);
        row.isAlive = false;
        row.table.remove(row);
        targets.add(row.table.name);
      }
    }
    for (const { table, column } of this.links) {
      if (targets.has(column.target ?? '')) {
        for (const row of table.all()) {
          const value = row.get(column);
          if (Array.isArray(value) ? value.some(isDeleted) : isDeleted(value)) {
            this.set(row, column, Array.isArray(value) ? value.filter((element) => !isDeleted(element)) : null);
          }
        }
      }
    }
  }

  private checkKey(table: Table, key: Stored): void {
    if (!this.allowsEqualKeys && table.find(key)) {
      throw new Error(`There is a record of ${table.name} with this key already.`);
    }
  }

  /** Returns the running transaction, and makes sure that it can restore the table. */
  private open(table: Table): Transaction {
    if (!this.transaction) {
      throw new Error('Records change only inside write().');
    }
    if (!this.transaction.tables.has(table)) {
      this.transaction.tables.set(table, table.remember());
    }
    return this.transaction;
  }
}
