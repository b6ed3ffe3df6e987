import { onBackPress } from '@kelvo/platform/backButton';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** Swallows the phone's back key while the screen is the one in front. A screen below another one stays mounted and must not. */
export function useBlockedBack(isBlocked: boolean): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (!isBlocked) {
      return undefined;
    }
    let release: (() => void) | undefined;
    const block = () => {
      release ??= onBackPress(() => true);
    };
    const unblock = () => {
      release?.();
      release = undefined;
    };
    if (!navigation || navigation.isFocused()) {
      block();
    }
    const listeners = [navigation?.addListener('focus', block), navigation?.addListener('blur', unblock)];
    return () => {
      unblock();
      for (const remove of listeners) {
        remove?.();
      }
    };
  }, [isBlocked, navigation]);
}
