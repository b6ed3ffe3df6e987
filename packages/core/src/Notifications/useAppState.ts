import { appState, type AppStateName } from '@kelvo/platform/appState';
import { useEffect, useEffectEvent, useState } from 'react';

interface AppStateCallbacks {
  onChange?: (state: AppStateName) => void;
  onForeground?: () => void;
  onBackground?: () => void;
}

/** Calls back when the user leaves the app and when they return. */
export function useAppState({ onChange, onForeground, onBackground }: AppStateCallbacks = {}): { appState: AppStateName } {
  const [held, hold] = useState(appState.current);
  const changed = useEffectEvent((state: AppStateName) => {
    if (state === 'active') {
      onForeground?.();
    } else if (held === 'active') {
      onBackground?.();
    }
    hold(state);
    onChange?.(state);
  });
  useEffect(() => appState.onChange((state) => changed(state)), []);
  return { appState: held };
}
