import { type Page } from '@playwright/test';

import { emulateSmallPhone, findAccessibilityFaults, makeEnglishDefault } from './accessibility';
import {
  dropNextResponse,
  enterCredentials,
  expect,
  fetchAccount,
  home,
  openMore,
  openProfile,
  sendToBackgroundAndBack,
  signIn,
  test,
} from './kelvo';
import { PASSWORD, signUp } from './signUp';

const NEW_PASSWORD = 'Mond & Sterne 12';

const confirm = (page: Page) => page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).tap();
const addresses = (page: Page) => page.getByTestId('profile_email');

async function signOut(page: Page): Promise<void> {
  await page.getByTestId('profile_logout').tap();
  await confirm(page);
  await page.getByTestId('loginScreen_passwordTextInput').waitFor();
}

test('a new password is valid once the PIN from the mail is entered; the old one is refused from then on', async ({ page, backend }) => {
  const email = await signUp(page, backend);
  await openProfile(page, 'UpdatePassword');
  await page.getByTestId('updatePasswordScreen_old_password_input').fill('something else');
  await page.getByTestId('updatePasswordScreen_new_password_input').fill(NEW_PASSWORD);
  const button = page.getByTestId('updatePasswordScreen_update_password_button');
  await button.tap();
  await expect(page.getByText('Das aktuelle Passwort ist falsch.')).toBeVisible();
  await page.getByTestId('updatePasswordScreen_old_password_input').fill(PASSWORD);
  await backend.fail({ path: 'password/change/start', status: 503 });
  await button.tap();
  await expect(page.getByText('Fehler beim Aktualisieren des Passworts')).toBeVisible();
  await button.tap();

  const pin = page.getByTestId('updatePasswordScreen_pinInput');
  await pin.fill('000000');
  await button.tap();
  await expect(page.getByText('Der Code ist falsch.')).toBeVisible();
  await expect(pin).toHaveValue('');
  const [mail] = await backend.mailsTo(email);
  await pin.fill(mail?.code ?? '');
  await button.tap();
  await expect(page.getByText('Passwort erfolgreich aktualisiert')).toBeVisible();

  await signOut(page);
  await enterCredentials(page, email, PASSWORD);
  await expect(page.getByText('E-Mail-Adresse oder Passwort ist falsch.')).toBeVisible();
  await enterCredentials(page, email, NEW_PASSWORD);
  await expect(home(page)).toBeVisible();
});

test('entering the old address cancels the change to a mistyped one; a new address is valid once the link in its mail was opened', async ({
  page,
  context,
  backend,
}) => {
  const email = await signUp(page, backend);
  const changeTo = async (address: string) => {
    await page.getByTestId('profile_EditEmail').tap();
    await page.getByTestId('edit-email-input').fill(address);
    await page.getByTestId('editEmailButton').tap();
    await confirm(page);
  };
  await openProfile(page);
  await changeTo(`mistyped-${email}`);
  await expect(addresses(page)).toHaveText([email, `mistyped-${email}`]);
  await expect(page.getByTestId('profile_logout')).toBeDisabled();
  await page.getByTestId('resendConfirmationButton').tap();
  await page.getByRole('button', { name: 'Ja' }).tap();
  await expect.poll(() => backend.mailsTo(`mistyped-${email}`)).toHaveLength(2);
  await changeTo(email);
  await expect(addresses(page)).toHaveText([email]);
  await signOut(page);

  await enterCredentials(page, email, PASSWORD);
  await openProfile(page);
  await changeTo(`New-${email}`);
  const answerMail = async (address: string) => {
    const [mail] = await backend.mailsTo(address);
    const mailApp = await context.newPage();
    await mailApp.goto(mail?.link ?? '');
    await mailApp.close();
  };
  await answerMail(`new-${email}`);
  await expect(addresses(page)).toHaveCount(2);
  await sendToBackgroundAndBack(page);
  await expect(addresses(page)).toHaveText([`new-${email}`]);
  await expect(page.getByTestId('profile_logout')).toBeEnabled();

  await dropNextResponse(page, '**/auth/email/');
  await changeTo(`newest-${email}`);
  await page.goBack();
  await expect(addresses(page)).toHaveText([`new-${email}`]);
  await answerMail(`newest-${email}`);
  await sendToBackgroundAndBack(page);
  await expect(addresses(page)).toHaveText([`newest-${email}`]);
});

test('a new name and a changed consent are shown only once the server has stored them', async ({ page, backend }) => {
  await signUp(page, backend);
  await openProfile(page, 'EditNickname');
  const name = page.getByTestId('edit-nickname-input');
  const save = page.getByTestId('edit-nickname-save-button');
  await name.fill(' Ada Maria ');
  await backend.fail({ path: 'metadata', status: 503 });
  await save.tap();
  await expect(page.getByRole('alertdialog')).toContainText('Fehler');
  await confirm(page);
  await page.goBack();
  await expect(page.getByTestId('profile_name')).toHaveText('Ada');

  await page.getByTestId('profile_EditNickname').tap();
  await name.fill(' Ada Maria ');
  await save.tap();
  await confirm(page);
  await expect(page.getByTestId('profile_name')).toHaveText('Ada Maria');

  await page.getByTestId('privacy_settings').tap();
  const usageData = page.getByRole('switch');
  await expect(usageData).toBeChecked();
  await usageData.tap();
  await expect(usageData).not.toBeChecked();
  expect(await fetchAccount(backend)).toMatchObject({ nickname: 'Ada Maria', doNotTrack: true });
});

test('choosing a language restarts the app in that language', async ({ page }) => {
  await makeEnglishDefault(page);
  await signIn(page);
  await openMore(page, 'language');
  await page.getByTestId('language_de').tap();
  await expect(page.getByText('Passwort vergessen?')).toBeVisible();
});

test.describe('the device label', () => {
  for (const [email, language, product, manual] of [
    ['mia@kelvo.example', 'de', 'Kelvo für Reizdarm', 'ibs-v16.pdf'],
    ['ute@kelvo.example', 'de', 'Kelvo für CED', 'ibd-v3.pdf'],
    ['rolf@kelvo.example', 'en', 'Kelvo for Reflux and Functional Dyspepsia', 'hb-v4.pdf'],
  ] as const) {
    test(`of "${product}" leads to its manual`, async ({ page, context }) => {
      if (language === 'en') {
        await makeEnglishDefault(page);
      }
      await signIn(page, email);
      await openMore(page, 'AppInfo');
      await expect(page.getByTestId('app_info_screen')).toContainText(product);
      const opened = context.waitForEvent('page');
      await page.getByRole('link', { name: language === 'de' ? 'hier' : 'here' }).tap();
      await expect.poll(async () => (await opened).url()).toContain(manual);
    });
  }
});

test('a build number set by a tester is sent after the next start; the debug options need a password', async ({ page, backend }) => {
  await page.goto('/');
  await page.getByText('Options').tap();
  await page.getByText('Force custom build number').tap();
  await page.getByTestId('debug_build_number').fill('777');
  await page.getByTestId('debug_update').tap();
  await confirm(page);
  await signIn(page, 'dana@team.kelvo.example');
  const [request] = await backend.requests('/v4/auth/metadata/');
  expect(request?.headers['x-user-agent']).toMatch(/android\/777$/);

  await openProfile(page, 'More');
  await page.getByTestId('onboarding.more.debug').tap();
  await page.getByTestId('text_input').fill('undefined');
  await page.getByTestId('ok_button').tap();
  await expect(page.getByRole('alertdialog')).toContainText('Das Passwort ist falsch');
});

/** Left out of the check: the page below, which is hidden from screen readers. */
const besides = ['[aria-hidden=true]'];

/** Rows of the profile, each with an element of the page that it opens. */
const account = {
  profile_EditNickname: 'edit-nickname-input',
  profile_EditEmail: 'edit-email-input',
  profile_UpdatePassword: 'updatePasswordScreen_new_password_input',
  privacy_settings: 'privacy_usage_data',
};
const further = {
  more_AppInfo: 'app_info_screen',
  more_OpenSourceLibraries: 'licenses_list',
  more_language: 'language_de',
};

for (const language of ['de', 'en'] as const) {
  test(`the pages of the profile are accessible on a small phone (${language})`, async ({ page }, testInfo) => {
    test.slow();
    await emulateSmallPhone(page, language);
    const faults: string[] = [];
    const look = async (name: string) => faults.push(...(await findAccessibilityFaults(page, name, testInfo, besides)));
    const visit = async (pages: Record<string, string>) => {
      for (const [row, seen] of Object.entries(pages)) {
        await page.getByTestId(row).tap();
        await page.getByTestId(seen).waitFor();
        await look(row);
        await page.goBack();
      }
    };
    await signIn(page, 'stella@kelvo.example');
    await openProfile(page);
    await look('profile');
    await visit(account);

    await page.getByTestId('profile_PhoneNumberUpdatePermission').tap();
    await page.getByTestId('phone_number_update_entry_screen_continue_button').tap();
    await page.getByTestId('entry_screen_phone_input').fill('0151 12345678');
    await look('phone number');
    await page.getByTestId('entry_screen_continue_button').tap();
    await expect(page.getByText('+4915112345678')).toBeVisible();
    await look('code');
    await page.getByTestId('profile_phone_number_verification_input').fill('246810');
    await page.getByTestId('profile_phone_verification_continue_button').tap();

    await page.getByTestId('profile_More').tap();
    await page.getByTestId('more_AppInfo').waitFor();
    await expect(page.getByTestId('onboarding.more.debug')).toHaveCount(0);
    await look('more');
    await visit(further);
    expect(faults).toEqual([]);
  });
}
