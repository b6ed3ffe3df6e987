// This module is fetched when one of its screens is first shown.
export { getInstructionsForUse, getPrivacyPolicyByCountry, getTermsOfUseByCountry } from '../legal/legalDocuments';
export { PolicyScreen } from './PolicyScreen';
export { TermsWebViewScreen } from './TermsWebViewScreen';
