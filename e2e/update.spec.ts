import { type BrowserContext, type Page } from '@playwright/test';

import { startBackend } from './backend';
import { enterCredentials, expect, home, signIn, test as base } from './kelvo';
import { releaseApp } from './releases';
import { category, writeNote } from './tracking';

const MIA = 'mia@kelvo.example';

/** `app` publishes new versions on its own server. `phone` is a browser whose service worker caches the app. */
const test = base.extend<{ app: ReturnType<typeof releaseApp>; phone: BrowserContext }>({
  // eslint-disable-next-line no-empty-pattern
  app: async ({}, provide) => {
    const app = releaseApp();
    await provide(app);
    app.remove();
  },
  phone: async ({ app, browser }, provide) => {
    const server = await startBackend({ webRoot: app.folder });
    const phone = await browser.newContext({ baseURL: server.url, serviceWorkers: 'allow' });
    await provide(phone);
    await phone.close();
    await server.stop();
  },
});

/** The version that the page runs: four digits from the names of its scripts. */
const versionOf = (page: Page) =>
  page.evaluate(() => /(?<=index-)\w{4}/.exec([...document.scripts].map(({ src }) => src).join())?.[0]).catch(() => undefined);

/**
 * Calls `start`, and expects the new version to run at once. The old one may start once more only if a busy machine takes longer than the
 * app waits for an update. Then the next start must bring the new version.
 */
async function startNewest(page: Page, version: string, start: () => Promise<unknown>): Promise<void> {
  const startedAt = Date.now();
  await start();
  await page.getByTestId('loginScreen_passwordTextInput').waitFor();
  if ((await versionOf(page)) !== version) {
    expect(Date.now() - startedAt).toBeGreaterThan(5000);
    await startNewest(page, version, () => page.reload());
  }
}

const kept = (page: Page) => page.evaluate(async () => (await navigator.serviceWorker.ready).active?.state);

const hasFetchedUpdate = (page: Page) => page.evaluate(async () => Boolean((await (await navigator.serviceWorker.ready).update()).waiting));

test('a second window that takes over runs the new version at once, and has the unfinished note from the first one', async ({
  app,
  phone,
}) => {
  test.slow();
  const first = await phone.newPage();
  await signIn(first);
  await expect.poll(() => kept(first)).toBe('activated');
  await writeNote(first, 'Halb geschrieben');
  app.publish('0002');

  const second = await phone.newPage();
  await second.goto('/');
  await startNewest(second, '0002', () => second.getByTestId('database_problem_retry_button').tap());
  await enterCredentials(second, MIA);
  await second.getByTestId('tab_bar_stats_button').tap();
  await expect(second.getByText('Halb geschrieben')).toBeVisible();

  await startNewest(first, '0002', () => first.getByTestId('database_problem_retry_button').tap());
});

test('ignores an incomplete update, also offline, and starts the new version once it is complete', async ({ app, phone }) => {
  test.slow();
  const page = await phone.newPage();
  await page.goto('/');
  const welcome = page.getByText('Neu registrieren');
  await welcome.waitFor();
  await expect.poll(() => kept(page)).toBe('activated');
  const before = await versionOf(page);
  const expectFormerVersion = async () => {
    await page.reload();
    await expect(welcome).toBeVisible();
    await phone.setOffline(true);
    await page.reload();
    await expect(page.getByTestId('lost_connection_overlay')).toBeVisible();
    await expect.poll(() => versionOf(page)).toBe(before); // after an incomplete update, the page may be reloading, without a version
    await phone.setOffline(false);
  };
  app.publish('0002');
  const bringTheRest = app.holdBack();
  await expectFormerVersion();
  // The order matters: the update must not be complete at any moment.
  const mendPage = app.mixUpPage();
  bringTheRest();
  await expectFormerVersion();
  // The last start may still be downloading the update, and would restart the app by itself. The browser would also answer the next start
  // only after that download, and the app doesn't wait that long. So leave the app until the browser has the complete update.
  await page.goto('/api/status');
  mendPage();
  await expect.poll(() => hasFetchedUpdate(page), { timeout: 60_000 }).toBe(true);
  // In a new tab: if the old one was left during a restart, the app would think that it was just updated, and not check again.
  const next = await phone.newPage();
  await next.goto('/');
  await expect(next.getByText('Neu registrieren')).toBeVisible();
  await expect.poll(() => versionOf(next)).toBe('0002');
});

test('starts even while servers with two different versions answer in turn', async ({ app, phone }) => {
  const page = await phone.newPage();
  await page.goto('/');
  const welcome = page.getByText('Neu registrieren');
  await welcome.waitFor();
  await expect.poll(() => kept(page)).toBe('activated');
  page.on('framenavigated', app.publishAgain);
  await page.reload();
  await expect(welcome).toBeVisible();
});

test('restarts with the new version when a script is no longer on the server, and saves the unfinished note', async ({ page }) => {
  await signIn(page);
  await writeNote(page, 'Vor dem Einscannen');
  await category(page, 'medicationsCategory').tap();
  await page.route('**/TrackingMedicationBarcodeScanView-*', (route) => route.fulfill({ status: 404 }));
  await page.getByRole('button', { name: 'Strichcode scannen' }).tap();
  await enterCredentials(page, MIA);
  await home(page).waitFor();
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText('Vor dem Einscannen')).toBeVisible();

  // The script is still missing after the restart, so the second attempt shows the crash page.
  await page.getByTestId('tab_bar_track_button').tap();
  await category(page, 'medicationsCategory').tap();
  await page.getByRole('button', { name: 'Strichcode scannen' }).tap();
  await page.getByTestId('crash_restart_button').tap();
  await expect(page.getByTestId('loginScreen_passwordTextInput')).toBeVisible();
});
