import { type Language } from './language';

/** A date such as "3. März 2026", in the given time zone. */
export const formatDay = (moment: Date | string | number, language: Language, timeZone: string, options: Intl.DateTimeFormatOptions = {}) =>
  new Date(moment).toLocaleDateString(language === 'de' ? 'de-DE' : 'en-GB', {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
    timeZone,
    ...options,
  });
