import { type Store } from '../store/store';
import { type Element, Row, type Stored, type Table } from '../store/table';

/** The content of one record in the file: for each type, the present values of changed rows and the ids of deleted rows. */
interface Step {
  /** Set when the whole initial content of the file comes before this record. */
  isComplete?: true;
  /** Set when the next record repeats this one. */
  isRepeated?: true;
  /** Set when the file contains deleted data and must therefore be rewritten. */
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

/** Replaces the ids in a link property by the rows that they stand for. Links to lost rows are removed. */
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

/** Fills an empty store with the content of a file's records, one after the other. */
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

  /** @param hasGaps true when records were missing: two rows may then have the same key, and only the newer one is kept */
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
