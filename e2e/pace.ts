// Tests act faster than a user: they can skip delays that only serve the eye, but must wait where the app needs a moment.
import { type Page } from '@playwright/test';

/** Until Home is open, the app shows each success for two seconds. No test checks that, so this shortens it to 50 ms. */
export function shortenSuccessScreens(): void {
  const start = window.setTimeout.bind(window);
  const isHome = () => document.querySelector('[data-testid=tab_bar_dashboard_button]');
  const startSooner = (act: () => void, wait?: number, ...values: []) => start(act, wait === 2000 && !isHome() ? 50 : wait, ...values);
  window.setTimeout = Object.assign(startSooner, window.setTimeout);
}

/**
 * A moment after a dialog has closed, the app adjusts the browser's history. A test that navigates within that moment would collide with
 * it, and one of the two navigations would never finish. So `goBack`, `reload` and `goto` wait until the history is stable.
 */
export function patchNavigation(page: Page): void {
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
