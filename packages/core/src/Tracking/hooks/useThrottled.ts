import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { asyncScheduler, Subject, throttleTime } from 'rxjs';

/** Calls at once; further calls in the time that follows become one at its end. One that still waits is dropped with the screen. */
export function useThrottled(call: () => void, milliseconds: number): () => void {
  const [calls] = useState(() => new Subject<void>());
  const run = useEffectEvent(call);
  useEffect(() => {
    const subscription = calls.pipe(throttleTime(milliseconds, asyncScheduler, { leading: true, trailing: true })).subscribe(() => {
      run();
    });
    return () => {
      subscription.unsubscribe();
    };
  }, [calls, milliseconds]);
  return useCallback(() => {
    calls.next();
  }, [calls]);
}
