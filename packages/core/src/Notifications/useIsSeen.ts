import { appState } from '@kelvo/platform/appState';
import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';

/** Whether the user can see this page now: the page is focused, and the app is in the foreground. */
export function useIsSeen(): boolean {
  const isAppSeen = useSyncExternalStore(appState.onChange, appState.isSeen);
  return useIsFocused() && isAppSeen;
}
