import { type Row, type Table } from '../store/table';
import { type Condition } from './condition';

type Search = Pick<Condition, 'matches' | 'narrowings'>;

/** Returns rows that include all matching ones, or `undefined` if every row of the table must be checked. */
function candidates(table: Table, { narrowings }: Search): readonly Row[] | undefined {
  let best: readonly Row[] | undefined;
  const ranges = new Map<(typeof narrowings)[number]['column'], [from: number, to: number]>();
  for (const narrowing of narrowings) {
    const { column } = narrowing;
    if ('from' in narrowing) {
      const [from, to] = ranges.get(column) ?? [-Infinity, Infinity];
      ranges.set(column, [Math.max(from, narrowing.from), Math.min(to, narrowing.to)]);
    } else if (column === table.key || column.isIndexed) {
      const rows = [...narrowing.values].flatMap((value) => table.group(column, value));
      best = best && best.length <= rows.length ? best : rows;
    }
  }
  for (const [column, [from, to]] of ranges) {
    const rows = table.between(column, from, to);
    best = best && best.length <= rows.length ? best : rows;
  }
  return best;
}

/** The matching rows in the order in which they were created. */
export function search(table: Table, condition: Search): Row[] {
  const rows = candidates(table, condition);
  return rows && rows.length < table.size / 4
    ? rows.filter((row) => condition.matches(row)).sort((a, b) => a.id - b.id)
    : table.all().filter((row) => condition.matches(row));
}
