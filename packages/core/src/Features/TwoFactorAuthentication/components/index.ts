/** What the profile shares with sign-up and sign-in. */
export { usePhoneEntry } from '../lastSteps/hooks/usePhoneEntry';
export { useEpaPreferences } from '../loginOptions/hooks/useEpaPreferences';
export { useOtherLoginOptions } from '../loginOptions/hooks/useOtherLoginOptions';
export { usePhoneVerification } from '../lastSteps/hooks/usePhoneVerification';
