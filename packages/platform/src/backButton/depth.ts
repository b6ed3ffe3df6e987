/** As much of a navigator's state as matters here. */
export interface NavigatorState {
  index?: number;
  routes: readonly { state?: NavigatorState }[];
  /** Tabs remember where the user came from; stacks have none. */
  history?: readonly unknown[];
}

/** How often Back can be pressed before the app is left: each screen below counts, with the navigators inside it. */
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
