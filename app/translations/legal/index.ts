import { privacyPolicy } from './de/privacyPolicy';
import { termsOfUse } from './de/termsOfUse';
import { privacyPolicy as englishPrivacyPolicy } from './en/privacyPolicy';
import { termsOfUse as englishTermsOfUse } from './en/termsOfUse';

/** In Markdown. A user who accepted an older version is asked again once its number in the constants goes up. */
export const legalDocuments = {
  de: { privacyPolicy, termsOfUse },
  en: { privacyPolicy: englishPrivacyPolicy, termsOfUse: englishTermsOfUse },
};

export { instructionsForUse } from './de/instructionsForUse';
export { imprint } from './imprint';
export { maker } from './maker';
