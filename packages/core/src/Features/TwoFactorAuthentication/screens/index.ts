import { documents, healthID, loginOptions, phoneNumber } from './rareScreens';

// Screens that are loaded on demand. The index of this feature contains only what the rest of the app needs at the start.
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
