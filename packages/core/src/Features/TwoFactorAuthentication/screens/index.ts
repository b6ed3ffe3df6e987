// What is fetched when it is first shown. The feature's index has only what the rest of the app needs at start.
export { TwoFactorAuthenticationStack } from '../TwoFactorAuthenticationStack';
