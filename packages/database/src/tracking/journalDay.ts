const changeOverHour = 4;

/** The start of the journal day that a moment belongs to: 04:00 on the local clock, whatever the clock did that night. */
export function getChangeOverTimeForDate(date: Date): Date {
  const day = date.getHours() < changeOverHour ? date.getDate() - 1 : date.getDate();
  return new Date(date.getFullYear(), date.getMonth(), day, changeOverHour);
}
