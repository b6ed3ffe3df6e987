/*
 * Checks that the policies follow the language of the screens while the instructions for use stay
 * German, and that the sections cited in the German texts exist in the privacy policy.
 */
import { germanMessages } from '@kelvo/translations';

import { setLanguageFacts } from '../languageRule';
import { getInstructionsForUse, getPrivacyPolicyByCountry, getTermsOfUseByCountry } from './legalDocuments';

/**
 * Calls the getters anew each time, so the facts set just before apply. Only the first line, the
 * title, is compared.
 */
const titles = () => [getPrivacyPolicyByCountry, getTermsOfUseByCountry, getInstructionsForUse].map((get) => get().split('\n')[0]);

test('returns the policies in the language of the screens, and the instructions for use always in German', () => {
  const manual = '# Gebrauchsanweisung Kelvo: Kelvo für Reizdarm';
  setLanguageFacts({ storedLanguage: () => 'de', onboardingDoneOnDate: () => undefined });
  expect(titles()).toEqual(['# Datenschutz\u00aderklärung Kelvo', '# Nutzungs\u00adbedin\u00adgungen Kelvo', manual]);
  setLanguageFacts({ storedLanguage: () => 'en', onboardingDoneOnDate: () => undefined });
  expect(titles()).toEqual(['# Privacy Policy Kelvo', '# Terms of Use Kelvo', manual]);
});

test('the privacy policy has the sections that the consents cite', () => {
  setLanguageFacts({ storedLanguage: () => 'de', onboardingDoneOnDate: () => undefined });
  // The lookbehind keeps just the number: "Ziffer 10.1" gives "10.1". The set drops repeated
  // citations.
  const cited = new Set(Object.values(germanMessages).flatMap((text) => text.match(/(?<=Ziffer )\d+\.\d+/g) ?? []));
  // Also makes sure that something was found, as the loop below would pass on an empty set.
  expect([...cited].sort()).toEqual(['10.1', '10.2']);
  for (const section of cited) {
    expect(getPrivacyPolicyByCountry()).toContain(`\n\n${section} Einwilligung in die Verarbeitung`);
  }
});
