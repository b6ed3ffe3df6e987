import { useMutation } from '@tanstack/react-query';
import { useRef } from 'react';

import { getSavedProfile } from '../../../../Account';
import { setLoginToken, startLogin } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { isRejectedByServer } from '../../failedRequest';
import { useError } from '../../hooks/useError';
import { isDeviceRefused, isOnlyDeviceWrong } from '../model/deviceRefusal';
import { formatErrorMessage } from '../model/formatErrorMessage';
import { storeSession } from '../model/storeSession';
import { useDevicePossession } from './useDevicePossession';
import { type Credentials, useLoginForm } from './useLoginForm';

interface Callbacks {
  onSuccess?: () => void;
  /** Called when the account is not linked to this device, or no longer. */
  onDeviceRefused?: (typed: Credentials) => void;
}

/** The sign-in on a linked device: the server verifies first the device and then the password. */
export function useLoginWithEmailAndPassword({ onSuccess, onDeviceRefused }: Callbacks = {}) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { form, savedProfile, getCredentials } = useLoginForm({ readProfile: getSavedProfile });
  const credentials = useRef<Credentials>({ email: '', password: '' });
  const isSomebodyElse = () => credentials.current.email.toLowerCase() !== savedProfile?.email?.toLowerCase();

  const login = useMutation({
    mutationFn: async () => {
      await storeSession(await startLogin(credentials.current));
      await setLoginToken(null);
    },
    onSuccess,
    onError: async (error) => {
      captureError({ error });
      if (isRejectedByServer(error) && isSomebodyElse() && (await isOnlyDeviceWrong(credentials.current))) {
        onDeviceRefused?.(credentials.current);
      }
    },
  });
  const possession = useDevicePossession({
    onSuccess: login.mutate,
    onError: (error) => {
      if (isDeviceRefused(error)) {
        onDeviceRefused?.(credentials.current);
      }
    },
  });
  const isLoading = possession.isLoading || login.isPending;
  const forgetError = () => {
    possession.reset();
    login.reset();
  };
  return {
    savedProfile,
    form,
    isLoading,
    isSuccess: login.isSuccess,
    error: possession.error ?? formatErrorMessage(login.error, formatMessage),
    forgetError,
    onLoginWithEmailAndPassword: () => {
      if (form.isValidData && !isLoading) {
        credentials.current = getCredentials();
        forgetError();
        possession.startChallenge();
      }
    },
  };
}
