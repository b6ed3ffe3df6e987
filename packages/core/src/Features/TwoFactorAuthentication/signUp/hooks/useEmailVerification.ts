/*
 * Chains two mutations: the first confirms the code from the e-mail, the second registers this
 * device and creates the account. The register token links them: it is stored after the first and
 * cleared at the end of the second. Their states are returned separately, because the second can
 * fail after the e-mail is already confirmed, and can then be repeated alone.
 */
import { fireEvent } from '@kelvo/analytics';
import { useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useTwoFactorAuthContext } from '../../../../Account';
import { confirmEmail, finishRegistration, setRegisterToken } from '../../../../Api';
import { useBiometricSensors } from '../../hooks/useBiometricSensors';
import { useCodeField } from '../../hooks/useCodeField';
import { useError } from '../../hooks/useError';
import { useDeviceKeys } from '../../signIn/hooks/useDeviceKeys';
import { storeLinkedSession } from '../../signIn/model/storeLinkedSession';
import { type VerificationError } from '../../verificationError';

interface Callbacks {
  onComplete?: (recoveryCode: string) => void;
  onEmailVerificationError?: (error: VerificationError) => void;
  onDevicePossessionError?: (error: unknown) => void;
}

/** Verifies the code from the e-mail, then creates the account with this device's key. */
export function useEmailVerification({ onComplete, onEmailVerificationError, onDevicePossessionError }: Callbacks = {}) {
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { captureError } = useError();
  const { getPublicDeviceKey } = useDeviceKeys();
  const { biometricState, checkBiometrics } = useBiometricSensors();
  // React treats what an effect returns as its cleanup, so checkBiometrics must return nothing or
  // a function.
  useEffect(checkBiometrics, [checkBiometrics]);
  const { otpField, isValidData, clearError, refuse } = useCodeField({ expires: true });

  const creation = useMutation({
    mutationFn: async () => {
      const key = await getPublicDeviceKey();
      const answer = await finishRegistration({ key });
      const { device, recoveryCode } = answer.data;
      // The session is stored before the register token is cleared. If an earlier step throws, the
      // token is kept and the creation can be tried again.
      const tokens = await storeLinkedSession(answer, { key, device, hasNewCode: true });
      await setRegisterToken(null);
      updateUserMetaData({ ...tokens, registerToken: null });
      // Becomes the argument of onComplete.
      return recoveryCode;
    },
    onSuccess: onComplete,
    onError: (error) => {
      captureError({ error });
      onDevicePossessionError?.(error);
    },
  });

  const confirmation = useMutation({
    mutationFn: confirmEmail,
    onSuccess: async ({ status, data: { token } }) => {
      // Any other status that counts as a success stops here: no token is stored and no account
      // creation starts.
      if (status !== 200) {
        return;
      }
      void fireEvent({ name: 'email_verified' });
      clearError();
      await setRegisterToken(token); // the next request sends the stored token
      updateUserMetaData({ registerToken: token });
      creation.mutate();
    },
    onError: (error, sent) => {
      // refuse gets the code that was sent, not the field's present content, and turns the error
      // into the problem reported to the caller.
      const problem = refuse(error, sent.code);
      captureError({ error });
      onEmailVerificationError?.(problem);
    },
  });

  return {
    otpField,
    isValidData,
    biometricState,
    verifyEmail: confirmation.mutate,
    verifyEmailLoading: confirmation.isPending,
    verifyEmailSuccess: confirmation.isSuccess,
    isVerifyEmailError: confirmation.isError,
    verifyEmailError: confirmation.error,
    // Repeats only the account creation; the code from the e-mail is not sent again.
    verifyPublicDeviceKey: () => creation.mutate(),
    accountCreationLoading: creation.isPending,
    accountCreationSuccess: creation.isSuccess,
    accountCreationError: creation.error,
  };
}
