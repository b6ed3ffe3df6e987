import { writeDate } from '@kelvo/app-config/dates';
import { type AppLocale } from '@kelvo/app-config/locale';

let dateLocale: AppLocale = 'de';

/** Dates are written in the language of the screens, wherever they are written. */
export function setDateLocale(locale: AppLocale): void {
  dateLocale = locale;
}

/** Writes the local day in the given form, such as "DD. MMMM YYYY". For the language's own forms there is `useIntl().formatDate`. */
export const formatDate = (date: Date, form: string): string => writeDate(date, form, dateLocale);
