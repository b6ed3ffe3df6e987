import { appState } from '@kelvo/platform/appState';
import { nowMs } from '@kelvo/platform/clock';
import { useCallback, useEffect, useRef } from 'react';

import { resetApp, useUserGroups, useUserMetaData } from '../../../Account';

const IDLE_LIMIT_MS = 30 * 60 * 1000;

let isAudioPlaying = false;

/** Who listens is there, though he touches nothing. */
export function setIsAudioPlaying(isPlaying: boolean): void {
  isAudioPlaying = isPlaying;
}

/** Signs the user out after half an hour without a touch. */
export function useAutomaticLogout(): { onActivity: () => void } {
  const { userInStudyGroup } = useUserGroups();
  const isOnboarded = useUserMetaData((user) => Boolean(user?.onboardingDoneOnDate));
  const isExempt = userInStudyGroup || !isOnboarded;
  const lastActivity = useRef(nowMs());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const logOutIfIdle = useCallback(() => {
    if (!isAudioPlaying && !isExempt) {
      void resetApp();
    }
  }, [isExempt]);

  const onActivity = useCallback(() => {
    lastActivity.current = nowMs();
    clearTimeout(timer.current);
    timer.current = setTimeout(logOutIfIdle, IDLE_LIMIT_MS);
  }, [logOutIfIdle]);

  useEffect(() => {
    const stop = appState.onChange(() => {
      if (nowMs() - lastActivity.current > IDLE_LIMIT_MS) {
        clearTimeout(timer.current);
        logOutIfIdle();
      } else {
        onActivity();
      }
    });
    return () => {
      stop();
      clearTimeout(timer.current);
    };
  }, [logOutIfIdle, onActivity]);

  return { onActivity };
}
