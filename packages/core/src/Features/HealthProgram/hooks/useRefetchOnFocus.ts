import { useCallback } from 'react';

import { useSeenEffect } from '../../../Notifications';

/**
 * Refetches each time the screen gets the focus, and when the user returns to the app. Does nothing while a request is already running, as
 * on the first visit.
 */
export function useRefetchOnFocus(refetch: (options: { cancelRefetch: boolean }) => unknown, isWanted = true): void {
  useSeenEffect(
    useCallback(() => {
      if (isWanted) {
        void refetch({ cancelRefetch: false });
      }
    }, [refetch, isWanted]),
  );
}
