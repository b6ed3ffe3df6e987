import { useCallback, useEffect, useRef, useState } from 'react';

const HIDE_MS = 3000;

/** The visibility of player controls, which can be hidden after a delay. */
export function useControlsVisibility() {
  const [isVisible, setVisible] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const show = useCallback(() => {
    clearTimeout(timer.current);
    setVisible(true);
  }, []);
  const hideSoon = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setVisible(false);
    }, HIDE_MS);
  }, []);
  useEffect(() => () => clearTimeout(timer.current), []);
  return { isVisible, show, hideSoon };
}
