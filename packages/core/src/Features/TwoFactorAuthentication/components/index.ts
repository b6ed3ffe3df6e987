/** The parts of sign-up and sign-in that the profile also uses. */
export { useGesundheitsIdConnectedListener, useGesundheitsIdErrorListener } from '../healthID/events';
export { useContectedHealthIDs } from '../loginOptions/hooks/useContectedHealthIDs';
export { useEpaPreferences } from '../loginOptions/hooks/useEpaPreferences';
export { useOtherLoginOptions } from '../loginOptions/hooks/useOtherLoginOptions';
export { HB_INFO_LINK, IBD_INFO_LINK, IBS_INFO_LINK } from '../constants';
export { useForm } from '../hooks/useForm';
export { PasswordRequirements } from '../signUp/components/PasswordRequirements';
export { getErrorResponse, isRejectedByServer, getServerMessage } from '../failedRequest';
export { PaperPasswordInput } from './PaperPasswordInput';
