import { ENGLISH_VERSION_END_DATE } from '@kelvo/app-config/constants';
import { getCurrentAppLocale, isAppLocale, type AppLocale } from '@kelvo/app-config/locale';
import { locale as deviceLocale } from '@kelvo/platform/device';

/** The values from the database on which the language depends. */
export interface LanguageFacts {
  storedLanguage(): string | null | undefined;
  onboardingDoneOnDate(): Date | null | undefined;
}

let facts: LanguageFacts = { storedLanguage: () => undefined, onboardingDoneOnDate: () => undefined };

export function setLanguageFacts(source: LanguageFacts): void {
  facts = source;
}

export const hasSupportedLocale = isAppLocale;

export const hasSignedUpForGermanApp = (date: Date): boolean => date > new Date(`${ENGLISH_VERSION_END_DATE}T00:00`);

/**
 * The language of the screens and documents: the stored one, if any. Early users without one keep their device's language, if the app
 * supports it. Everybody else gets the configured default, which is German unless set otherwise.
 */
export function getDeviceLocale(): AppLocale {
  const onboardedOn = facts.onboardingDoneOnDate();
  const stored = facts.storedLanguage();
  if (hasSupportedLocale(stored)) {
    return stored;
  }
  const isEarlyUser = onboardedOn && !hasSignedUpForGermanApp(onboardedOn);
  const [language] = isEarlyUser ? deviceLocale().split('-') : [];
  return hasSupportedLocale(language) ? language : getCurrentAppLocale();
}
