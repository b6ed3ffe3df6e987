import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { biometrics } from '@kelvo/platform/biometrics';
import { apiLevel } from '@kelvo/platform/device';
import { useCallback, useState } from 'react';

import { type BiometricState } from '../signUp/model/signUpFlow';

/** Older Android versions have no keys that are protected by biometrics. */
const OLDEST_API_LEVEL = 30;
const kinds = new Set(['touch', 'face', 'generic']);

async function hasSensor(): Promise<boolean> {
  if (((await apiLevel()) ?? OLDEST_API_LEVEL) < OLDEST_API_LEVEL) {
    return false;
  }
  const { available, kind = '' } = await biometrics.isSensorAvailable();
  return available && kinds.has(kind);
}

/** Tells whether the device supports the biometric sign-in. `checkBiometrics` starts the check. */
export function useBiometricSensors() {
  const [biometricState, setBiometricState] = useState<BiometricState>('loading');
  const checkBiometrics = useCallback(() => {
    setBiometricState('loading');
    hasSensor()
      .catch((error: unknown) => {
        SentryUtil.captureException(error);
        return false;
      })
      .then((isAvailable) => setBiometricState(isAvailable ? 'available' : 'not available'))
      .catch(() => undefined);
  }, []);
  return { biometricState, checkBiometrics };
}
