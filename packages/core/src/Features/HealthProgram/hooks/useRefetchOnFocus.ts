import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

/** Refetches each time the screen gets the focus, unless a request is already running, as on the first visit. */
export function useRefetchOnFocus(refetch: (options: { cancelRefetch: boolean }) => unknown, isWanted = true): void {
  useFocusEffect(
    useCallback(() => {
      if (isWanted) {
        void refetch({ cancelRefetch: false });
      }
    }, [refetch, isWanted]),
  );
}
