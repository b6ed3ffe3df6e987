/** If more rows than this have moved, sorting all rows again is cheaper than moving each one. */
const few = 64;

/** Returns the first index whose date is later than `moment` or, unless `isAfter`, equal to it. */
export function placeOf(dates: readonly number[], moment: number, isAfter: boolean): number {
  let low = 0;
  let high = dates.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    const date = dates[middle] ?? NaN;
    if (date < moment || (isAfter && date === moment)) {
      low = middle + 1;
    } else {
      high = middle;
    }
  }
  return low;
}

/**
 * Keeps rows sorted by one of their dates, so that a day in a long journal is found without checking every row. The rows are first sorted
 * when a query needs a range of dates. Changed rows are moved to their new position before the next query.
 */
export class DateOrder<R> {
  private rows: R[] | undefined;
  private dates: number[] = [];
  /** The rows that must be moved, with the date by which they are still sorted. */
  private readonly moved = new Map<R, unknown>();

  /** @param dateOf returns the date in milliseconds; a row for which it returns anything else is left out */
  constructor(
    private readonly all: () => readonly R[],
    private readonly dateOf: (row: R) => unknown,
  ) {}

  /** @param date the row's date before the change */
  move(row: R, date: unknown): void {
    if (this.rows && !this.moved.has(row)) {
      this.moved.set(row, date);
      if (this.moved.size > few) {
        this.rows = undefined;
        this.moved.clear();
      }
    }
  }

  /** Returns the rows whose date lies between two moments, both included. */
  between(from: number, to: number): readonly R[] {
    const rows = this.ordered();
    return rows.slice(placeOf(this.dates, from, false), placeOf(this.dates, to, true));
  }

  private ordered(): R[] {
    if (!this.rows) {
      const dated: { row: R; date: number }[] = [];
      for (const row of this.all()) {
        const date = this.dateOf(row);
        if (typeof date === 'number') {
          dated.push({ row, date });
        }
      }
      dated.sort((a, b) => a.date - b.date);
      this.dates = dated.map(({ date }) => date);
      this.rows = dated.map(({ row }) => row);
    }
    const { rows, dates } = this;
    for (const [row, date] of this.moved) {
      if (typeof date === 'number') {
        const place = rows.indexOf(row, placeOf(dates, date, false));
        if (place >= 0) {
          rows.splice(place, 1);
          dates.splice(place, 1);
        }
      }
    }
    for (const row of this.moved.keys()) {
      const date = this.dateOf(row);
      if (typeof date === 'number') {
        const place = placeOf(dates, date, true);
        rows.splice(place, 0, row);
        dates.splice(place, 0, date);
      }
    }
    this.moved.clear();
    return rows;
  }
}
