import { type Page } from '@playwright/test';

import { chooseRestriction, FOOD_LIST, openFoodList, searchFood } from './foodList';
import { listStoredFiles } from './deviceFiles';
import { enterCredentials, expect, home, linkDevice, noteRecoveryCode, openProfile, signIn, test } from './kelvo';
import { PASSWORD, signUpFromWelcome } from './signUp';
import { choosePhoto, MIAS_STREAK, saveAll, writeNote } from './tracking';

test.use({ hasNewServer: true });

const NOTE = 'Bauchweh nach dem Kuchen';

/** Signs in on a device that is linked to somebody else's account. */
async function takeOver(page: Page, email: string, recoveryCode?: string): Promise<void> {
  await page.reload();
  await enterCredentials(page, email);
  await expect(page.getByText(/nicht (mehr )?mit deinem Account verknüpft/)).toBeVisible();
  await page.getByTestId('loginScreen_loginButton').last().tap();
  await linkDevice(page, recoveryCode);
  await noteRecoveryCode(page);
  await expect(home(page)).toBeVisible();
}

test('on a shared tablet, no user sees or sends the other’s journal, and an unsent note waits for its owner', async ({ page, backend }) => {
  test.slow();
  const attempts = async () =>
    (await backend.requests('postTrackingDataPoint')).map(({ body, status }) => [(body as { text?: string }).text, status]);

  const miasCode = await signIn(page);
  await backend.forgetRequests();
  await backend.fail({ path: 'postTrackingDataPoint', status: 503 });
  await writeNote(page, NOTE);
  await saveAll(page);
  await expect.poll(attempts).toEqual([[NOTE, 503]]);

  await takeOver(page, 'ohne-tagebuch@kelvo.example');
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText('Tracke an diesem Tag')).toBeVisible(); // the text of a day without entries
  expect(await attempts()).toEqual([[NOTE, 503]]);

  await takeOver(page, 'mia@kelvo.example', miasCode);
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText(NOTE)).toBeVisible();
  await expect.poll(attempts).toEqual([
    [NOTE, 503],
    [NOTE, 200],
  ]);
});

test('on a shared tablet, each user has their own ratings and restrictions in the food list', async ({ page, backend }) => {
  test.slow();
  const asked = () => backend.requests(`food-lists/${FOOD_LIST}/config`);
  const sent = async () => (await asked()).filter(({ method }) => method === 'PATCH').map(({ body }) => body);
  const banana = page.getByRole('button', { name: /^Banane / });
  // In week 10, foods are reintroduced, and users can rate how they tolerated them.
  const past = Array.from({ length: 9 }, () => ({ started: '2026-01-05', modulePhases: [] }));
  await page.route('**/programmes/*/state/', (route) =>
    route.fulfill({ json: { past, current: { modulePhases: [] }, hiddenArticles: [] } }),
  );

  const norasCode = await signIn(page, 'nora@kelvo.example');
  await openFoodList(page);
  await page.getByTestId('foodGroup_2').tap();
  await banana.tap();
  await page.getByTestId('foodLabel_dropdown').tap();
  await page.getByTestId('foodLabel_bad').tap();
  await page.getByTestId('foodDetail_backButton').tap();
  await expect(banana).toContainText('Schlecht');
  await backend.fail({ path: `food-lists/${FOOD_LIST}/config`, status: 503, times: 100 });
  await chooseRestriction(page, 'Unverträglichkeiten', 'Laktose');
  await expect(page.getByTestId('foodList_restricted').last()).toBeVisible();
  await expect.poll(async () => (await asked()).some(({ status }) => status === 503)).toBe(true);
  // The reload signs Nora out. Otherwise the app would retry at once, and no unsent setting would be left to wait for her.
  await page.reload();
  await page.getByTestId('loginScreen_passwordTextInput').waitFor(); // a starting app goes back in the history, which can cancel a reload
  await backend.recover();

  await takeOver(page, 'dana@team.kelvo.example');
  await openFoodList(page);
  await searchFood(page, 'Banane');
  await expect(banana).toContainText('100 g');
  await expect(page.getByTestId('foodList_restricted')).toHaveCount(0);
  expect(await sent()).toEqual([]);

  await takeOver(page, 'nora@kelvo.example', norasCode);
  await expect.poll(sent).toEqual([{ hiddenTags: [31] }]);
  await openFoodList(page, { isFirstVisit: false });
  await expect(page.getByTestId('foodList_restricted')).toBeVisible();
  await searchFood(page, 'Banane');
  await expect(banana).toContainText('Schlecht');
});

test('encrypts the profile picture, and shows it only to its owner, also after somebody else has used the device', async ({ page }) => {
  test.slow();
  const portrait = page.getByTestId('profile_picture').locator('img');
  const miasCode = await signIn(page);
  await openProfile(page);
  await expect(portrait).toHaveCount(0);
  await choosePhoto(page, 'profile_picture');
  await expect(portrait).toBeVisible();
  await expect.poll(async () => (await listStoredFiles(page)).filter((file) => file.path.startsWith('/temporary/'))).toEqual([]);
  const kept = (await listStoredFiles(page)).filter((file) => file.path.startsWith('/documents/profile'));
  expect(kept.map(({ isPlainPicture }) => isPlainPicture)).toEqual([false]);

  await takeOver(page, 'jonas@kelvo.example');
  await openProfile(page);
  await expect(page.getByTestId('profile_name')).toHaveText('Jonas');
  await expect(portrait).toHaveCount(0);

  await takeOver(page, 'mia@kelvo.example', miasCode);
  await openProfile(page);
  await expect(portrait).toBeVisible();
});

test('deleting an account keeps the unsent entries of another user of the device', async ({ page, backend }) => {
  test.slow();
  const jonasCode = await signIn(page, 'jonas@kelvo.example');
  await backend.fail({ path: 'postTrackingDataPoint', status: 503 });
  await writeNote(page, NOTE);
  await saveAll(page);
  await expect.poll(async () => (await backend.requests('postTrackingDataPoint')).map(({ status }) => status)).toEqual([503]);

  await page.reload();
  await page.getByTestId('backButton').tap();
  const email = await signUpFromWelcome(page, backend);
  await openProfile(page);
  await page.getByTestId('profile_delete_account').tap();
  await page.getByRole('button', { name: 'Verstanden & löschen' }).tap();
  await page.getByRole('button', { name: 'Löschen', exact: true }).tap();
  await page.getByTestId('welcomeScreen_loginButton').tap();
  await enterCredentials(page, email, PASSWORD);
  await expect(page.getByText('E-Mail-Adresse oder Passwort ist falsch.')).toBeVisible();

  await enterCredentials(page, 'jonas@kelvo.example');
  await linkDevice(page, jonasCode);
  await noteRecoveryCode(page);
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText(NOTE)).toBeVisible();
});

test('on a shared tablet, Home shows each user only their own journal’s insights, also after a restart', async ({ page }) => {
  test.slow();
  const worst = page.getByTestId('worst-food-insights-list');
  const missingDays = page.getByText('TAGE', { exact: true }).filter({ visible: true });
  const miasCode = await signIn(page);
  await expect(worst).toContainText('Zwiebel');

  const leo = 'ohne-tagebuch@kelvo.example';
  await takeOver(page, leo);
  const showsNothing = async () => {
    await expect(missingDays).toHaveCount(3);
    await expect(page.getByTestId('stool-types-insight')).toContainText('Trage deinen Stuhl ein');
    await openProfile(page);
    await expect(page.getByTestId('tracking_streak')).toContainText('Fang an einzutragen');
    await page.getByTestId('profile_More').tap();
    await page.getByTestId('more_Achievements').tap();
    await expect(page.getByTestId(/^achievement_/).first()).toBeVisible();
    await expect(page.locator('[aria-checked=true]')).toHaveCount(0);
  };
  await showsNothing();
  await page.reload();
  await enterCredentials(page, leo);
  await showsNothing();

  await takeOver(page, 'mia@kelvo.example', miasCode);
  await expect(worst).toContainText('Zwiebel');
  await openProfile(page);
  await expect(page.getByTestId('tracking_streak')).toContainText(MIAS_STREAK);
});
