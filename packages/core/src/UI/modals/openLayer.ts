import { NavigationContext } from '@react-navigation/native';
import { createContext, useContext } from 'react';

/** True inside a `Layer` that is open. */
export const OpenLayerContext = createContext(false);

/**
 * Returns the navigation of the surrounding screen: its controls must not work while another screen covers it. Returns undefined inside an
 * open `Layer`, which stays in front when another screen opens, for example from a notification.
 */
export function useCoverableScreen() {
  const screen = useContext(NavigationContext);
  return useContext(OpenLayerContext) ? undefined : screen;
}
