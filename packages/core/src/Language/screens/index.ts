// What is fetched when it is first shown.
export { getInstructionsForUse, getPrivacyPolicyByCountry, getTermsOfUseByCountry } from '../legal/legalDocuments';
export { PolicyScreen } from './PolicyScreen';
export { TermsWebViewScreen } from './TermsWebViewScreen';
