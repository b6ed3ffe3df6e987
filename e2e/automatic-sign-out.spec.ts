import { sendToBackground, sendToBackgroundAndBack } from './badLuck';
import { listStoredFiles } from './deviceFiles';
import { type Backend, enterCredentials, expect, home, openChat, openProfile, signIn, test } from './kelvo';
import { choosePhoto, writeNote } from './tracking';

const sentNotes = async (backend: Backend) =>
  (await backend.requests('postTrackingDataPoint')).map(({ body }) => (body as { text?: string }).text);

test('half an hour without a touch or a key signs the user out, and the sign-in says why', async ({ page, backend }) => {
  await page.clock.install();
  await signIn(page);
  await backend.forgetRequests();
  await page.clock.fastForward('29:00');
  await home(page).tap();
  await page.clock.fastForward('29:00');
  await page.keyboard.press('Tab');
  await page.clock.fastForward('29:00');
  await expect(home(page)).toBeVisible();
  await page.clock.fastForward('02:00');
  await expect(page.getByTestId('loginScreen_passwordTextInput')).toBeVisible();
  await expect(page.getByText('nach 30 Minuten Inaktivität')).toBeVisible();
  const ended = (await backend.requests('logout')).flatMap(({ body }) => (body as { tokens: string[] }).tokens);
  expect(ended).toHaveLength(2); // both tokens of the session are revoked on the server, too
});

test('the automatic sign-out saves a note that is still being written', async ({ page, backend }) => {
  await page.clock.install();
  await signIn(page);
  await writeNote(page, 'Nur kurz die Augen zu');
  // Slows the reload down, so that the editor closes meanwhile. Its step back in the browser's history must not cancel the reload.
  await page.route(/\/$/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  await page.clock.fastForward('31:00');
  await enterCredentials(page, 'mia@kelvo.example');
  // Checked on the server: half an hour later, the journal may already open on another day.
  await expect.poll(() => sentNotes(backend)).toContain('Nur kurz die Augen zu');
});

test('signs the user out at the first touch after the computer slept for hours, and saves the open note even if that touch is on "Cancel"', async ({
  page,
  backend,
}) => {
  await page.clock.install();
  await signIn(page);
  await writeNote(page, 'Nur den Deckel zugeklappt');
  await page.clock.setSystemTime(Date.now() + 3 * 3_600_000); // without running any timers, as when the computer was asleep
  await page.getByText('Abbrechen', { exact: true }).tap();
  await enterCredentials(page, 'mia@kelvo.example');
  await expect.poll(() => sentNotes(backend)).toContain('Nur den Deckel zugeklappt');
});

test('saves an unfinished note when the phone ends the app in the background, but not a discarded one', async ({ page, backend }) => {
  await signIn(page);
  await writeNote(page, 'Doch nicht');
  await sendToBackgroundAndBack(page);
  await page.getByText('Abbrechen', { exact: true }).tap();
  await writeNote(page, 'Kurz ans Telefon');
  await sendToBackground(page);
  await page.reload();
  await enterCredentials(page, 'mia@kelvo.example');
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText('Kurz ans Telefon')).toBeVisible();
  await expect(page.getByText('Doch nicht')).toBeHidden();
  await expect.poll(() => sentNotes(backend)).toContain('Kurz ans Telefon');
  expect(await sentNotes(backend)).not.toContain('Doch nicht');
});

test('keeps a photo that was just picked for a meal when the phone ends the app in the background', async ({ page, backend }) => {
  await signIn(page);
  await page.getByTestId('tab_bar_track_button').tap();
  await choosePhoto(page);
  await expect(page.getByTestId('tracking.photo.button').locator('img')).toBeVisible();
  const photos = async () => (await listStoredFiles(page)).filter(({ path }) => path.includes('mealItemImages'));
  await sendToBackgroundAndBack(page);
  await expect.poll(photos).toEqual([]);
  await backend.forgetRequests();
  await sendToBackground(page);
  await expect.poll(photos).toEqual([{ path: expect.any(String), isPlainPicture: false }]);
  await page.reload();
  await enterCredentials(page, 'mia@kelvo.example');
  await expect.poll(async () => (await backend.requests('uploadMealItemImage')).map(({ status }) => status)).toEqual([200]);
});

test('keeps picked ingredients and an unfinished favourite meal after Back, and when the phone ends the app in the background', async ({
  page,
}) => {
  const search = page.getByTestId('tracking-search-header');
  const chips = page.getByTestId('ingredient_chip').filter({ visible: true });
  const pick = async (food: string) => {
    await search.fill(food);
    await page.getByTestId('ingredient_list').getByText(food, { exact: true }).tap();
  };
  const endApp = async () => {
    await sendToBackground(page);
    await page.reload();
    await enterCredentials(page, 'mia@kelvo.example');
  };
  const stay = async () => {
    await page.goBack();
    await page.getByText('Weiter eintragen').tap();
  };
  await signIn(page);
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId('add_ingredients').tap();
  await pick('Karotte');
  await pick('Omas Brühe');
  await stay();
  await endApp();

  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId('add_ingredients').tap();
  await expect(chips).toHaveText(['Karotte', 'Omas Brühe']);
  await page.getByText('Sichern', { exact: true }).tap();
  await page.getByTestId('add_to_favourites').tap();
  await page.getByTestId('favourite_meal_title').fill('Suppe wie bei Oma');
  await stay();
  await endApp();

  await page.getByTestId('tab_bar_stats_button').tap();
  await page.getByRole('button', { name: 'Omas Brühe' }).tap();
  await page.getByTestId('add_to_favourites').tap();
  await expect(page.getByTestId('favourite_meal_title')).toHaveValue('Suppe wie bei Oma');
  await page.getByTestId('store_favourite_meal').tap();
  await page.getByTestId('add_to_favourites').tap();
  await expect(page.getByTestId('favourite_meal_title')).toHaveValue('');
});

test('keeps an unsent chat message in the input field until the user signs out', async ({ page }) => {
  const [message, text] = [page.getByTestId('chatInput'), 'Seit gestern vertrage ich nicht einmal Reis.'];
  const openRoom = async () => {
    await openChat(page);
    await page.getByTestId(/^chatPreview_\d/).tap();
  };
  await signIn(page);
  await openRoom();
  await message.fill(text);
  await sendToBackground(page);
  await page.reload();
  await enterCredentials(page, 'mia@kelvo.example');
  await openRoom();
  await expect(message).toHaveValue(text);
  await page.goBack();
  await page.goBack();
  await openRoom();
  await expect(message).toHaveValue(text);
  await page.goBack();
  await page.goBack();
  await openProfile(page, 'logout');
  await page.getByText('OK', { exact: true }).tap();
  await enterCredentials(page, 'mia@kelvo.example');
  await openRoom();
  await expect(message).toHaveValue('');
});

test('the automatic sign-out hides the journal even if the server does not answer', async ({ page }) => {
  await page.clock.install();
  await signIn(page);
  await page.route('**/api/**', () => undefined);
  await page.clock.fastForward('31:00');
  await expect(page.getByTestId('tab_bar_stats_button')).toBeHidden({ timeout: 2000 });
  await expect(page.getByTestId('lost_connection_overlay')).toBeVisible();
});
