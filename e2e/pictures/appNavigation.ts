import { type Page } from '@playwright/test';

interface Container {
  getRootState(): { routes: { name: string; state?: { routeNames?: string[] } }[] };
  navigate(route: { name: string; params?: object; pop?: boolean }): void;
}
interface Fiber {
  child?: Fiber;
  sibling?: Fiber;
  memoizedProps?: { value?: Partial<Container> };
}

/**
 * The app's navigation container, found in React's fiber tree. With it, a test opens any route directly instead of tapping its way there,
 * and the app needs no extra code for that.
 */
const container = (page: Page) =>
  page.evaluateHandle(() => {
    const root = document.querySelector('#root') as unknown as Record<string, Fiber | undefined>;
    const open = [root[Object.keys(root).find((key) => key.startsWith('__reactContainer')) ?? '']];
    while (open.length > 0) {
      const fiber = open.pop();
      const value = fiber?.memoizedProps?.value;
      if (value?.getRootState && value.navigate) {
        return value as Container;
      }
      open.push(...[fiber?.sibling, fiber?.child].filter(Boolean));
    }
    throw new Error('The app shows no navigation.');
  });

/** Whether the app has crashed, as it does when a page gets wrong parameters. */
export const hasAppCrashed = async (page: Page): Promise<boolean> =>
  container(page).then(
    () => false,
    () => true,
  );

/** All routes of the navigator that is open now: the app's, or those of sign-up and sign-in. */
export const routesOf = async (page: Page): Promise<string[]> =>
  (await container(page)).evaluate((app) => app.getRootState().routes.at(-1)?.state?.routeNames ?? []);

/** Opens a route of the current navigator, and closes all pages above its first one. */
export const openRoute = async (page: Page, screen: string, params?: object): Promise<void> =>
  (await container(page)).evaluate(
    (app, [route, first]) => {
      const name = app.getRootState().routes.at(-1)?.name ?? '';
      app.navigate({ name, params: { screen: first, pop: true }, pop: true });
      if (route.screen !== first || route.params) {
        app.navigate({ name, params: { ...route, pop: true }, pop: true });
      }
    },
    [{ screen, params }, (await routesOf(page))[0]] as const,
  );
