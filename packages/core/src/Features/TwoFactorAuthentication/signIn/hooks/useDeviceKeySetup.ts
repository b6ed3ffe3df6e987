import { useMutation } from '@tanstack/react-query';

import { generateRecoveryCode, setDeviceId, setDeviceKey, submitDeviceKey } from '../../../../Api';
import { useError } from '../../hooks/useError';
import { useDeviceKeys } from './useDeviceKeys';

interface Callbacks {
  onSuccess?: (recoveryCode: string) => void;
  onError?: (error: unknown) => void;
}

/** Links this device to the account, which signs the former one out, and gets the new recovery code. */
export function useDeviceKeySetup({ onSuccess, onError }: Callbacks = {}) {
  const { captureError } = useError();
  const { getPublicDeviceKey } = useDeviceKeys();

  const { mutate, data, isPending, isSuccess, isError } = useMutation({
    mutationFn: async () => {
      const key = await getPublicDeviceKey();
      const { status } = await submitDeviceKey({ key });
      if (status !== 200) {
        throw new Error(`The device's key was answered with ${status}`);
      }
      await setDeviceKey(key);
      const { data: recovery } = await generateRecoveryCode();
      if (recovery.device) {
        await setDeviceId(recovery.device);
      }
      return recovery.code;
    },
    onSuccess,
    onError: (error) => {
      captureError({ error });
      onError?.(error);
    },
  });
  return { setupDeviceKey: () => mutate(), isLoading: isPending, isSuccess, isError, recoveryCode: data };
}
