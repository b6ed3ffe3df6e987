import { network } from '@kelvo/platform/network';
import { useEffect } from 'react';

import { flushEvents } from './events';

/** Sends what was fired before there was a network. */
export function useAnalytics(): void {
  useEffect(() => {
    async function flushWhenOnline() {
      if ((await network.fetch()).isConnected) {
        await flushEvents();
      }
    }
    flushWhenOnline().catch(() => undefined);
  }, []);
}
