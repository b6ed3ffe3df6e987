/** Ways through the insurer's sign-in. Few have a health ID yet. */
export { GesundheitsIDConfirmationScreen } from './screens/GesundheitsIDConfirmationScreen';
export { GesundheitsIDLoginScreen } from './screens/GesundheitsIDLoginScreen';
export { GesundheitsIDOnboardingScreen } from './screens/GesundheitsIDOnboardingScreen';
export { GesundheitsIDProviderSelectorScreen } from './screens/GesundheitsIDProviderSelectorScreen';
