/** As clocks and calendars write it: "07". */
export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Writes the local time in a form such as "DD. MMMM YYYY", with the names of months and weekdays in the given language. */
export function writeDate(date: Date, form: string, locale: string): string {
  const name = (options: Intl.DateTimeFormatOptions) => date.toLocaleDateString(locale, options);
  const parts: Record<string, () => string> = {
    YYYY: () => String(date.getFullYear()),
    YY: () => String(date.getFullYear()).slice(-2),
    MMMM: () => name({ month: 'long' }),
    MMM: () => name({ month: 'short' }),
    MM: () => twoDigits(date.getMonth() + 1),
    M: () => String(date.getMonth() + 1),
    dddd: () => name({ weekday: 'long' }),
    ddd: () => name({ weekday: 'short' }),
    DD: () => twoDigits(date.getDate()),
    D: () => String(date.getDate()),
    HH: () => twoDigits(date.getHours()),
    H: () => String(date.getHours()),
    mm: () => twoDigits(date.getMinutes()),
  };
  return form.replaceAll(/YYYY|YY|M{1,4}|d{3,4}|DD?|HH?|mm/g, (token) => parts[token]?.() ?? token);
}
