import { useMutation } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';

import { submitOnboardingState } from '../../../Api';
import { useError } from './useError';
import { useSteps } from './useSteps';

/** Tells the server how far sign-up has come. The user goes on only when it knows. */
export function useCheckPoint() {
  const { captureError } = useError();
  const { isStillHere } = useSteps();
  const goOn = useRef<() => void>(undefined);
  const { mutate, isPending, isSuccess, isError } = useMutation({
    mutationFn: submitOnboardingState,
    onSuccess: ({ status }) => {
      if (status === 200 && isStillHere()) {
        goOn.current?.();
      }
    },
    onError: (error) => {
      captureError({ error, showToast: true });
    },
  });
  const updateOnboardingStep = useCallback(
    (screen: string, step: string, onSaved: () => void) => {
      goOn.current = onSaved;
      mutate({ onboardingState: { screen, step } });
    },
    [mutate],
  );
  return { updateOnboardingStep, isLoading: isPending, isSuccess, isError };
}
