import { privacyPolicy } from './de/privacyPolicy';
import { termsOfUse } from './de/termsOfUse';
import { privacyPolicy as englishPrivacyPolicy } from './en/privacyPolicy';
import { termsOfUse as englishTermsOfUse } from './en/termsOfUse';

/**
 * In Markdown. After a change, increase the document's version in @kelvo/app-config/constants: users who accepted an older version are
 * then asked again.
 */
export const legalDocuments = {
  de: { privacyPolicy, termsOfUse },
  en: { privacyPolicy: englishPrivacyPolicy, termsOfUse: englishTermsOfUse },
};

export { instructionsForUse } from './de/instructionsForUse';
export { imprint } from './imprint';
export { maker } from './maker';
