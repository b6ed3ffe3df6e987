import { nowMs } from '@kelvo/platform/clock';
import { useCallback, useEffect, useState } from 'react';

/** Counts down to 0, one a second, and goes by the clock: timers stand still while the user looks into his mails. */
export function useCountdown(from: number) {
  const start = useCallback(() => ({ seconds: from, end: nowMs() + from * 1000 }), [from]);
  const [{ seconds, end }, setState] = useState(start);
  useEffect(() => {
    if (seconds === 0) {
      return undefined;
    }
    const timer = setTimeout(() => {
      const left = Math.max(0, Math.ceil((end - nowMs()) / 1000));
      setState({ seconds: Math.min(left, seconds - 1), end }); // a clock that is put back must not make him wait
    }, 1000);
    return () => clearTimeout(timer);
  }, [seconds, end]);
  return { seconds, restart: useCallback(() => setState(start), [start]) };
}
