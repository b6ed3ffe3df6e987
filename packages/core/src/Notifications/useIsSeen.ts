import { appState } from '@kelvo/platform/appState';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { type EffectCallback, useCallback, useSyncExternalStore } from 'react';

const useIsAppSeen = (): boolean => useSyncExternalStore(appState.onChange, appState.isSeen);

/** Whether the user can see this page now: the page is focused, and the app is in the foreground. */
export function useIsSeen(): boolean {
  const isAppSeen = useIsAppSeen();
  return useIsFocused() && isAppSeen;
}

/** Like `useFocusEffect`, but also runs when the user returns to the app, because the same page may stay open for days. */
export function useSeenEffect(effect: EffectCallback): void {
  const isAppSeen = useIsAppSeen();
  useFocusEffect(useCallback(() => (isAppSeen ? effect() : undefined), [isAppSeen, effect]));
}
