import { documents, healthID, loginOptions, phoneNumber } from './rareScreens';

// What is fetched when it is first shown. The feature's index has only what the rest of the app needs at start.
export { TwoFactorAuthenticationStack } from '../TwoFactorAuthenticationStack';

export const GesundheitsIDConfirmationScreen = healthID('GesundheitsIDConfirmationScreen');
export const GesundheitsIDLoginScreen = healthID('GesundheitsIDLoginScreen');
export const GesundheitsIDProviderSelectorScreen = healthID('GesundheitsIDProviderSelectorScreen');
export const OtherLoginOptionsScreen = loginOptions('OtherLoginOptionsScreen');
export const PhoneNumberEntryScreen = phoneNumber('PhoneNumberEntryScreen');
export const PhoneNumberPermissionScreen = phoneNumber('PhoneNumberPermissionScreen');
export const PhoneNumberVerificationScreen = phoneNumber('PhoneNumberVerificationScreen');
export const PolicyScreen = documents('PolicyScreen');
export const PolicyUpdateModalView = documents('PolicyUpdateModalView');
