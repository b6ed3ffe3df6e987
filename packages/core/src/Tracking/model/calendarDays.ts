// These days go from midnight to midnight in local time, unlike the days of the journal, which start at 04:00.

export const getDayStart = (date: Date, daysLater = 0): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater);
export const getDayEnd = (date: Date): Date => new Date(getDayStart(date, 1).getTime() - 1);
