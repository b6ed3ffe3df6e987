import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Each time the user comes to the screen. */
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
