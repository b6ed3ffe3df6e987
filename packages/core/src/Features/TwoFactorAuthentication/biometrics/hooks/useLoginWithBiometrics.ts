/*
 * Runs the biometric sign-in as two chained mutations: the device first proves that it is known to
 * the server, and only then is the user asked for the biometric signature. Errors of both steps
 * end in a single `error` text, except for refused devices, which lead to another screen, and
 * cancellations, which stay silent.
 */
import { useMutation } from '@tanstack/react-query';

import { getDisableAutoLogin, getSavedProfile } from '../../../../Account';
import { getBiometricsEnabled, useBiometricsEnabled } from '../../../../Api';
import { type MessageId, useFormatMessage } from '../../../../Language';
import { useError } from '../../hooks/useError';
import { useDevicePossession } from '../../signIn/hooks/useDevicePossession';
import { isDeviceRefused } from '../../signIn/model/deviceRefusal';
import { formatErrorMessage } from '../../signIn/model/formatErrorMessage';
import { useLoginNavigation } from '../../stepNavigation';
import { forgetBiometrics, loginWithBiometrics } from '../model/biometricLogin';
import { type BiometricsErrorKind, classifyBiometricsAuthError } from '../model/biometricsError';

/** There is no message after a cancellation: the user knows why they are not signed in. */
const texts: Record<BiometricsErrorKind, MessageId | undefined> = {
  canceled: undefined,
  key_reset_required: 'login.biometrics.keyResetRequired',
  unknown: 'error.somethingWentWrong',
};

/** The biometric sign-in, if it is enabled on this device. */
export function useLoginWithBiometrics({ onSuccess }: { onSuccess?: () => void } = {}) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { onDevicePossessionError, onDeviceRefused } = useLoginNavigation();
  const biometricsEnabled = useBiometricsEnabled() === 'enabled';

  const login = useMutation({
    mutationFn: async () => {
      try {
        await loginWithBiometrics(formatMessage({ id: 'login.knownuser.loginwithbiometrics.button' }));
      } catch (error) {
        // For example, 'Key not found: none' gives `key_reset_required`, which disables biometrics
        // here before the message appears. Only unknown errors are reported.
        const kind = classifyBiometricsAuthError(error);
        if (kind === 'key_reset_required') {
          // A failed cleanup is ignored, because its error would otherwise replace the one that
          // explains the failed sign-in.
          await forgetBiometrics().catch(() => undefined);
        } else if (kind === 'unknown') {
          captureError({ error });
        }
        // Needed so that the mutation counts as failed: `login.error` is the source of the message
        // below.
        throw error;
      }
    },
    onSuccess,
  });
  // Success leads straight into `login`, which needs the login token from this step.
  const possession = useDevicePossession({
    onSuccess: login.mutate,
    onError: (error) => {
      if (isDeviceRefused(error)) {
        // There is no typed password in this flow, so the next screen gets an empty one, with the
        // email of the saved profile if there is one.
        void getSavedProfile().then((profile) => onDeviceRefused({ email: profile?.email ?? '', password: '' }));
      } else {
        onDevicePossessionError();
      }
    },
  });

  const forgetError = () => {
    possession.reset();
    login.reset();
  };
  // Covers both steps, so there is no gap in which a second attempt could start.
  const isLoading = possession.isLoading || login.isPending;
  const startLoginWithBiometrics = () => {
    if (!isLoading) {
      // Clears the result of the last attempt, so that an old message doesn't stay visible during
      // the new one.
      forgetError();
      possession.startChallenge();
    }
  };
  // Undefined after a cancellation, which leaves `error` empty as well. A failure of the
  // possession step takes precedence over this text.
  const problem = login.error ? texts[classifyBiometricsAuthError(login.error)] : undefined;
  return {
    biometricsEnabled,
    isLoading,
    isSuccess: login.isSuccess,
    error: formatErrorMessage(possession.failure, formatMessage) ?? (problem && formatMessage({ id: problem })),
    forgetError,
    startLoginWithBiometrics,
    /** Call when a screen opens. Does nothing right after a sign-out, because the user would be signed in again immediately. */
    autoLoginWithBiometrics: async (): Promise<void> => {
      // Reads the flag at the time of the call instead of the rendered value. The auto-login
      // setting is looked up only if biometrics are enabled.
      if (getBiometricsEnabled() === 'enabled' && !(await getDisableAutoLogin())) {
        startLoginWithBiometrics();
      }
    },
  };
}
