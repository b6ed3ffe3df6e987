/** The way to a new password. Few ever go it, so it loads when somebody does. */
export { EnterPinScreen } from './screens/EnterPinScreen';
export { EnterRecoveryCodeScreen } from './screens/EnterRecoveryCodeScreen';
export { ForgotPasswordScreen } from './screens/ForgotPasswordScreen';
export { ShowRecoveryCodesScreen } from './screens/ShowRecoveryCodesScreen';
