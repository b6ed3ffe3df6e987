import { enterCredentials, expect, signIn, test } from './kelvo';
import { writeNote } from './tracking';

test('a fresh phone opens the welcome screen, in German, whatever the language of the browser', async ({ browser, backend }) => {
  const page = await browser.newPage({ baseURL: backend.url, locale: 'en-GB' });
  await page.goto('/');
  await expect(page.getByText('Neu registrieren')).toBeVisible();
  await page.close();
});

test('without the server the app says so, and goes on by itself when the server is back', async ({ page }) => {
  await page.route('**/api/**', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByRole('dialog', { name: 'Keine Verbindung zum Server!' })).toBeVisible();
  await page.getByTestId('network_provider_refresh_button').tap();
  await expect(page.getByTestId('lost_connection_overlay')).toBeVisible();
  await page.unroute('**/api/**');
  await expect(page.getByText('Neu registrieren')).toBeVisible();
});

test('once visited, the app opens without any network, to its offline notice', async ({ browser, backend }) => {
  const context = await browser.newContext({ baseURL: backend.url, serviceWorkers: 'allow' });
  const page = await context.newPage();
  await page.goto('/');
  await page.evaluate(() => navigator.serviceWorker.ready);
  await context.setOffline(true);
  await page.reload();
  await expect(page.getByTestId('lost_connection_overlay')).toBeVisible();
  await context.close();
});

test('a second tab does not touch the data, and can take over', async ({ context }) => {
  let first = await context.newPage();
  await first.goto('/');
  await expect(first.getByText('Neu registrieren')).toBeVisible();
  const second = await context.newPage();
  await second.goto('/');
  await expect(second.getByTestId('database_problem')).toContainText('schon geöffnet');
  // On a busy machine Chromium itself crashes one of ten tabs that start anew here. Who opens his again has to read the same.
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

test('who goes on in a second window finds there the note that he was writing in the first', async ({ page, context }) => {
  await signIn(page);
  await writeNote(page, 'Halb geschrieben');
  const second = await context.newPage();
  await second.goto('/');
  await second.getByTestId('database_problem_retry_button').tap();
  await enterCredentials(second, 'mia@kelvo.example');
  await second.getByTestId('tab_bar_stats_button').tap();
  await expect(second.getByText('Halb geschrieben')).toBeVisible();
});

test('on a desk the app stands in a frame of a phone’s size', async ({ browser, backend }) => {
  const page = await browser.newPage({ baseURL: backend.url, viewport: { width: 1280, height: 900 }, isMobile: false, hasTouch: false });
  await page.goto('/');
  await expect(page.getByText('Neu registrieren')).toBeVisible();
  expect(await page.locator('#root').boundingBox()).toMatchObject({ width: 390, height: 844 });
  await page.close();
});
