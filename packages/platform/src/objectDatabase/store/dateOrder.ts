/** More than this and a fresh order costs less than putting each row in its place. */
const few = 64;

/** The first place whose date is later than the moment, or, unless `isAfter`, not earlier. */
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
 * Keeps rows in the order of one of their dates, so that a day of a long journal is found without a search. Made for a
 * property when a query first asks for a range of it; changed rows are put in their new place before the next question.
 */
export class DateOrder<R> {
  private rows: R[] | undefined;
  private dates: number[] = [];
  /** Rows that left their place, and the date by which they stand there. */
  private readonly moved = new Map<R, unknown>();

  /** @param dateOf milliseconds; anything else: the row has no place in the order */
  constructor(
    private readonly all: () => readonly R[],
    private readonly dateOf: (row: R) => unknown,
  ) {}

  /** @param date the row's date until now */
  move(row: R, date: unknown): void {
    if (this.rows && !this.moved.has(row)) {
      this.moved.set(row, date);
      if (this.moved.size > few) {
        this.rows = undefined;
        this.moved.clear();
      }
    }
  }

  /** Both moments included. */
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
