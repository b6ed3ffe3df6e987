/** Legal documents, and what shows them: a third of what the sign-up would load with. They come when somebody registers. */
export { getPrivacyPolicyByCountry, getTermsOfUseByCountry, PolicyScreen } from '../../../Language/screens';
export { ConsentScreen } from './ConsentScreen';
export { PolicyUpdateModalView } from './PolicyUpdateModalView';
