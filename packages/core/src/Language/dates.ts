import { type AppLocale } from '@kelvo/app-config/locale';

let dateLocale: AppLocale = 'de';

/** Dates are written in the language of the screens, wherever they are written. */
export function setDateLocale(locale: AppLocale): void {
  dateLocale = locale;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
const name = (date: Date, part: Intl.DateTimeFormatOptions) => new Intl.DateTimeFormat(dateLocale, part).format(date);

const parts: Record<string, (date: Date) => string> = {
  YYYY: (date) => String(date.getFullYear()),
  YY: (date) => twoDigits(date.getFullYear() % 100),
  MMMM: (date) => name(date, { month: 'long' }),
  MMM: (date) => name(date, { month: 'short' }),
  MM: (date) => twoDigits(date.getMonth() + 1),
  DD: (date) => twoDigits(date.getDate()),
  dddd: (date) => name(date, { weekday: 'long' }),
};

/** Writes the local day in the given form, such as "DD. MMMM YYYY". For the language's own forms there is `useIntl().formatDate`. */
export const formatDate = (date: Date, form: string): string =>
  form.replace(/YYYY|YY|MMMM|MMM|MM|DD|dddd/g, (part) => parts[part]?.(date) ?? part);
