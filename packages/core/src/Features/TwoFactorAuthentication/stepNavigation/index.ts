/** Every step leaves its screen through its own hook here: no screen knows which one comes next. The last steps load apart, with theirs. */
export * from './signInSteps';
export * from './signUpSteps';
export { useStepCount } from './useStepCount';
export { useTechnicalTrackingConsentNavigation } from './useTechnicalTrackingConsentNavigation';
