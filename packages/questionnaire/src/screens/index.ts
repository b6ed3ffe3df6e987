// Only the navigators may import this module, and only lazily: a static import would make it part of the app's start.
export { AppQuestionnaireScreen } from './AppQuestionnaireScreen';
export { OnboardingQuestionnaireScreen } from './OnboardingQuestionnaireScreen';
