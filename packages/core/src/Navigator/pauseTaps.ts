import { refuseTaps } from '@kelvo/platform/touches';

import { navigationRef } from '../Routes';

interface State {
  type?: string;
  index?: number;
  routes: readonly { state?: State }[];
}

/** The tab that is open, "" on a page above the tabs. */
function openTab(state: State | undefined): string {
  if (!state) {
    return '';
  }
  const { type, index = 0, routes } = state;
  return (type === 'tab' ? String(index) : '') + openTab(routes[index]?.state);
}

/**
 * Ignores taps for a moment after a new page opens: the second tap of a double tap was meant for the previous page. Switching tabs causes
 * no pause.
 */
export function pauseTapsOnNewPages(): void {
  const look = () => ({ page: navigationRef.getCurrentRoute()?.key, tab: openTab(navigationRef.getRootState()) });
  let last = look();
  navigationRef.addListener('state', () => {
    const next = look();
    const isTabChange = last.tab && next.tab && last.tab !== next.tab;
    if (next.page !== last.page && !isTabChange) {
      refuseTaps();
    }
    last = next;
  });
}
