import { windowSize } from '@kelvo/platform/window';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

/**
 * The height of the page that the on-screen keyboard covers. It is 0 in most browsers, because they shrink the page instead; on iPhones,
 * the keyboard covers the page. Whenever the visible height changes, the focused text field is scrolled back into view.
 */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const visible = Platform.OS === 'web' ? globalThis.visualViewport : null;
    if (!visible) {
      return undefined;
    }
    let timer: ReturnType<typeof setTimeout>;
    const measure = () => {
      const isZoomed = visible.scale > 1.01;
      setHeight(isZoomed ? 0 : Math.max(0, Math.round(windowSize().height - visible.height - visible.offsetTop)));
      clearTimeout(timer);
      timer = setTimeout(() => {
        const field = document.activeElement;
        if (field?.matches('input, textarea')) {
          field.scrollIntoView({ block: 'nearest' });
        }
      }, 50);
    };
    visible.addEventListener('resize', measure);
    return () => {
      clearTimeout(timer);
      visible.removeEventListener('resize', measure);
    };
  }, []);
  return height;
}
