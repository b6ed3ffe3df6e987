import { useEffect } from 'react';

import { flushEvents } from './events';

/** When the component is mounted, sends the events that were queued while the device was offline. */
export function useAnalytics(): void {
  useEffect(() => {
    void flushEvents();
  }, []);
}
