/** One hook for each step, which opens the next screen. The hooks in studySteps.ts are not exported: they load with their screens. */
export * from './signInSteps';
export * from './signUpSteps';
export { useStepCount } from './useStepCount';
export { useTechnicalTrackingConsentNavigation } from './useTechnicalTrackingConsentNavigation';
