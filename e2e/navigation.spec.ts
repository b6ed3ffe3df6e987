import { congratulation, expect, signIn, startSignIn, test } from './kelvo';

test('Back leads from any tab to the home tab, before it leaves the app', async ({ page }) => {
  await page.route('**/recipes/user-modal/', (route) => route.fulfill({ json: {} })); // a notice, which Back would close first
  await signIn(page);
  const current = page.locator('[aria-current=page]');
  for (const tab of ['tab_bar_stats_button', 'tab_bar_recipes_button', 'tab_bar_programs_button']) {
    await page.getByTestId(tab).tap();
    await expect(current).toHaveAttribute('data-testid', tab);
    await page.goBack();
    await expect(current).toHaveAttribute('data-testid', 'tab_bar_dashboard_button');
  }
});

test('a long press on the plus button does nothing, a short one opens the editor', async ({ page }) => {
  // Leaves alerts open: after a tap that closes one, the browser counts the next mouse press as part of that tap.
  await page.removeLocatorHandler(congratulation(page));
  await signIn(page);
  const plus = page.getByTestId('tab_bar_track_button');
  await plus.click({ delay: 800 });
  await expect(plus).toBeVisible();
  await plus.click();
  await expect(page.getByTestId('tracking_done_button')).toBeVisible();
});

test('a help link opens its page, also when the service worker is active', async ({ browser, backend }) => {
  const context = await browser.newContext({ baseURL: backend.url, serviceWorkers: 'allow' });
  const page = await context.newPage();
  await page.goto('/');
  await page.evaluate(() => navigator.serviceWorker.ready);
  await startSignIn(page, 'mia@kelvo.example');
  await page.getByText('Mehr Info').tap();
  const opened = context.waitForEvent('page');
  await page.getByText('Weiter', { exact: true }).last().tap();
  await expect((await opened).getByRole('heading', { name: 'Wo finde ich meinen Wiederherstellungscode?' })).toBeVisible();
  await context.close();
});
