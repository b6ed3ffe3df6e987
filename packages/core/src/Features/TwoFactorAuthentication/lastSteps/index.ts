/** What only some are asked at the end of sign-up: study members their phone number, people with a prescription their doctor. */
export { DocCheckScreen } from './screens/DocCheckScreen';
export { PhoneEntryScreen } from './screens/PhoneEntryScreen';
export { PhoneVerificationScreen } from './screens/PhoneVerificationScreen';
export { ReferralScreen } from './screens/ReferralScreen';
export { StudyConfirmationScreen } from './screens/StudyConfirmationScreen';
export { StudyIntroScreen } from './screens/StudyIntroScreen';
