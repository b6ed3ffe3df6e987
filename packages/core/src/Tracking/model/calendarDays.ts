// From midnight to midnight on the local clock, unlike the days of the journal.

const midnight = (date: Date, days: number) => new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

export const getDayBefore = (date: Date): Date => midnight(date, -1);
export const getDayAfter = (date: Date): Date => midnight(date, 1);
export const getDayEnd = (date: Date): Date => new Date(getDayAfter(date).getTime() - 1);
