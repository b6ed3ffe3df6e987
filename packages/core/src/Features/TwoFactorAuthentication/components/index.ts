/** What the profile shares with sign-up and sign-in. */
export { useGesundheitsIdConnectedListener, useGesundheitsIdErrorListener } from '../healthID/events';
export { usePhoneEntry } from '../lastSteps/hooks/usePhoneEntry';
export { usePhoneVerification } from '../lastSteps/hooks/usePhoneVerification';
export { useContectedHealthIDs } from '../loginOptions/hooks/useContectedHealthIDs';
export { useEpaPreferences } from '../loginOptions/hooks/useEpaPreferences';
export { useOtherLoginOptions } from '../loginOptions/hooks/useOtherLoginOptions';
