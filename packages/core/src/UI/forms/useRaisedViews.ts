import { useLayoutEffect, useRef } from 'react';
import { Platform, type View } from 'react-native';

/**
 * Lets an open menu cover the views that follow it. In browsers each view is a stacking context of its own, so a `z-index` on the menu
 * alone has no effect: all views around it are raised as well, up to the first one that clips its content anyway.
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
