import { useMutation } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';

import { submitOnboardingState } from '../../../Api';
import { useError } from './useError';
import { useStepNavigation } from './useStepNavigation';

/** Saves the current sign-up step on the server. `onSaved` opens the next screen only after the server has confirmed it. */
export function useCheckPoint() {
  const { captureError } = useError();
  const { isStillHere } = useStepNavigation();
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
