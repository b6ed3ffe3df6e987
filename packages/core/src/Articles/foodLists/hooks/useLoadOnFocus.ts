import { useFocusEffect } from '@react-navigation/native';
import { onlineManager } from '@tanstack/react-query';
import { useCallback } from 'react';

/** Calls `load` each time the screen gains focus, and when the device goes online meanwhile. */
export function useLoadOnFocus(load: () => void): void {
  useFocusEffect(
    useCallback(() => {
      load();
      return onlineManager.subscribe((isOnline) => {
        if (isOnline) {
          load();
        }
      });
    }, [load]),
  );
}
