import { type RefObject, useLayoutEffect } from 'react';

import { refuseTaps } from './refuseTaps';

/**
 * Ignores taps for a moment after `shown` has changed: another question, other results, a layer that opens or closes. Pass `area` if the
 * rest of the window stays the same. `false`, `null` and `undefined` mean that nothing is shown. Taps are then ignored only if something
 * was shown before and there is no `area`.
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
