import { type RefObject, useEffect, useRef } from 'react';
import { type View } from 'react-native';

/**
 * Focuses the heading of a question that replaces another one on the same page. The focus was lost with the button of the previous
 * question, and without a new focus screen readers would not read the new one.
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
