import { type RefObject, useLayoutEffect } from 'react';

import { refuseTaps } from './refuseTaps';

/**
 * Taps do nothing for a moment after `shown` has changed: another question, other results, a layer that opens or closes. Give the
 * `area` if the rest of the window stays as it was. Nothing shown (`false`, `null`, `undefined`) refuses none, but its leaving does.
 */
export function useTapPause(shown: unknown, area?: RefObject<unknown>): void {
  useLayoutEffect(() => {
    if (shown == null || shown === false) {
      return undefined;
    }
    refuseTaps(area?.current);
    return area
      ? undefined
      : () => {
          refuseTaps();
        };
  }, [shown, area]);
}
