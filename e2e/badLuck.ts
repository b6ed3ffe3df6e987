// Simulates mishaps: slow or lost responses, double taps, an app that is closed or sent to the background.
import { type BrowserContext, type Locator, type Page, type Route } from '@playwright/test';

/** Holds back all requests to this URL until the returned function is called. */
export async function holdRequests(page: Page, url: string | RegExp): Promise<() => void> {
  let letGo = () => undefined as void;
  const areFree = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await page.route(url, async (route) => {
    await areFree;
    await route.continue();
  });
  return letGo;
}

/** The element's position, once it has stopped moving and accepts taps (the app ignores taps on pages that have just appeared). */
export async function waitForBox(target: Locator) {
  await target.tap({ trial: true });
  return (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
}

/**
 * Taps twice, the second time before the user can see the effect of the first tap. Pauses the page's clock meanwhile: on a busy machine,
 * the second tap could otherwise come too late to count as accidental.
 */
export async function tapTwice(target: Locator): Promise<void> {
  const page = target.page();
  const { x, y, width, height } = await waitForBox(target);
  const time = await page.evaluate(() => Date.now());
  await page.clock.install({ time });
  await page.clock.pauseAt(time + 10_000);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.clock.resume();
}

/** Lets the server process the next request to this URL, but drops its response. */
export async function dropNextResponse(page: Page, url: string): Promise<void> {
  const lose = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route(url, lose, { times: 1 });
}

/** Closes the app and opens it again, in the page that is returned. */
export async function reopen(page: Page, context: BrowserContext): Promise<Page> {
  await page.close();
  const next = await context.newPage();
  await next.goto('/');
  return next;
}

/** Gives the page these visibility states one after the other, as when the user switches to another app and back. */
const turnTo = (page: Page, states: DocumentVisibilityState[]): Promise<void> =>
  page.evaluate((all) => {
    for (const state of all) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }
  }, states);

export const sendToBackground = (page: Page): Promise<void> => turnTo(page, ['hidden']);

export const sendToBackgroundAndBack = (page: Page): Promise<void> => turnTo(page, ['hidden', 'visible']);
