import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';

/** The root container, for code outside screens: taps on notifications, links, resets. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

export const getCurrentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** A route that no navigator registers is ignored. */
export function navigate(name: string, params?: object): void {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(CommonActions.navigate(name, params));
  }
}

const nested = ([screen, ...inner]: readonly string[], params?: object): object | undefined =>
  screen ? { screen, params: nested(inner, params), pop: true } : params;

/** Leads to a screen inside other navigators, named from the outermost to the screen. What lies above it is closed. */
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

/** Puts another route in the place of the one that the root stack shows: "back" does not lead to what was there. */
export function replaceRoot(name: string, params?: object): void {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (root) {
    const { key, routes, index } = root;
    navigationRef.dispatch({ ...StackActions.replace(name, params), source: routes[index]?.key, target: key });
  }
}

export const NavigationService = { navigate, pop, getCurrentRoute };
