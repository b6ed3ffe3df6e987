// Only for the navigators, who fetch it when it is first shown: whoever imports it otherwise makes it a part of the app's start.
export { AppQuestionnaireScreen } from './AppQuestionnaireScreen';
export { OnboardingQuestionnaireScreen } from './OnboardingQuestionnaireScreen';
