import { type Page } from '@playwright/test';

import { chromium } from '../scripts/chromium.mjs';
import { expect, signIn, test } from './kelvo';

test.use({
  serviceWorkers: 'allow',
  permissions: ['notifications'],
  // The headless shell refuses all notifications.
  launchOptions: { executablePath: chromium({ isWhole: true }) },
});

/** What the phone shows beside the app. */
const shown = (page: Page) =>
  page.evaluate(async () => {
    const worker = await navigator.serviceWorker.ready;
    return (await worker.getNotifications()).map(({ body }) => body);
  });

/** The user goes to another app and comes back. */
async function comeBack(page: Page): Promise<void> {
  await page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
}

/** Minutes from now until the next time of that hour in Berlin, at least an hour ahead. */
function minutesUntil(hour: number, minute: number): number {
  const [hours = 0, minutes = 0] = new Date().toLocaleTimeString('de-DE', { timeZone: 'Europe/Berlin' }).split(':').map(Number);
  return 24 * 60 + hour * 60 + minute - hours * 60 - minutes;
}

async function openProfilePage(page: Page, route: string): Promise<void> {
  await page.getByTestId('later_link_Profile').tap();
  await page.getByTestId(`later_link_${route}`).tap();
}

test('a reminder shows once at its time, however often the user came back before', async ({ page, letTimePass }) => {
  await signIn(page, 'rolf@kelvo.example');
  await letTimePass({ minutes: minutesUntil(13, 54) });
  await openProfilePage(page, 'RemindersList');
  await page.getByRole('switch', { name: 'Trage dein Mittagessen ein' }).tap();
  for (let times = 0; times < 3; times += 1) {
    await comeBack(page);
  }
  await page.clock.fastForward('02:00');
  expect(await shown(page)).toEqual([]);
  await page.clock.fastForward('05:00');
  await expect.poll(() => shown(page)).toEqual(['Trage dein Mittagessen ein']);
  await comeBack(page);
});
