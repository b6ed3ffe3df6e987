import { useEffect } from 'react';

import { useCurrentProgram } from '../../../../Account';
import { useBiometricSensors } from '../../hooks/useBiometricSensors';
import { isFeatureOn } from '../../signUp/model/edition';

/** The sign-in methods, besides the password, that this device and the user's program support. */
export function useOtherLoginOptions() {
  const { biometricState, checkBiometrics } = useBiometricSensors();
  useEffect(checkBiometrics, [checkBiometrics]);
  const { programType } = useCurrentProgram();
  const gesundheitsIDLoginAvailable = isFeatureOn('gersundheit', programType);
  const biometricLoginAvailable = biometricState === 'available';
  return {
    isLoading: biometricState === 'loading',
    gesundheitsIDLoginAvailable,
    biometricLoginAvailable,
    otherLoginOptionsAvailable: gesundheitsIDLoginAvailable || biometricLoginAvailable,
  };
}
