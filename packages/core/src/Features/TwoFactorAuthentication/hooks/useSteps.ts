import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

type Routes = Record<string, object | undefined>;

/** How a step leaves its screen. */
export function useSteps() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return useMemo(
    () => ({
      /** A screen that is open already comes back; there is no second copy of it. */
      open: (screen: string, params?: object) => {
        navigation.navigate(screen, params, { pop: true });
      },
      /** Puts another screen in the place of this one. */
      replace: (screen: string, params?: object) => {
        navigation.dispatch(StackActions.replace(screen, params));
      },
      goBack: () => {
        if (navigation.canGoBack()) {
          navigation.goBack();
        }
      },
      /** The user has come this way. */
      hasPassed: (screen: string) => navigation.getState().routes.some(({ name }) => name === screen),
      /** False once the user has gone on or back: an answer that comes late must not move him. */
      isStillHere: () => navigation.isFocused(),
    }),
    [navigation],
  );
}
