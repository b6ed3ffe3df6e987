import { appState } from '@kelvo/platform/appState';
import { nowMs } from '@kelvo/platform/clock';
import { useCallback, useEffect, useRef } from 'react';

import { resetApp, useUserGroups, useUserMetaData } from '../../../Account';

const IDLE_LIMIT_MS = 30 * 60 * 1000;

/** Touches and media playback both count as activity of the same person, so all callers share this time. */
let lastActivity = 0;

/** Checks the clock, because timers stop while a computer sleeps, and the person who wakes it up may be somebody else. */
const isTooLate = () => nowMs() - lastActivity >= IDLE_LIMIT_MS;

/** Signs the user out after half an hour without activity, counted from the sign-in. */
export function useAutomaticLogout(): { onActivity: () => void } {
  const { userInStudyGroup } = useUserGroups();
  const isOnboarded = useUserMetaData((user) => Boolean(user?.onboardingDoneOnDate));
  const isWatched = isOnboarded && !userInStudyGroup;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!isWatched) {
      return undefined;
    }
    const check = () => {
      clearTimeout(timer.current);
      lastActivity = Math.min(lastActivity, nowMs()); // a clock that was set back must not keep the user signed in
      const left = lastActivity + IDLE_LIMIT_MS - nowMs();
      if (left > 0) {
        timer.current = setTimeout(check, left);
      } else {
        lastActivity = nowMs(); // prevents a second sign-out
        void resetApp();
      }
    };
    const stop = appState.onChange(() => {
      check();
      lastActivity = nowMs();
    });
    lastActivity = nowMs();
    check();
    return () => {
      stop();
      clearTimeout(timer.current);
    };
  }, [isWatched]);

  const onActivity = useCallback(() => {
    if (isWatched && isTooLate()) {
      void resetApp();
    }
    lastActivity = nowMs();
  }, [isWatched]);
  return { onActivity };
}
