/** The screens of the sign-in with a health ID. Loaded on demand, because few users have one yet. */
export { GesundheitsIDConfirmationScreen } from './screens/GesundheitsIDConfirmationScreen';
export { GesundheitsIDLoginScreen } from './screens/GesundheitsIDLoginScreen';
export { GesundheitsIDOnboardingScreen } from './screens/GesundheitsIDOnboardingScreen';
export { GesundheitsIDProviderSelectorScreen } from './screens/GesundheitsIDProviderSelectorScreen';
