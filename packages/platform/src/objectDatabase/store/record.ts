import { type StoredRecord } from '../types';
import { type Column } from './columns';
import { type Store } from './store';
import { type Element, ROW, Row, type Stored, type Table } from './table';
import { storedListElement, storedValue } from './write';

interface Shape {
  prototype: object;
  properties: PropertyDescriptorMap;
}

const shapes = new WeakMap<Table, Shape>();
const lists = new WeakMap<Element[], unknown[]>();

/** Whether a property is an index of a list, as in `list[3]`. */
export const isListIndex = (key: string | symbol): key is string => typeof key === 'string' && key >= '0' && key < ':';

function shown(column: Column, element: Stored | undefined): unknown {
  if (element instanceof Row) {
    return recordOf(element);
  }
  return column.type === 'date' && typeof element === 'number' ? new Date(element) : element;
}

/** Returns the array that callers work with. It reads and changes the stored array. */
function listOf(store: Store, row: Row, column: Column, stored: Element[]): unknown[] {
  const known = lists.get(stored);
  if (known) {
    return known;
  }
  let isStored = true;
  const list = new Proxy<unknown[]>(stored, {
    get: (target, key) => (isStored && isListIndex(key) ? shown(column, stored[Number(key)]) : Reflect.get(target, key)),
    set(target, key, value) {
      const element = isListIndex(key) ? storedListElement(store, row.table, column, value) : value;
      store.touch(row);
      return Reflect.set(target, key, element);
    },
    deleteProperty(target, key) {
      store.touch(row);
      return Reflect.deleteProperty(target, key);
    },
    /** Runs when a caller freezes the list, as state stores do. The list then keeps its content for ever, and the record gets a new one. */
    preventExtensions(target) {
      row.values[column.place] = stored.slice();
      stored.forEach((element, place) => Reflect.set(target, place, shown(column, element)));
      isStored = false;
      return Reflect.preventExtensions(target);
    },
  });
  lists.set(stored, list);
  return list;
}

function property(store: Store, column: Column): PropertyDescriptor {
  return {
    enumerable: true,
    get(this: { [ROW]: Row }) {
      const row = this[ROW];
      if (!row.isAlive) {
        throw new Error(`This record of ${row.table.name} was deleted.`);
      }
      const value = row.values[column.place];
      return Array.isArray(value) ? listOf(store, row, column, value) : shown(column, value);
    },
    set(this: { [ROW]: Row }, value: unknown) {
      const row = this[ROW];
      store.set(row, column, storedValue(store, row.table, column, value));
    },
  };
}

function plain(row: Row, copies: Map<Row, object>): object {
  const known = copies.get(row);
  if (known) {
    return known;
  }
  const copy: Record<string, unknown> = {};
  copies.set(row, copy);
  for (const column of row.table.columns.values()) {
    const value = row.get(column);
    const element = (stored: Stored) => (stored instanceof Row ? plain(stored, copies) : shown(column, stored));
    copy[column.name] = Array.isArray(value) ? value.map(element) : element(value);
  }
  return copy;
}

function shapeOf(table: Table): Shape {
  const shape = shapes.get(table);
  if (!shape) {
    throw new Error(`${table.name} belongs to no open database.`);
  }
  return shape;
}

/** Prepares the properties of all records of a store. Must be called before `recordOf`. */
export function shapeRecords(store: Store): void {
  const prototype = {
    isValid(this: { [ROW]: Row }) {
      return this[ROW].isAlive;
    },
    toJSON(this: { [ROW]: Row }) {
      return plain(this[ROW], new Map());
    },
  };
  for (const table of store.tables.values()) {
    const properties: PropertyDescriptorMap = { [ROW]: { value: undefined, writable: true } };
    for (const column of table.columns.values()) {
      properties[column.name] = property(store, column);
    }
    shapes.set(table, { prototype, properties });
  }
}

/**
 * Returns the object that callers work with. It has its own properties, so that it can be spread and listed like a plain object. All
 * records of a type share their getters.
 */
export function recordOf<T>(row: Row): StoredRecord<T> {
  if (!row.record) {
    const { prototype, properties } = shapeOf(row.table);
    row.record = Object.create(prototype, properties) as object;
    Reflect.set(row.record, ROW, row);
  }
  return row.record as StoredRecord<T>;
}
