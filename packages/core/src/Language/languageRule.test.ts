/*
 * Checks the order in which `getDeviceLocale` asks its sources: the stored language, then the
 * device's language for early users, then the configured default. The cases replace both the
 * device's language and the facts, so nothing of the previous case remains. Clearing the
 * configuration after each test brings the usual default back.
 */
import { clearConfigs, setConfig } from '@kelvo/app-config';

import { getDeviceLocale, setLanguageFacts } from './languageRule';

afterEach(clearConfigs);

const early = new Date(2020, 11, 1);

// The two dates in March 2021 pin down the limit: midnight at the start of 9 March still counts as
// early, because the comparison is a strict `>`, but ten o'clock that morning doesn't.
test.each([
  { name: 'a new user of an English phone', phone: 'en-US', speaks: 'de' },
  { name: 'an early user of an English phone', phone: 'en-US', onboardedOn: early, speaks: 'en' },
  { name: 'an early user of a French phone', phone: 'fr-FR', onboardedOn: early, speaks: 'de' },
  { name: 'an early user of a phone without a language', phone: '', onboardedOn: early, speaks: 'de' },
  { name: 'a user who signed up at the very end of the English version', phone: 'en-US', onboardedOn: new Date(2021, 2, 9), speaks: 'en' },
  { name: 'a user who signed up after the English version ended', phone: 'en-US', onboardedOn: new Date(2021, 2, 9, 10), speaks: 'de' },
  { name: 'a user who chose English', phone: 'de-DE', stored: 'en', speaks: 'en' },
  { name: 'a user who chose German', phone: 'en-US', stored: 'de', onboardedOn: early, speaks: 'de' },
  { name: 'an early user with a stored language that is not supported', phone: 'en-US', stored: 'fr', onboardedOn: early, speaks: 'en' },
])('chooses the language $speaks for $name', ({ phone, stored, onboardedOn, speaks }) => {
  // Must be configurable, or the next case couldn't define it again.
  Object.defineProperty(globalThis, 'navigator', { value: { language: phone }, configurable: true });
  setLanguageFacts({ storedLanguage: () => stored, onboardingDoneOnDate: () => onboardedOn });
  expect(getDeviceLocale()).toBe(speaks);
});

test('uses the configured language when no other rule applies', () => {
  setConfig('defaultLanguage', 'en');
  setLanguageFacts({ storedLanguage: () => '', onboardingDoneOnDate: () => undefined });
  expect(getDeviceLocale()).toBe('en');
});
