import { CommonActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';

const visit = new Set<string>([
  Names.GesundheitsIDConfirmationScreen,
  Names.GesundheitsIDProviderSelectorScreen,
  Names.GesundheitsIDLoginScreen,
]);

/** Removes the screens of the insurer's sign-in from the stack. The topmost remaining screen is shown. */
export function useLeaveHealthID(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    navigation.dispatch((state) => {
      const routes = state.routes.filter(({ name }) => !visit.has(name));
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }, [navigation]);
}
