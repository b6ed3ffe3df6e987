import { useMutation } from '@tanstack/react-query';

import { useError } from '../../hooks/useError';
import { createRecoveryCode } from '../model/newRecoveryCode';

/** Requests a new recovery code, which invalidates the previous one. */
export function useRecoveryCodeConfirmation() {
  const { captureError } = useError();
  const { mutate, data, isPending, isSuccess, isError } = useMutation({
    mutationFn: createRecoveryCode,
    onError: (error) => {
      captureError({ error });
    },
  });
  return { createRecoveryCode: () => mutate(), isLoading: isPending, isSuccess, isError, recoveryCode: data?.code };
}
