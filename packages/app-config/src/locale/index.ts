import { getConfig } from '../store/configStore';

export type AppLocale = 'de' | 'en';

export const isAppLocale = (language: unknown): language is AppLocale => language === 'de' || language === 'en';

let storedLanguage: () => string | undefined = () => undefined;

/** Sets the function that returns the stored language. The database calls this; until it is open, the default language applies. */
export function setLanguageSource(source: () => string | undefined): void {
  storedLanguage = source;
}

/** The app's language, for code outside of components. */
export function getCurrentAppLocale(): AppLocale {
  const stored = storedLanguage();
  if (isAppLocale(stored)) {
    return stored;
  }
  const fallback = getConfig('defaultLanguage', 'de');
  return isAppLocale(fallback) ? fallback : 'de';
}
