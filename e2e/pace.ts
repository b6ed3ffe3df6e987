// A walk is quicker than any finger, and has no use for what is shown to please.
import { type Page } from '@playwright/test';

/** Until somebody is at Home, each success is shown to him for two seconds. Nearly every walk begins so, and none looks at it. */
export function passSuccessPictures(): void {
  const start = window.setTimeout.bind(window);
  const isHome = () => document.querySelector('[data-testid=tab_bar_dashboard_button]');
  const startSooner = (act: () => void, wait?: number, ...values: []) => start(act, wait === 2000 && !isHome() ? 50 : wait, ...values);
  window.setTimeout = Object.assign(startSooner, window.setTimeout);
}

/**
 * When a dialog has closed, the app puts the browser's history right, a moment later. No finger is quick enough to go back before
 * that, but a walk is: the two moves would cross, and one never end.
 */
export function waitForHistory(page: Page): void {
  const rests = () =>
    page
      .evaluate(async () => {
        const place = () => (history.state as { level?: number } | null)?.level;
        for (let before, still = 0; still < 3; before = place()) {
          await new Promise((resolve) => {
            setTimeout(resolve, 40);
          });
          still = place() === before ? still + 1 : 0;
        }
      })
      .catch(() => undefined);
  const { goBack, goto, reload } = page;
  page.goBack = async (...how) => {
    await rests();
    return goBack.apply(page, how);
  };
  page.reload = async (...how) => {
    await rests();
    return reload.apply(page, how);
  };
  page.goto = async (...where) => {
    if (page.url().startsWith('http')) {
      await rests();
    }
    return goto.apply(page, where);
  };
}
