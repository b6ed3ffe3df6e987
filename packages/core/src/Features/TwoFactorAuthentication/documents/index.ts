/** Legal documents and the screens that show them. Loaded on demand: they would make up a third of the sign-up bundle. */
export { getPrivacyPolicyByCountry, getTermsOfUseByCountry, PolicyScreen } from '../../../Language/screens';
export { ConsentScreen } from './ConsentScreen';
export { PolicyUpdateModalView } from './PolicyUpdateModalView';
