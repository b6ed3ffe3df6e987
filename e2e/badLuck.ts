// What happens to people: slow or lost answers, hasty fingers, apps that are closed.
import { type BrowserContext, type Locator, type Page, type Route } from '@playwright/test';

/** What the app asks for at this address waits until the returned function is called. */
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

/** Where a finger touches it. What slides in has no place yet, and what has just appeared takes no touches: this waits for both. */
export async function placeOf(target: Locator) {
  await target.tap({ trial: true });
  return (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
}

/**
 * A hasty finger taps again before its owner sees what the first tap did. The page's time stands still meanwhile: on a busy machine the
 * second tap could come so late that nobody would call it hasty.
 */
export async function tapTwice(target: Locator): Promise<void> {
  const page = target.page();
  const { x, y, width, height } = await placeOf(target);
  const time = await page.evaluate(() => Date.now());
  await page.clock.install({ time });
  await page.clock.pauseAt(time + 10_000);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.clock.resume();
}

/** The server does what the next request to this address asks, and its answer never arrives. */
export async function loseAnswer(page: Page, url: string): Promise<void> {
  const lose = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route(url, lose, { times: 1 });
}

/** The user closes the app, and opens it again. */
export async function reopen(page: Page, context: BrowserContext): Promise<Page> {
  await page.close();
  const next = await context.newPage();
  await next.goto('/');
  return next;
}

/** The user goes to another app, or is back. */
const turnTo = (page: Page, states: DocumentVisibilityState[]): Promise<void> =>
  page.evaluate((all) => {
    for (const state of all) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }
  }, states);

export const goAway = (page: Page): Promise<void> => turnTo(page, ['hidden']);

/** The user goes to another app and comes back. */
export const comeBack = (page: Page): Promise<void> => turnTo(page, ['hidden', 'visible']);
