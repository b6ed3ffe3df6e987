import { useMutation } from '@tanstack/react-query';

import { setLoginToken, startDevicePossessionLogin, startDevicePossessionLoginChallenge } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useError } from '../../hooks/useError';
import { MissingSignatureError } from '../model/deviceRefusal';
import { useDeviceKeys } from './useDeviceKeys';

interface Callbacks {
  onSuccess?: () => void;
  onError?: (error: unknown) => void;
}

/** Proves to the server that this is the linked device. Each response contains the login token for the next request. */
export function useDevicePossession({ onSuccess, onError }: Callbacks = {}) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { signChallenge } = useDeviceKeys();

  const {
    mutate,
    reset,
    isPending,
    isSuccess,
    error: failure,
  } = useMutation({
    mutationFn: async () => {
      const { data } = await startDevicePossessionLoginChallenge();
      await setLoginToken(data.loginToken);
      const signature = await signChallenge(data.challenge).catch((cause: unknown) => {
        throw new MissingSignatureError('The challenge could not be signed', { cause });
      });
      const { data: proof } = await startDevicePossessionLogin({ signature });
      await setLoginToken(proof.loginToken);
    },
    onSuccess,
    onError: (error) => {
      captureError({ error });
      onError?.(error);
    },
  });
  return {
    startChallenge: () => mutate(),
    isLoading: isPending,
    isSuccess,
    failure,
    error: failure ? formatMessage({ id: '_common.errorTryAgain' }) : undefined,
    reset,
  };
}
