import { getConfig } from '../store/configStore';

export type AppLocale = 'de' | 'en';

export const isAppLocale = (language: unknown): language is AppLocale => language === 'de' || language === 'en';

let storedLanguage: () => string | undefined = () => undefined;

/** The database hands over its language setting once it is open; code that asks earlier gets the default language. */
export function setLanguageSource(source: () => string | undefined): void {
  storedLanguage = source;
}

/** The app's language for code outside screens. */
export function getCurrentAppLocale(): AppLocale {
  const stored = storedLanguage();
  if (isAppLocale(stored)) {
    return stored;
  }
  const fallback = getConfig('defaultLanguage', 'de');
  return isAppLocale(fallback) ? fallback : 'de';
}
