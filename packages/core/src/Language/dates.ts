import { writeDate } from '@kelvo/app-config/dates';
import { type AppLocale } from '@kelvo/app-config/locale';

let dateLocale: AppLocale = 'de';

/** Sets the language in which `formatDate` writes, so that all dates match the language of the screens. */
export function setDateLocale(locale: AppLocale): void {
  dateLocale = locale;
}

/** Writes the local day in the given form, such as "DD. MMMM YYYY". For the language's own forms there is `useIntl().formatDate`. */
export const formatDate = (date: Date, form: string): string => writeDate(date, form, dateLocale);
