// For questions that take each other's place on the same page, each made anew.
import { type RefObject, useEffect, useRef, useState } from 'react';
import { type View, type ViewStyle } from 'react-native';

/** Longer than between the two taps of a hasty finger. */
const MOMENT_MS = 400;

/** For what holds the way on. At first it takes no touch: that one was meant for the question before, and would pass this one unseen. */
export function useSettling(): ViewStyle | undefined {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const settling = setTimeout(() => {
      setSettled(true);
    }, MOMENT_MS);
    return () => {
      clearTimeout(settling);
    };
  }, []);
  return isSettled ? undefined : { pointerEvents: 'none' };
}

/** The focus went with the last question's button: without a new place for it a screen reader stays silent. */
export function useHeadingFocus(): RefObject<View | null> {
  const heading = useRef<View>(null);
  useEffect(() => {
    const element = heading.current as unknown as Partial<HTMLElement> | null;
    if (globalThis.document?.activeElement === globalThis.document?.body) {
      element?.focus?.({ preventScroll: true });
    }
  }, []);
  return heading;
}
