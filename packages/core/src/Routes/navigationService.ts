import { CommonActions, createNavigationContainerRef, type NavigationAction, StackActions } from '@react-navigation/native';

/** The root navigation container, for code outside of screens: taps on notifications, links, resets. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

export const getCurrentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** Does nothing if no navigator has a route of that name. */
export function navigate(name: string, params?: object): void {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(CommonActions.navigate(name, params));
  }
}

const nested = ([screen, ...inner]: readonly string[], params?: object): object | undefined =>
  screen ? { screen, params: nested(inner, params), pop: true } : params;

/** Opens a screen inside nested navigators. The path begins with the outermost navigator. Screens on top of the target are closed. */
export function navigateTo([name = '', ...inner]: readonly string[], params?: object): void {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(CommonActions.navigate(name, nested(inner, params), { pop: true }));
  }
}

export function pop(count = 1): void {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(StackActions.pop(count));
  }
}

/**
 * Closes the screen that `navigation` belongs to, also while another screen covers it. `navigation.goBack()` would close the screen on top,
 * where the user may be typing. So after a request, a timer or a dialog, use this function. It does nothing for the first screen of a stack,
 * where `goBack()` would close the whole nested stack.
 */
export const closeScreen = (navigation: { dispatch: (action: (state: { key: string }) => NavigationAction) => void }): void =>
  navigation.dispatch(({ key }) => ({ ...CommonActions.goBack(), target: key }));

/** Replaces the current route of the root stack, so that "back" doesn't return to it. */
export function replaceRoot(name: string, params?: object): void {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (root) {
    const { key, routes, index } = root;
    navigationRef.dispatch({ ...StackActions.replace(name, params), source: routes[index]?.key, target: key });
  }
}

export const NavigationService = { navigate, pop, getCurrentRoute };
