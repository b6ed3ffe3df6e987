import { useMutation } from '@tanstack/react-query';

import { generateRecoveryCode } from '../../../../Api';
import { useError } from '../../hooks/useError';

/** Asks for a new recovery code, which ends the one before. */
export function useRecoveryCodeConfirmation() {
  const { captureError } = useError();
  const { mutate, data, isPending, isSuccess, isError } = useMutation({
    mutationFn: generateRecoveryCode,
    onError: (error) => {
      captureError({ error });
    },
  });
  return { createRecoveryCode: () => mutate(), isLoading: isPending, isSuccess, isError, recoveryCode: data?.data.code };
}
