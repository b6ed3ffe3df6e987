/*
 * Turns values that callers assign into the form that rows keep, and creates or updates records
 * from plain objects. Nested objects make this recursive: `create` converts each property with
 * `storedValue`, which converts elements with `storedElement`, which calls `create` again for a
 * plain object in a link. Linked records are therefore in the store before the record that leads
 * to them. New rows and updates go through `Store`, which throws outside a transaction.
 */
import { type Column, storedScalar } from './columns';
import { type Store } from './store';
import { type Element, Row, rowOf, type Stored, type Table } from './table';

/** The error message never contains the value: messages are logged, and the values are health data. */
const misfit = (table: Table, column: Column) =>
  new TypeError(`${table.name}.${column.name} takes ${column.target ?? column.type}${column.isList ? ' in a list' : ''}, not this value.`);

function storedElement(store: Store, table: Table, column: Column, value: unknown): Element {
  if (column.type !== 'link') {
    const stored = storedScalar(column.type, value);
    if (stored === undefined) {
      throw misfit(table, column);
    }
    return stored;
  }
  if (value === undefined || value === null) {
    return null;
  }
  const target = store.table(column.target ?? '');
  const row = rowOf(value);
  // Tables are compared by identity. A record of another type or another store doesn't match, so
  // its properties are read like those of a plain object.
  if (row?.table === target) {
    if (!row.isAlive) {
      throw new Error(`${table.name}.${column.name} can't link to a deleted record.`);
    }
    return row;
  }
  if (typeof value !== 'object') {
    throw misfit(table, column);
  }
  return create(store, target, value, 'all');
}

const isIterable = (value: unknown): value is Iterable<unknown> => typeof value === 'object' && value !== null && Symbol.iterator in value;

/** Returns the stored form of a value that a caller assigns. Plain objects in links and lists are created or updated as records. */
export function storedValue(store: Store, table: Table, column: Column, value: unknown): Stored {
  if (!column.isList) {
    // Only null is replaced by `column.empty`; 0, false and '' stay.
    return storedElement(store, table, column, value) ?? column.empty;
  }
  if (value === undefined || value === null) {
    return [];
  }
  if (!isIterable(value)) {
    throw misfit(table, column);
  }
  const elements = Array.from(value, (element) => storedElement(store, table, column, element));
  // Drops nulls silently, whereas `storedListElement` throws for them.
  return column.isOptional ? elements : elements.filter((element) => element !== null);
}

export function storedListElement(store: Store, table: Table, column: Column, value: unknown): Element {
  const element = storedElement(store, table, column, value);
  if (element === null && !column.isOptional) {
    throw misfit(table, column);
  }
  return element;
}

export function create(store: Store, table: Table, values: object, mode: 'never' | 'all'): Row {
  const { key } = table;
  if (key) {
    const value = storedElement(store, table, key, Reflect.get(values, key.name));
    if (value === null && !key.isOptional) {
      throw new Error(`A record of ${table.name} needs its key ${key.name}.`);
    }
    const row = table.find(value);
    // In mode 'never' an existing key falls through to `store.insert`, which throws unless
    // `allowsEqualKeys` is set.
    if (row && mode === 'all') {
      for (const column of table.columns.values()) {
        if (column !== key && column.name in values) {
          store.set(row, column, storedValue(store, table, column, Reflect.get(values, column.name)));
        }
      }
      return row;
    }
  }
  const stored: Stored[] = [0];
  for (const column of table.columns.values()) {
    const omitted = column.isList ? [] : column.initial;
    stored.push(column.name in values ? storedValue(store, table, column, Reflect.get(values, column.name)) : omitted);
  }
  // Taken only now, because nested objects may have added rows to this same table. Ids thus rise
  // in the order of insertion.
  stored[0] = table.nextId++;
  const row = new Row(table, stored);
  store.insert(row);
  return row;
}
