import { type Store } from '../store/store';
import { type Element, Row, type Stored, type Table } from '../store/table';

/** What one record of the file says: by type, the rows as they are now and the numbers of those that are gone. */
interface Step {
  /** With this record a file that was written as a whole is complete. */
  isComplete?: boolean;
  rows: Record<string, { kept: Stored[][]; gone: number[] }>;
}

export function stepText(rows: Iterable<Row>, isComplete: boolean): string {
  const step: Step = { isComplete: isComplete || undefined, rows: {} };
  for (const row of rows) {
    const { kept, gone } = (step.rows[row.table.name] ??= { kept: [], gone: [] });
    if (row.isAlive) {
      kept.push(row.values);
    } else {
      gone.push(row.id);
    }
  }
  return JSON.stringify(step);
}

/** Fills an empty store with what the records of a file say, one after the other. */
export class Replay {
  isComplete = false;
  private readonly rows = new Map<Table, Map<number, Row>>();

  constructor(private readonly store: Store) {}

  take(text: string): void {
    const step = JSON.parse(text) as Step;
    this.isComplete ||= step.isComplete ?? false;
    for (const [type, { kept, gone }] of Object.entries(step.rows)) {
      const table = this.store.table(type);
      const rows = this.rowsOf(table);
      for (const values of kept) {
        const id = Number(values[0]);
        const row = rows.get(id);
        if (row) {
          row.values = values;
        } else {
          rows.set(id, new Row(table, values));
        }
      }
      gone.forEach((id) => rows.delete(id));
    }
  }

  /** @param hasGaps records were missing, so two rows may have the same key: the younger one counts */
  finish(hasGaps: boolean): void {
    for (const [table, rows] of this.rows) {
      const ordered = [...rows.values()].sort((a, b) => a.id - b.id);
      const { key } = table;
      if (hasGaps && key) {
        const youngest = new Map(ordered.map((row) => [row.get(key), row]));
        ordered.filter((row) => youngest.get(row.get(key)) !== row).forEach((row) => rows.delete(row.id));
      }
      ordered.filter((row) => rows.has(row.id)).forEach((row) => table.add(row));
      table.nextId = (ordered.at(-1)?.id ?? 0) + 1;
    }
    for (const [table, rows] of this.rows) {
      for (const column of table.columns.values()) {
        if (column.target !== undefined) {
          const targets = this.rowsOf(this.store.table(column.target));
          const linked = (id: Element) => targets.get(Number(id)) ?? null;
          for (const row of rows.values()) {
            const value = row.get(column);
            row.values[column.place] = Array.isArray(value)
              ? value.map(linked).filter((target) => target !== null)
              : value === null
                ? null
                : linked(value as Element);
          }
        }
      }
    }
  }

  private rowsOf(table: Table): Map<number, Row> {
    const rows = this.rows.get(table) ?? new Map<number, Row>();
    this.rows.set(table, rows);
    return rows;
  }
}
