import { enterCredentials, expect, signIn, test } from './kelvo';
import { writeNote } from './tracking';

test('a fresh phone opens the welcome screen, in German, whatever the language of the browser', async ({ browser, backend }) => {
  const page = await browser.newPage({ baseURL: backend.url, locale: 'en-GB' });
  await page.goto('/');
  await expect(page.getByText('Neu registrieren')).toBeVisible();
  await page.close();
});

test('reports that the server is down, and continues by itself once it is back', async ({ page }) => {
  await page.route('**/api/**', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByRole('dialog', { name: 'Keine Verbindung zum Server!' })).toBeVisible();
  await page.getByTestId('network_provider_refresh_button').tap();
  await expect(page.getByTestId('lost_connection_overlay')).toBeVisible();
  await page.unroute('**/api/**');
  await expect(page.getByText('Neu registrieren')).toBeVisible();
});

test('after a first visit, opens offline and shows the offline notice', async ({ browser, backend }) => {
  const context = await browser.newContext({ baseURL: backend.url, serviceWorkers: 'allow' });
  const page = await context.newPage();
  await page.goto('/');
  await page.evaluate(() => navigator.serviceWorker.ready);
  await context.setOffline(true);
  await page.reload();
  await expect(page.getByTestId('lost_connection_overlay')).toBeVisible();
  await context.close();
});

test('a second tab leaves the data alone until the user lets it take over', async ({ context }) => {
  let first = await context.newPage();
  await first.goto('/');
  await expect(first.getByText('Neu registrieren')).toBeVisible();
  const second = await context.newPage();
  await second.goto('/');
  await expect(second.getByTestId('database_problem')).toContainText('schon geöffnet');
  // On a busy machine, Chromium crashes one of ten tabs that reload here. A tab that is opened again must show the same message.
  first.on('crash', async () => {
    first = await context.newPage();
    await first.goto('/');
  });
  await second.getByTestId('database_problem_retry_button').tap();
  await expect(second.getByText('Neu registrieren')).toBeVisible();
  await expect(async () => {
    await expect(first.getByTestId('database_problem')).toContainText('schon geöffnet', { timeout: 5000 });
  }).toPass();
});

test('a second window that takes over has the unfinished note from the first one', async ({ page, context }) => {
  await signIn(page);
  await writeNote(page, 'Halb geschrieben');
  const second = await context.newPage();
  await second.goto('/');
  await second.getByTestId('database_problem_retry_button').tap();
  await enterCredentials(second, 'mia@kelvo.example');
  await second.getByTestId('tab_bar_stats_button').tap();
  await expect(second.getByText('Halb geschrieben')).toBeVisible();
});

test('on a desktop computer, the app is shown in the size of a phone', async ({ browser, backend }) => {
  const page = await browser.newPage({ baseURL: backend.url, viewport: { width: 1280, height: 900 }, isMobile: false, hasTouch: false });
  await page.goto('/');
  await expect(page.getByText('Neu registrieren')).toBeVisible();
  expect(await page.locator('#root').boundingBox()).toMatchObject({ width: 390, height: 844 });
  await page.close();
});
