import { type Column } from '../store/columns';
import { type Store } from '../store/store';
import { Row, type Stored, type Table } from '../store/table';

/** The way from a row to the value that a query compares or a list is sorted by. */
export interface Path {
  /** The property that holds the value; undefined for a count. */
  column: Column | undefined;
  /** True when the value is a property of the row itself, not of a linked one. */
  isOwn: boolean;
  /** The tables whose changes can change the value. */
  tables: Table[];
  /** Reads the value. If the path leads through a list, the result is a list of values. */
  read: (row: Row) => Stored;
}

function step(value: Stored, column: Column): Stored {
  if (Array.isArray(value)) {
    return value.flatMap((element) => (element instanceof Row ? element.get(column) : []));
  }
  return value instanceof Row ? value.get(column) : null;
}

export function pathOf(store: Store, table: Table, names: readonly string[]): Path {
  const columns: Column[] = [];
  const tables = new Set<Table>();
  let place: Table | undefined = table;
  let counts = false;
  for (const name of names) {
    const column: Column | undefined = place?.columns.get(name);
    if (place && column) {
      tables.add(place);
    }
    if (!column && name === '@count' && columns.at(-1)?.isList) {
      counts = true;
    } else if (!column || counts) {
      throw new Error(`${table.name} has no property ${names.join('.')}.`);
    } else {
      columns.push(column);
    }
    place = column?.target === undefined ? undefined : store.table(column.target);
  }
  const [first, ...rest] = columns;
  if (!first) {
    throw new Error(`${table.name} has no property ${names.join('.')}.`);
  }
  const own = (row: Row) => row.get(first);
  const far = rest.length ? (row: Row) => rest.reduce(step, own(row)) : own;
  const read = (row: Row) => {
    const list = far(row);
    return Array.isArray(list) ? list.length : 0;
  };
  return { column: counts ? undefined : columns.at(-1), isOwn: names.length === 1, tables: [...tables], read: counts ? read : far };
}
