import { useLayoutEffect, useRef } from 'react';
import { Platform, type View } from 'react-native';

/**
 * In the browser each view stacks its content for itself: a menu lies above what follows only when the views around it do.
 * So they are raised while it is open, up to the next one that clips its content anyway.
 */
export function useRaisedViews(isRaised: boolean) {
  const inner = useRef<View>(null);
  useLayoutEffect(() => {
    if (!isRaised || Platform.OS !== 'web') {
      return undefined;
    }
    const raised: HTMLElement[] = [];
    let view = inner.current as unknown as HTMLElement | null;
    while (view && getComputedStyle(view).overflowY === 'visible') {
      raised.push(view);
      view.style.zIndex = '100';
      view = view.parentElement;
    }
    return () => {
      for (const each of raised) {
        each.style.removeProperty('z-index');
      }
    };
  }, [isRaised]);
  return inner;
}
