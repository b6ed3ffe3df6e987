import { useMutation } from '@tanstack/react-query';
import { useRef } from 'react';

import { getSavedProfile } from '../../../../Account';
import { setLoginToken, startLogin } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useError } from '../../hooks/useError';
import { isDeviceRefused } from '../model/deviceRefusal';
import { formatErrorMessage } from '../model/formatErrorMessage';
import { storeSession } from '../model/storeSession';
import { useDevicePossession } from './useDevicePossession';
import { type Credentials, useLoginForm } from './useLoginForm';

interface Callbacks {
  onSuccess?: () => void;
  /** The account is no longer linked to this device. */
  onDeviceRefused?: (typed: Credentials) => void;
}

/** The sign-in on a linked device: first the device proves itself, then the user. */
export function useLoginWithEmailAndPassword({ onSuccess, onDeviceRefused }: Callbacks = {}) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { form, savedProfile, getCredentials } = useLoginForm({ readProfile: getSavedProfile });
  const credentials = useRef<Credentials>({ email: '', password: '' });

  const login = useMutation({
    mutationFn: async () => {
      await storeSession(await startLogin(credentials.current));
      await setLoginToken(null);
    },
    onSuccess,
    onError: (error) => {
      captureError({ error });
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
  return {
    savedProfile,
    form,
    isLoading: possession.isLoading || login.isPending,
    isSuccess: login.isSuccess,
    error: possession.error ?? formatErrorMessage(login.error, formatMessage),
    onLoginWithEmailAndPassword: () => {
      if (form.isValidData) {
        credentials.current = getCredentials();
        login.reset();
        possession.startChallenge();
      }
    },
  };
}
