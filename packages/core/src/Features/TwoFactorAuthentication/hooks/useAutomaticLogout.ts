import { appState } from '@kelvo/platform/appState';
import { nowMs } from '@kelvo/platform/clock';
import { useCallback, useEffect, useRef } from 'react';

import { resetApp, useUserGroups, useUserMetaData } from '../../../Account';

const IDLE_LIMIT_MS = 30 * 60 * 1000;

/** Touches anywhere and the progress of what plays are signs of the same person, so they share one clock. */
let lastActivity = 0;

/** Timers stand still while a computer sleeps. Then only the clock tells that whoever comes now may be somebody else. */
const isTooLate = () => nowMs() - lastActivity >= IDLE_LIMIT_MS;

/** Signs the user out after half an hour without a sign of him, counted from his sign-in on. */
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
      lastActivity = Math.min(lastActivity, nowMs()); // a clock that was put back must not keep him signed in
      const left = lastActivity + IDLE_LIMIT_MS - nowMs();
      if (left > 0) {
        timer.current = setTimeout(check, left);
      } else {
        lastActivity = nowMs(); // one sign-out is enough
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
