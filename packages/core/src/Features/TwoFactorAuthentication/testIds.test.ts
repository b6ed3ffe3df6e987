/*
 * Pins a sample of test IDs and accessibility labels to their literal texts, so that a rename in
 * testIds.ts is noticed before it breaks end-to-end tests or screen reader output.
 */
import { accessibilityLabels, testIds } from './testIds';

// The arrays are compared by position: five test IDs, then five labels. Some texts don't follow
// from their keys, such as "recovery code screen continue button" for RecoveryCodeLoginScreen, so
// they can't be generated from them.
test('the end-to-end tests and screen readers find the controls by their expected names', () => {
  expect([
    testIds.RegistrationScreen.termsOfUseCheckBox,
    testIds.ReferralScreen.dropdownOption('google'),
    testIds.phoneVerificationScreen.resendButton,
    testIds.RecoveryCodeLoginScreen.continueButton,
    testIds.TechnicalTrackingConsentScreen.continueButton,
    accessibilityLabels.RegistrationScreen.termsOfUseCheckBox,
    accessibilityLabels.ReferralScreen.dropdownOption('google'),
    accessibilityLabels.phoneVerificationScreen.resendButton,
    accessibilityLabels.RecoveryCodeLoginScreen.continueButton,
    accessibilityLabels.ContradictionCheckScreen.checkBox('minAge'),
  ]).toEqual([
    'registrationScreen_termsOfUseCheckBox',
    'referralScreen_dropdownOption_google',
    'phoneVerificationScreen_resendButton',
    'recoveryCodeLoginScreen_continueButton',
    'technicalTrackingConsent_continue_button',
    'registration screen terms of use check box',
    'referral screen dropdown option google',
    'phone verification screen resend button',
    'recovery code screen continue button',
    'contradiction check screen checkBox minAge',
  ]);
});
