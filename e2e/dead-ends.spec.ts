import { articles, chapter, libraryCard, openArticle, readToChapter } from './articles';
import { enterCredentials, expect, openChat, sendToBackgroundAndBack, signIn, test } from './kelvo';
import { confirmAddress, newAddress, register } from './signUp';

/** The smallest phone that is still in use. */
test.use({ viewport: { width: 320, height: 568 } });

test('a web link opens its page once the user has signed in', async ({ page }) => {
  await signIn(page);
  await page.goto('/questionnaire/IBS-main');
  await enterCredentials(page, 'mia@kelvo.example');
  await expect(page.getByTestId(/^questionnaire/).first()).toBeVisible();
  expect(new URL(page.url()).pathname).toBe('/');
});

test('the chat reports a missing connection, and opens on retry once there is one', async ({ page, backend }) => {
  await backend.fail({ path: 'access-tokens/kabelwerk', status: 0, times: 100 });
  await signIn(page);
  await openChat(page);
  const retry = page.getByTestId('offlineWarningRetryButton');
  await expect(page.getByText('Keine Verbindung zum Chat')).toBeVisible();
  await expect(retry).toBeInViewport({ ratio: 1 });
  await backend.recover();
  await retry.tap();
  await expect(page.getByTestId(/^chatPreview_\d/)).toBeVisible();
});

test('a chapter that fails to load shows a retry button instead of the server’s error message', async ({ page, backend }) => {
  await signIn(page);
  await openArticle(page, articles.digestion);
  await backend.fail({ path: 'articles/1/chapters/1/', status: 503, body: { detail: 'Service unavailable' }, times: 100 });
  await readToChapter(page, 0);
  const retry = chapter(page, 0).getByTestId('offlineWarningRetryButton');
  await expect(retry).toBeVisible();
  await backend.recover();
  await retry.tap();
  await expect(chapter(page, 0).frameLocator('iframe').getByRole('heading', { name: 'Vom Mund in den Magen' })).toBeVisible();
});

test('shows an article that was loaded before even if refreshing it fails', async ({ page, backend }) => {
  await signIn(page);
  await openArticle(page, articles.digestion);
  const intro = page.getByTestId('articleIntro');
  await expect(intro).toBeVisible();
  await page.getByRole('button', { name: 'Zurück' }).tap();
  await backend.forgetRequests();
  await backend.fail({ path: 'programmes/articles/1/', status: 503, times: 100 });
  await libraryCard(page, articles.digestion).tap();
  await expect.poll(async () => (await backend.requests('programmes/articles/1/')).length).toBe(4); // then the app gives up
  await expect(intro).toBeVisible();
  await expect(page.getByText('Download Fehler')).toBeHidden();
});

test('reports a missing connection after half a minute without an answer, and loads the page when the user returns to the app', async ({
  page,
}) => {
  await page.clock.install();
  await signIn(page);
  await page.route('**/api/**', () => undefined);
  await page.getByTestId('tab_bar_recipes_button').tap();
  await page.clock.runFor('00:35');
  await expect(page.getByText('Keine Internetverbindung')).toBeVisible();
  await page.unroute('**/api/**');
  await sendToBackgroundAndBack(page);
  await expect(page.getByTestId('recipe_card').first()).toBeVisible();
});

test('automatically loads what failed offline once the network is back', async ({ page, backend }) => {
  await signIn(page);
  await backend.setDown(true);
  await page.context().setOffline(true);
  await expect(page.getByTestId('offline_strip')).toBeVisible();
  await page.getByTestId('tab_bar_programs_button').tap();
  await page.getByTestId('offlineWarningRetryButton').waitFor();
  await backend.setDown(false);
  await page.context().setOffline(false);
  await expect(page.getByTestId('program_weeks').getByText('Woche 1', { exact: true })).toBeVisible();
});

test('a film and an exercise that failed to load can be started with a tap once the connection is back', async ({ page }) => {
  const media = /\.mp[34]/;
  await signIn(page);
  const loseConnection = async () => {
    await page.route(media, (route) => route.abort());
  };
  const readOfIt = async () => {
    await page.getByRole('alertdialog').getByRole('button').tap();
    await page.unroute(media);
  };
  await loseConnection();
  await openArticle(page, articles.videoWithBreath);
  await page.getByTestId('articleIntroButton').tap();
  await readOfIt();
  await page.getByTestId('videoArea').tap();
  await expect.poll(() => page.locator('video').evaluate((film: HTMLVideoElement) => film.currentTime)).toBeGreaterThan(0);
  await page.getByTestId('videoCloseButton').tap();
  await page.getByRole('button', { name: 'Zurück' }).tap();

  await loseConnection();
  await libraryCard(page, articles.bodyJourney).tap();
  await readOfIt();
  await page.getByTestId('audioPlayButton').tap();
  await expect(page.getByRole('button', { name: 'Pause' })).toBeVisible();
});

test('the button that closes a notice is fully visible', async ({ page }) => {
  await page.route('**/recipes/user-modal/', (route) => route.fulfill({ json: { showIntroToFiltersModal: true } }));
  await signIn(page);
  await page.getByTestId('tab_bar_recipes_button').tap();
  const close = page.getByTestId('recipeModals_afterT0Questionnaire');
  await expect(close).toBeInViewport({ ratio: 1 });
  await close.tap();
  await expect(close).toBeHidden();
});

test('the checkbox that confirms the first recovery code is fully visible', async ({ page, backend }) => {
  const email = newAddress();
  await register(page, email);
  await confirmAddress(page, backend, email);
  await expect(page.getByTestId('recoveryCodeScreen_informedCheckBox')).toBeInViewport({ ratio: 1 });
});
