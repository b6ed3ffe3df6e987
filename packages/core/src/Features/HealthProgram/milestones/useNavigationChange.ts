import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';

import { getCurrentRoute, navigationRef } from '../../../Routes';

/** Calls `callback` with the name of the current route after each navigation. Returns the last name as a ref, which causes no re-render. */
export function useNavigationChange(callback: (name: string) => void): RefObject<string | undefined> {
  const last = useRef<string>(undefined);
  const tell = useEffectEvent(callback);
  useEffect(
    () =>
      navigationRef.addListener('state', () => {
        const name = getCurrentRoute()?.name;
        if (name) {
          last.current = name;
          tell(name);
        }
      }),
    [],
  );
  return last;
}
