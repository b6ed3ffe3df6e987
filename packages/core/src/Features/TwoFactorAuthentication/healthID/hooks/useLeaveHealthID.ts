import { CommonActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';

const visit = new Set<string>([
  Names.GesundheitsIDConfirmationScreen,
  Names.GesundheitsIDProviderSelectorScreen,
  Names.GesundheitsIDLoginScreen,
]);

/** Takes the pages of a visit to the insurer out of the stack, wherever they lie. The page on top of the others is shown. */
export function useLeaveHealthID(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    navigation.dispatch((state) => {
      const routes = state.routes.filter(({ name }) => !visit.has(name));
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }, [navigation]);
}
