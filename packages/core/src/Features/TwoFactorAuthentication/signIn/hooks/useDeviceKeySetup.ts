import { useMutation } from '@tanstack/react-query';

import { useError } from '../../hooks/useError';
import { linkDevice } from '../model/linkDevice';

interface Callbacks {
  onSuccess?: (recoveryCode: string) => void;
  onError?: (error: unknown) => void;
}

export function useDeviceKeySetup({ onSuccess, onError }: Callbacks = {}) {
  const { captureError } = useError();
  const { mutate, data, isPending, isSuccess, isError } = useMutation({
    mutationFn: linkDevice,
    onSuccess,
    onError: (error) => {
      captureError({ error });
      onError?.(error);
    },
  });
  return { setupDeviceKey: () => mutate(), isLoading: isPending, isSuccess, isError, recoveryCode: data };
}
