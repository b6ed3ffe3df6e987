import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs `steps` each time the screen gets the focus. */
export function useFocusSteps(steps: () => void): boolean {
  const isFocused = useIsFocused();
  const run = useEffectEvent(steps);
  useEffect(() => {
    if (isFocused) {
      run();
    }
  }, [isFocused]);
  return isFocused;
}
