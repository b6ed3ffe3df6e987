import * as links from '@kelvo/app-config/constants';

import { openTestApp } from '../../../../../server/src/testing/testApp';
import * as signInLinks from './constants';
import { appLinks } from './signUp/model/appLinks';

const addressesIn = (value: unknown): string[] => {
  if (typeof value === 'string') {
    return value.startsWith('http') ? [value] : [];
  }
  return value && typeof value === 'object' ? Object.values(value).flatMap(addressesIn) : [];
};

test('every help link leads to an existing page in the language of its address', async () => {
  const { app, close } = await openTestApp();
  const { GERMAN_FAQ_URL, ENGLISH_FAQ_URL, GERMAN_HEALTH_APP_FAQ, CONTENT_SOURCES_URL_DE, CONTENT_SOURCES_URL_EN } = links;
  const addresses = addressesIn([
    { GERMAN_FAQ_URL, ENGLISH_FAQ_URL, GERMAN_HEALTH_APP_FAQ, CONTENT_SOURCES_URL_DE, CONTENT_SOURCES_URL_EN },
    (['de', 'en'] as const).map((locale) => [
      links.termsAndConditionsURL(locale),
      links.termsAndConditionsURL(locale, true),
      links.insurerHelpURL('health-id', locale),
      links.insurerHelpURL('epa', locale),
    ]),
    signInLinks,
    addressesIn(signInLinks).map((address) => links.helpURL(address, 'en')),
    appLinks,
  ]);
  expect(addresses.length).toBeGreaterThan(20);
  for (const address of addresses) {
    let answer = await app.request(address);
    if (answer.status === 302) {
      answer = await app.request(answer.headers.get('Location') ?? '');
    }
    const language = /\/en\b|-en$/.test(address) ? 'en' : 'de';
    expect([address, answer.status, /<html lang="(\w+)"/.exec(await answer.text())?.[1]]).toEqual([address, 200, language]);
  }
  close();
});
