import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { biometrics } from '@kelvo/platform/biometrics';
import { apiLevel } from '@kelvo/platform/device';
import { useCallback, useState } from 'react';

import { type BiometricState } from '../signUp/model/signUpFlow';

/** Older Android systems have no keys that a finger unlocks. */
const OLDEST_API_LEVEL = 30;
const kinds = new Set(['touch', 'face', 'generic']);

async function hasSensor(): Promise<boolean> {
  if (((await apiLevel()) ?? OLDEST_API_LEVEL) < OLDEST_API_LEVEL) {
    return false;
  }
  const { available, kind = '' } = await biometrics.isSensorAvailable();
  return available && kinds.has(kind);
}

/** Whether the user can be offered to sign in with his finger or face. Each screen asks anew. */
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
