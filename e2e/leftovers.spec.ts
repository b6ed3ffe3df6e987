import { rmSync } from 'node:fs';

import { launch, newProfile, searchProfile } from './browserProfile';
import { enterCredentials, expect, home, openProfile, test } from './kelvo';
import { PASSWORD, signUp } from './signUp';
import { choosePhoto, saveAll, writeNote } from './tracking';

test('leaves nothing readable on the disk after a cancelled export, a sign-out and the deletion of the account', async ({ backend }) => {
  const profile = newProfile();
  const browser = await launch(profile, backend.url);
  const page = await browser.newPage();
  const email = await signUp(page, backend);
  await writeNote(page, 'Quittenmus bekam mir nicht');
  await page.getByTestId('foodCategory').tap();
  await page.getByTestId('food_name_text_input').fill('Zitronatpudding');
  await choosePhoto(page);
  await saveAll(page);

  await openProfile(page, 'HealthDataExport');
  await page.getByTestId('health_data_export_start_button').tap();
  await expect(page.getByTestId('health_data_export_download_button')).toBeVisible();
  await page.goBack();
  await page.getByTestId('health_data_export_modal_cancel_button').tap();
  await page.getByTestId('profile_logout').tap();
  await page.getByRole('alertdialog').getByText('OK').tap();

  await enterCredentials(page, email, PASSWORD);
  await home(page).waitFor();
  await openProfile(page);
  await page.getByTestId('profile_delete_account').tap();
  await page.getByRole('button', { name: 'Verstanden & löschen' }).tap();
  await page.getByRole('button', { name: 'Löschen', exact: true }).tap();
  await page.getByTestId('welcomeScreen_loginButton').waitFor();
  await browser.close();
  expect(searchProfile(profile, 'Quittenmus', 'Zitronatpudding')).toContain('Nothing readable');
  rmSync(profile, { recursive: true, force: true });
});
