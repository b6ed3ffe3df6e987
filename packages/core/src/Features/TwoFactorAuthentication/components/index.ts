/** What the profile shares with sign-up and sign-in. */
export { usePhoneEntry } from '../lastSteps/hooks/usePhoneEntry';
export { usePhoneVerification } from '../lastSteps/hooks/usePhoneVerification';
