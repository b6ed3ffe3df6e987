import { useEffect } from 'react';

import { flushEvents } from './events';

/** Sends what was fired before there was a network. */
export function useAnalytics(): void {
  useEffect(() => {
    void flushEvents();
  }, []);
}
