/*
 * Connects the biometric key functions to React. It checks the sensors on mount, runs enabling as
 * a mutation with a loading state, and reads the enabled flag through a hook so that the screen
 * follows changes made elsewhere.
 */
import { useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useUserMetaData } from '../../../../Account';
import { disableBiometric, useBiometricsEnabled } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useBiometricSensors } from '../../hooks/useBiometricSensors';
import { useError } from '../../hooks/useError';
import { enableBiometrics, forgetBiometrics } from '../model/biometricLogin';

interface Callbacks {
  onSuccess?: () => void;
  onError?: (error: unknown) => void;
}

/** Enables and disables the biometric sign-in. The user must be signed in. */
export function useEnableBiometricAuth({ onSuccess, onError }: Callbacks = {}) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { biometricState, checkBiometrics } = useBiometricSensors();
  // Passed directly as the effect, so it must return nothing or a cleanup function. It must also
  // keep its identity between renders, or the check would run again after each one.
  useEffect(checkBiometrics, [checkBiometrics]);
  const accountName = useUserMetaData((user) => user?.email) ?? '';

  const { mutate, isPending } = useMutation({
    mutationFn: () => enableBiometrics(formatMessage({ id: 'onboarding.2FA.biometricid.os.modal.text' }), accountName),
    onSuccess,
    onError: (error) => {
      captureError({ error, showToast: true });
      onError?.(error);
    },
  });
  return {
    biometricState,
    isBiometricsEnabled: useBiometricsEnabled() === 'enabled',
    isLoading: isPending,
    // Wrapped so that a press event given by a button isn't passed on to the mutation.
    enableBiometrics: () => mutate(),
    /** Rejects when the request to the server fails. Even then, biometrics are disabled on this device. */
    disableBiometrics: async (): Promise<void> => {
      // Both start at once, so a failing request can't keep the local part from running.
      await Promise.all([forgetBiometrics(), disableBiometric()]);
    },
  };
}
