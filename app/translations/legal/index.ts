import { privacyPolicy } from './de/privacyPolicy';
import { termsOfUse } from './de/termsOfUse';
import { privacyPolicy as englishPrivacyPolicy } from './en/privacyPolicy';
import { termsOfUse as englishTermsOfUse } from './en/termsOfUse';

/**
 * In Markdown. Both documents promise that users are informed of changes. So when a released document changes, increase its version in
 * @kelvo/app-config/constants: users who accepted another version are then asked again.
 */
export const legalDocuments = {
  de: { privacyPolicy, termsOfUse },
  en: { privacyPolicy: englishPrivacyPolicy, termsOfUse: englishTermsOfUse },
};

export { instructionsForUse } from './de/instructionsForUse';
export { imprint } from './imprint';
export { maker } from './maker';
