/** The parts of a navigator's state that `depthOf` needs. */
export interface NavigatorState {
  index?: number;
  routes: readonly { state?: NavigatorState }[];
  /** The tabs that the user has visited. Omitted for stacks. */
  history?: readonly unknown[];
}

/** How often the user can press Back before leaving the app: once for each screen below the current one, nested navigators included. */
export function depthOf(state: NavigatorState | undefined): number {
  if (!state) {
    return 0;
  }
  const index = state.index ?? state.routes.length - 1;
  if (state.history) {
    return state.history.length - 1 + depthOf(state.routes[index]?.state);
  }
  return state.routes.slice(0, index + 1).reduce((sum, route) => sum + depthOf(route.state), index);
}
