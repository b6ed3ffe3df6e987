/** Every step leaves its screen through its own hook here: no screen knows which one comes next. */
export * from './signInSteps';
export * from './signUpSteps';
export * from './studySteps';
export { useTechnicalTrackingConsentNavigation } from './useTechnicalTrackingConsentNavigation';
