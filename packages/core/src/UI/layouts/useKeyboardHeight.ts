import { windowSize } from '@kelvo/platform/window';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

/**
 * How much of the page the on-screen keyboard covers. Most browsers shrink the page instead, and then it is 0; the iPhone's
 * lays the keyboard over it. Whenever the room changes, the field that is typed in is brought back into view.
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
