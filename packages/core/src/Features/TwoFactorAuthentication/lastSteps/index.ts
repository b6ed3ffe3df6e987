/** What only some are asked at the end of sign-up: people with a prescription their doctor, study members whether they take part. */
export { DocCheckScreen } from './screens/DocCheckScreen';
export { ReferralScreen } from './screens/ReferralScreen';
export { StudyConfirmationScreen } from './screens/StudyConfirmationScreen';
export { StudyIntroScreen } from './screens/StudyIntroScreen';
