import { appState } from '@kelvo/platform/appState';
import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';

/** Whether the user can see this page now: it is in front, and so is the app. Only what he could see counts as seen. */
export function useIsSeen(): boolean {
  const isAppSeen = useSyncExternalStore(appState.onChange, appState.isSeen);
  return useIsFocused() && isAppSeen;
}
