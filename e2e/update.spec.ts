import { type BrowserContext, type Page } from '@playwright/test';

import { startBackend } from './backend';
import { enterCredentials, expect, home, signIn, test as base } from './kelvo';
import { releaseApp } from './releases';
import { category, writeNote } from './tracking';

const MIA = 'mia@kelvo.example';

/** A server whose app gets newer, and a phone that keeps what it was given. */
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

/** Four digits from the names of the scripts that the page runs. */
const versionOf = (page: Page) =>
  page.evaluate(() => /(?<=index-)\w{4}/.exec([...document.scripts].map(({ src }) => src).join())?.[0]).catch(() => undefined);

/**
 * The new version begins at once. Only when a busy machine has needed longer than an app waits for the news of it, the former one may start
 * once more, and the new one next time.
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

test('who goes on in another window gets the new version there at once, with the note that he was writing', async ({ app, phone }) => {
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

test('an update that is not whole changes nothing, also without a network; once it is, it comes with the next start', async ({
  app,
  phone,
}) => {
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
    await expect.poll(() => versionOf(page)).toBe(before); // a start that found half an update may just begin again, and has none yet
    await phone.setOffline(false);
  };
  app.publish('0002');
  const bringTheRest = app.holdBack();
  await expectFormerVersion();
  // In this order: at no moment is the update whole.
  const mendPage = app.mixUpPage();
  bringTheRest();
  await expectFormerVersion();
  // The last start may still be downloading, and would restart by itself. And the browser would answer the next start only after that
  // download, for which a launch doesn't wait. So the app is left until the browser has all of it.
  await page.goto('/api/status');
  mendPage();
  await expect.poll(() => hasFetchedUpdate(page), { timeout: 60_000 }).toBe(true);
  // In another tab: where the app was left while it began again, it would take itself for renewed, and not ask for an update.
  const next = await phone.newPage();
  await next.goto('/');
  await expect(next.getByText('Neu registrieren')).toBeVisible();
  await expect.poll(() => versionOf(next)).toBe('0002');
});

test('while servers of two versions answer in turn, the app starts with one of them', async ({ app, phone }) => {
  const page = await phone.newPage();
  await page.goto('/');
  const welcome = page.getByText('Neu registrieren');
  await welcome.waitFor();
  await expect.poll(() => kept(page)).toBe('activated');
  page.on('framenavigated', app.publishAgain);
  await page.reload();
  await expect(welcome).toBeVisible();
});

test('a part that an update has taken off the server brings the new version, and costs nothing of what is being written', async ({
  page,
}) => {
  await signIn(page);
  await writeNote(page, 'Vor dem Einscannen');
  await category(page, 'medicationsCategory').tap();
  await page.route('**/TrackingMedicationBarcodeScanView-*', (route) => route.fulfill({ status: 404 }));
  await page.getByRole('button', { name: 'Strichcode scannen' }).tap();
  await enterCredentials(page, MIA);
  await home(page).waitFor();
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText('Vor dem Einscannen')).toBeVisible();

  // The server still lacks it.
  await page.getByTestId('tab_bar_track_button').tap();
  await category(page, 'medicationsCategory').tap();
  await page.getByRole('button', { name: 'Strichcode scannen' }).tap();
  await page.getByTestId('crash_restart_button').tap();
  await expect(page.getByTestId('loginScreen_passwordTextInput')).toBeVisible();
});
