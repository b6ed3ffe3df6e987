import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';

import { getCurrentRoute, navigationRef } from '../../../Routes';

/** Tells the name of the current route at each change, and keeps the last one. Nothing is drawn anew for it. */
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
