/** The days of a month in weeks from Monday to Sunday. Days of other months are `undefined`. */
export function weeksOf(year: number, month: number): (Date | undefined)[][] {
  const before = (new Date(year, month, 1).getDay() + 6) % 7;
  const count = new Date(year, month + 1, 0).getDate();
  const cells = Array.from({ length: Math.ceil((before + count) / 7) * 7 }, (_, cell) => {
    const day = cell - before + 1;
    return day >= 1 && day <= count ? new Date(year, month, day) : undefined;
  });
  return Array.from({ length: cells.length / 7 }, (_, week) => cells.slice(week * 7, week * 7 + 7));
}

export interface Bounds {
  minimum?: Date;
  maximum?: Date;
}

export function within(date: Date, { minimum, maximum }: Bounds): Date {
  if (maximum && date > maximum) {
    return new Date(maximum);
  }
  return minimum && date < minimum ? new Date(minimum) : date;
}

/** Whether any moment between `from` and `until` may be picked. */
export const isOpen = (from: Date, until: Date, { minimum, maximum }: Bounds) =>
  (!minimum || until > minimum) && (!maximum || from <= maximum);

const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());

export const isSameDay = (a: Date, b: Date) => startOfDay(a).getTime() === startOfDay(b).getTime();

/** Whether any moment of the day may be picked. */
export const isDaySelectable = (day: Date, { minimum, maximum }: Bounds) =>
  (!minimum || day >= startOfDay(minimum)) && (!maximum || startOfDay(day) <= maximum);

/** The date of `day` with the time of day of `time`. */
export function onDay(time: Date, day: Date): Date {
  const moved = new Date(time);
  moved.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
  return moved;
}

/** The same day in another month, or the last day of that month if it is shorter. */
export function inMonth(date: Date, year: number, month: number): Date {
  const last = new Date(year, month + 1, 0).getDate();
  return new Date(year, month, Math.min(date.getDate(), last));
}
