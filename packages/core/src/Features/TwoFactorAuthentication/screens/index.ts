import { healthID, loginOptions, phoneNumber } from './rareScreens';

// What is fetched when it is first shown. The feature's index has only what the rest of the app needs at start.
export { PolicyMarkdownView } from '../policyUpdate/PolicyMarkdownView';
export { PolicyUpdateModalView } from '../policyUpdate/PolicyUpdateModalView';
export { TwoFactorAuthenticationStack } from '../TwoFactorAuthenticationStack';
// The legal documents come along with the screens that ask for consent.
export { PolicyScreen } from '../../../Language/screens';

export const GesundheitsIDConfirmationScreen = healthID('GesundheitsIDConfirmationScreen');
export const GesundheitsIDLoginScreen = healthID('GesundheitsIDLoginScreen');
export const GesundheitsIDProviderSelectorScreen = healthID('GesundheitsIDProviderSelectorScreen');
export const OtherLoginOptionsScreen = loginOptions('OtherLoginOptionsScreen');
export const PhoneNumberEntryScreen = phoneNumber('PhoneNumberEntryScreen');
export const PhoneNumberPermissionScreen = phoneNumber('PhoneNumberPermissionScreen');
export const PhoneNumberVerificationScreen = phoneNumber('PhoneNumberVerificationScreen');
