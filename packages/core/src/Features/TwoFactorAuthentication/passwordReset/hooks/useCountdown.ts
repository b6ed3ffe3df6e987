import { useCallback, useEffect, useState } from 'react';

/** Counts down to 0, one a second. */
export function useCountdown(from: number) {
  const [seconds, setSeconds] = useState(from);
  useEffect(() => {
    if (seconds === 0) {
      return undefined;
    }
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000);
    return () => clearTimeout(timer);
  }, [seconds]);
  return { seconds, restart: useCallback(() => setSeconds(from), [from]) };
}
