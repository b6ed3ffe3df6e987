export { useAppDataInit } from './hooks/useAppDataInit';
export { setIsAudioPlaying, useAutomaticLogout } from './hooks/useAutomaticLogout';
export { useCheckpointNavigation } from './hooks/useCheckpointNavigation';
export { useError } from './hooks/useError';
export { useLoadUserData } from './hooks/useLoadUserData';
export { useMetadata } from './hooks/useMetadata';
export { useTermsAndConditionsModals } from './policyUpdate/useTermsAndConditionsModals';
export { useNetwork } from './hooks/useNetwork';
