import { useEffect, useEffectEvent } from 'react';

interface Outcome {
  error: boolean;
  onError?: () => void;
  /** Whether the success is on the screen. */
  isSuccessShown: boolean;
  successDelay: number;
  onSuccessSeen: () => void;
}

/** Calls `onError` at once, and `onSuccessSeen` when the success has been on the screen for `successDelay` ms. */
export function useOutcome({ error, onError, isSuccessShown, successDelay, onSuccessSeen }: Outcome): void {
  const reportError = useEffectEvent(() => {
    onError?.();
  });
  useEffect(() => {
    if (error) {
      reportError();
    }
  }, [error]);

  const finish = useEffectEvent(onSuccessSeen);
  useEffect(() => {
    if (!isSuccessShown) {
      return undefined;
    }
    const timer = setTimeout(finish, successDelay);
    return () => {
      clearTimeout(timer);
    };
  }, [isSuccessShown, successDelay]);
}
