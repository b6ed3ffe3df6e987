import { country, locale, uses24HourClock } from './index';

test.each([
  ['de', 'de-DE', 'DE', true],
  ['de-AT', 'de-AT', 'AT', true],
  ['en', 'en-US', 'US', false],
  ['en-GB', 'en-GB', 'GB', true],
])('derives locale, country and clock format from the browser language %s', (language, expectedLocale, expectedCountry, is24Hours) => {
  Object.defineProperty(globalThis, 'navigator', { value: { language }, configurable: true });
  expect([locale(), country(), uses24HourClock()]).toEqual([expectedLocale, expectedCountry, is24Hours]);
});
