import { onBackPress } from '@kelvo/platform/backButton';
import { useEffect, useEffectEvent } from 'react';

import { useCoverableScreen } from '../modals/openLayer';

/**
 * Calls `handler` when the phone's back key is pressed, but only while the screen is focused: screens below it stay mounted. A handler
 * that returns true has handled the press, and no other one is called.
 */
export function useBackKey(handler: () => boolean, isWanted = true): void {
  const navigation = useCoverableScreen();
  const press = useEffectEvent(handler);
  useEffect(() => {
    if (!isWanted) {
      return undefined;
    }
    let release: (() => void) | undefined;
    const listen = () => {
      release ??= onBackPress(() => press());
    };
    const stop = () => {
      release?.();
      release = undefined;
    };
    if (!navigation || navigation.isFocused()) {
      listen();
    }
    const listeners = [navigation?.addListener('focus', listen), navigation?.addListener('blur', stop)];
    return () => {
      stop();
      for (const remove of listeners) {
        remove?.();
      }
    };
  }, [isWanted, navigation]);
}
