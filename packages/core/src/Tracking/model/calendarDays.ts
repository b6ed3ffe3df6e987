// From midnight to midnight on the local clock, unlike the days of the journal.

export const getDayStart = (date: Date, daysLater = 0): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater);
export const getDayEnd = (date: Date): Date => new Date(getDayStart(date, 1).getTime() - 1);
