const changeOverHour = 4;

/** The start of the journal day that contains the date: 04:00 local time, even if the clock was changed that night. */
export function getChangeOverTimeForDate(date: Date): Date {
  const day = date.getHours() < changeOverHour ? date.getDate() - 1 : date.getDate();
  return new Date(date.getFullYear(), date.getMonth(), day, changeOverHour);
}
