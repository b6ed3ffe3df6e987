/** The screens of the password reset. Loaded on demand, because few users need them. */
export { EnterPinScreen } from './screens/EnterPinScreen';
export { EnterRecoveryCodeScreen } from './screens/EnterRecoveryCodeScreen';
export { ForgotPasswordScreen } from './screens/ForgotPasswordScreen';
export { ShowRecoveryCodesScreen } from './screens/ShowRecoveryCodesScreen';
