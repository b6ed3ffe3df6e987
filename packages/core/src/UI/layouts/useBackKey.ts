import { onBackPress } from '@kelvo/platform/backButton';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/**
 * Hears the phone's back key while the screen is the one in front: one below another stays mounted and must not. Who answers true
 * has taken the press.
 */
export function useBackKey(handler: () => boolean, isWanted = true): void {
  const navigation = useContext(NavigationContext);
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
