import { nowMs } from '@kelvo/platform/clock';
import { useCallback, useEffect, useState } from 'react';

/** Counts the seconds down to 0. It uses the clock, because timers may stop while the user reads their e-mails in another app. */
export function useCountdown(from: number) {
  const start = useCallback(() => ({ seconds: from, end: nowMs() + from * 1000 }), [from]);
  const [{ seconds, end }, setState] = useState(start);
  useEffect(() => {
    if (seconds === 0) {
      return undefined;
    }
    const timer = setTimeout(() => {
      const left = Math.max(0, Math.ceil((end - nowMs()) / 1000));
      setState({ seconds: Math.min(left, seconds - 1), end }); // a clock that is set back must not prolong the wait
    }, 1000);
    return () => clearTimeout(timer);
  }, [seconds, end]);
  return { seconds, restart: useCallback(() => setState(start), [start]) };
}
