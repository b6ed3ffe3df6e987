/** Study members enter their phone number at the end of sign-up, and change it in the profile. */
export { PhoneEntryScreen } from './screens/PhoneEntryScreen';
export { PhoneNumberEntryScreen } from './screens/PhoneNumberEntryScreen';
export { PhoneNumberPermissionScreen } from './screens/PhoneNumberPermissionScreen';
export { PhoneNumberVerificationScreen } from './screens/PhoneNumberVerificationScreen';
export { PhoneVerificationScreen } from './screens/PhoneVerificationScreen';
