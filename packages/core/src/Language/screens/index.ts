export { getInstructionsForUse, getPrivacyPolicyByCountry, getTermsOfUseByCountry } from '../legal/legalDocuments';
// What is fetched when it is first shown.
export { PolicyScreen } from '../legal/PolicyScreen';
export { TermsWebViewScreen } from '../legal/TermsWebViewScreen';
