/** Sign-up steps for some users only: those with a prescription are asked for their doctor, study members for their participation. */
export { DocCheckScreen } from './screens/DocCheckScreen';
export { ReferralScreen } from './screens/ReferralScreen';
export { StudyConfirmationScreen } from './screens/StudyConfirmationScreen';
export { StudyIntroScreen } from './screens/StudyIntroScreen';
