import { clearConfigs, setConfig } from '@kelvo/app-config';

import { getDeviceLocale, setLanguageFacts } from './languageRule';

afterEach(clearConfigs);

const early = new Date(2020, 11, 1);

test.each([
  { name: 'a new user of an English phone', phone: 'en-US', speaks: 'de' },
  { name: 'an early user of an English phone', phone: 'en-US', onboardedOn: early, speaks: 'en' },
  { name: 'an early user of a French phone', phone: 'fr-FR', onboardedOn: early, speaks: 'de' },
  { name: 'an early user of a phone without a language', phone: '', onboardedOn: early, speaks: 'de' },
  { name: 'a user since the last English midnight', phone: 'en-US', onboardedOn: new Date(2021, 2, 9), speaks: 'en' },
  { name: 'a user of the first German morning', phone: 'en-US', onboardedOn: new Date(2021, 2, 9, 10), speaks: 'de' },
  { name: 'who chose English', phone: 'de-DE', stored: 'en', speaks: 'en' },
  { name: 'who chose German', phone: 'en-US', stored: 'de', onboardedOn: early, speaks: 'de' },
  { name: 'an early user with a stored language that we lost', phone: 'en-US', stored: 'fr', onboardedOn: early, speaks: 'en' },
])('$name reads $speaks', ({ phone, stored, onboardedOn, speaks }) => {
  Object.defineProperty(globalThis, 'navigator', { value: { language: phone }, configurable: true });
  setLanguageFacts({ storedLanguage: () => stored, onboardingDoneOnDate: () => onboardedOn });
  expect(getDeviceLocale()).toBe(speaks);
});

test('the configured language serves whom no rule gives another', () => {
  setConfig('defaultLanguage', 'en');
  setLanguageFacts({ storedLanguage: () => '', onboardingDoneOnDate: () => undefined });
  expect(getDeviceLocale()).toBe('en');
});
