import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

/** Asks anew each time the page comes to the front. A request that is under way already, as at the first opening, is enough. */
export function useRefetchOnFocus(refetch: (options: { cancelRefetch: boolean }) => unknown, isWanted = true): void {
  useFocusEffect(
    useCallback(() => {
      if (isWanted) {
        void refetch({ cancelRefetch: false });
      }
    }, [refetch, isWanted]),
  );
}
