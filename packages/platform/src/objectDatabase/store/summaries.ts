import { type Column } from './columns';
import { placeOf } from './dateOrder';
import { type Stored } from './table';

interface Summary {
  to: number;
  value: unknown;
}

/** Caches what was computed from the rows in a span of time, until a write changes a row whose date lies in that span. */
export class Summaries {
  /** The results, by the function that computes them and by the start of their span. */
  private readonly known = new Map<unknown, Map<number, Summary>>();

  constructor(private readonly column: Column) {}

  get<R>(key: unknown, from: number, to: number, compute: () => R): R {
    const summaries = this.known.get(key) ?? new Map<number, Summary>();
    const summary = summaries.get(from);
    if (summary?.to === to) {
      return summary.value as R;
    }
    const value = compute();
    this.known.set(key, summaries.set(from, { to, value }));
    return value;
  }

  /** @param touched the values of the changed rows, from before and after the write, because a row may have left its span */
  forget(touched: readonly Stored[][]): void {
    const dates = touched.map((values) => values[this.column.place]).filter((date) => typeof date === 'number');
    dates.sort((a, b) => a - b);
    for (const summaries of this.known.values()) {
      for (const [from, { to }] of summaries) {
        if (placeOf(dates, from, false) < placeOf(dates, to, true)) {
          summaries.delete(from);
        }
      }
    }
  }
}
