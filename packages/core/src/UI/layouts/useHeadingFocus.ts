import { type RefObject, useEffect, useRef } from 'react';
import { type View } from 'react-native';

/**
 * For a question that takes the place of another on the same page. The focus went with the last one's button: without a new place for
 * it a screen reader stays silent.
 */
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
