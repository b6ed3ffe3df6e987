import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

type Routes = Record<string, object | undefined>;

/** The navigation for the steps of sign-up and sign-in. */
export function useStepNavigation() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return useMemo(
    () => ({
      /** Returns to the screen if it is already in the stack, instead of opening it a second time. */
      open: (screen: string, params?: object) => {
        navigation.navigate(screen, params, { pop: true });
      },
      /** Replaces the current screen. */
      replace: (screen: string, params?: object) => {
        navigation.dispatch(StackActions.replace(screen, params));
      },
      goBack: () => {
        if (navigation.canGoBack()) {
          navigation.goBack();
        }
      },
      /** Whether the screen is in the stack. */
      hasPassed: (screen: string) => navigation.getState().routes.some(({ name }) => name === screen),
      /** False when the user has left this screen. A late response must not navigate then. */
      isStillHere: () => navigation.isFocused(),
    }),
    [navigation],
  );
}
