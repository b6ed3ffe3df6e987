import { type Store } from '../store/store';
import { type Element, Row, type Stored, type Table } from '../store/table';

/** What one record of the file says: by type, the rows as they are now and the numbers of those that are gone. */
interface Step {
  /** All that was written as a whole stands before this record. */
  isComplete?: true;
  /** The next record says the same. */
  isRepeated?: true;
  /** What was deleted by now must not stay in the file: it has to be written anew. */
  mustForget?: true;
  rows: Record<string, { kept: Stored[][]; gone: number[] }>;
}

export function stepText(rows: Iterable<Row>, about: Omit<Step, 'rows'>): string {
  const step: Step = { ...about, rows: {} };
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

function keepYoungest({ key }: Table, rows: Map<number, Row>): void {
  const youngest = new Map<Stored, Row>();
  for (const row of key ? rows.values() : []) {
    const value = key ? row.get(key) : null;
    const other = youngest.get(value);
    youngest.set(value, other && other.id > row.id ? other : row);
    if (other) {
      rows.delete(Math.min(other.id, row.id));
    }
  }
}

/** Turns the numbers in a property of links into the rows they stand for. What was lost leaves no link. */
function connect(rows: Iterable<Row>, place: number, targets: ReadonlyMap<number, Row>): void {
  for (const { values } of rows) {
    const value = values[place];
    if (typeof value === 'number') {
      values[place] = targets.get(value) ?? null;
    } else if (Array.isArray(value) && value.length) {
      values[place] = value.flatMap((id: Element) => targets.get(Number(id)) ?? []);
    }
  }
}

/** Fills an empty store with what the records of a file say, one after the other. */
export class Replay {
  isComplete = false;
  isRepeated = false;
  mustForget = false;
  private readonly rows = new Map<Table, Map<number, Row>>();

  constructor(private readonly store: Store) {}

  take(text: string): void {
    const step = JSON.parse(text) as Step;
    this.isComplete ||= step.isComplete ?? false;
    this.isRepeated = step.isRepeated ?? false;
    this.mustForget ||= step.mustForget ?? false;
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
      if (hasGaps) {
        keepYoungest(table, rows);
      }
      table.fill([...rows.values()]);
    }
    for (const [table, rows] of this.rows) {
      for (const { place, target } of table.columns.values()) {
        if (target !== undefined) {
          connect(rows.values(), place, this.rowsOf(this.store.table(target)));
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
