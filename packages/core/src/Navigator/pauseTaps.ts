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

/** The second tap of a hasty finger was meant for the page that its first one left. Who changes the tab may tap on at once. */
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
