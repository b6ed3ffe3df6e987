import { getChangeOverTimeForDate } from '@kelvo/database';
import { appState } from '@kelvo/platform/appState';
import { now } from '@kelvo/platform/clock';
import { useIsFocused } from '@react-navigation/native';
import { useMemo, useSyncExternalStore } from 'react';

const currentDay = () => getChangeOverTimeForDate(now()).getTime();

/** The start of the current journal day. Updated when the user returns to the page or the app, because the app may stay open for days. */
export function useToday(): Date {
  useIsFocused();
  const start = useSyncExternalStore(appState.onChange, currentDay);
  return useMemo(() => new Date(start), [start]);
}
