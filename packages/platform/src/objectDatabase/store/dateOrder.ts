/**
 * Keeps rows in the order of one of their dates, so that a day of a long journal is found without a search. Made for a
 * property when a query first asks for a range of it. Changed rows are put in their new place before the next question.
 */
export class DateOrder<R extends object> {
  private rows: R[] = [];
  private readonly out = new Set<R>();

  /** @param dateOf milliseconds; anything else: the row has no place in the order */
  constructor(private readonly dateOf: (row: R) => unknown) {}

  moved(row: R): void {
    this.out.add(row);
  }

  between(from: number, to: number): readonly R[] {
    this.sort();
    return this.rows.slice(this.firstAfter(from, false), this.firstAfter(to, true));
  }

  private date(row: R | undefined): number {
    return Number(row && this.dateOf(row));
  }

  private sort(): void {
    if (!this.out.size) {
      return;
    }
    const moved = [...this.out].filter((row) => typeof this.dateOf(row) === 'number').sort((a, b) => this.date(a) - this.date(b));
    const rows: R[] = [];
    let next = 0;
    for (const row of this.rows) {
      if (!this.out.has(row)) {
        for (let other = moved[next]; other && this.date(other) < this.date(row); other = moved[++next]) {
          rows.push(other);
        }
        rows.push(row);
      }
    }
    this.rows = rows.concat(moved.slice(next));
    this.out.clear();
  }

  /** The first place whose date is later than the moment, or, unless `isAfter`, not earlier. */
  private firstAfter(moment: number, isAfter: boolean): number {
    let low = 0;
    let high = this.rows.length;
    while (low < high) {
      const middle = (low + high) >> 1;
      const date = this.date(this.rows[middle]);
      if (date < moment || (isAfter && date === moment)) {
        low = middle + 1;
      } else {
        high = middle;
      }
    }
    return low;
  }
}
