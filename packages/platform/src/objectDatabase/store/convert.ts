import { type Column, storedScalar } from './columns';
import { type Store } from './store';
import { type Element, Row, type Stored, type Table } from './table';

/** Converts a value after the type of its property has changed, and keeps as much of it as fits the new type. */
function converted(column: Column, before: Column, value: Stored, rowIn: (row: Row) => Row | undefined): Stored {
  const element = (old: Element): Element => {
    if (old instanceof Row) {
      return column.target === old.table.name ? (rowIn(old) ?? null) : null;
    }
    const moment = before.type === 'date' && old !== null && column.type === 'text' ? new Date(Number(old)).toISOString() : old;
    return column.type === 'link' ? null : (storedScalar(column.type, moment) ?? null);
  };
  if (column.isList) {
    const elements = (Array.isArray(value) ? value : []).map(element);
    return column.isOptional ? elements : elements.filter((kept) => kept !== null);
  }
  return (Array.isArray(value) ? null : element(value)) ?? column.empty;
}

/** Fills the store `to`, which has another schema, with the records of the store `from`, in the same order. */
export function convert(from: Store, to: Store): void {
  const rows = new Map<Row, Row>();
  const tables: [Table, Table][] = [...to.tables.values()].flatMap((table) => {
    const old = from.tables.get(table.name);
    return old ? [[table, old]] : [];
  });
  for (const [table, old] of tables) {
    for (const row of old.all()) {
      rows.set(row, new Row(table, [row.id]));
    }
    table.nextId = old.nextId;
  }
  for (const [old, row] of rows) {
    for (const column of row.table.columns.values()) {
      const before = old.table.columns.get(column.name);
      const initial = column.isList ? [] : column.initial;
      row.values.push(before ? converted(column, before, old.get(before), (target) => rows.get(target)) : initial);
    }
    row.table.add(row);
  }
}
