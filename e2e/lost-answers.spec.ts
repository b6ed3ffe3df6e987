import { type Page } from '@playwright/test';

import {
  dropNextResponse,
  enterCredentials,
  expect,
  home,
  linkDevice,
  noteRecoveryCode,
  openProfile,
  reopen,
  sendToBackground,
  startSignIn,
  test,
} from './kelvo';
import { confirmAddress, finishSignUp, newAddress, noteFirstRecoveryCode, PASSWORD, register } from './signUp';

// A small screen: the buttons that are needed after a lost answer must be reachable there, too.
test.use({ viewport: { width: 320, height: 568 } });

const NEW_PASSWORD = 'Mond-&-Sterne-12';
const newCode = (page: Page) => page.getByTestId('recoveryCodeLoginScreen_copyRecoveryCodeButton');

test('lost answers never lock the user out, from the sign-up to linking a new phone with the recovery code', async ({
  page: phone,
  browser,
  backend,
}) => {
  test.slow();
  const email = newAddress();
  await register(phone, email);
  await dropNextResponse(phone, '**/registration/confirm/');
  await confirmAddress(phone, backend, email);
  await expect(phone.getByText('Unsere Server sind momentan nicht erreichbar.')).toBeVisible();
  await dropNextResponse(phone, '**/registration/finish/');
  await phone.getByTestId('emailVerificationScreen_verifyButton').tap();
  await expect(phone.getByText('Verifizierung fehlgeschlagen!')).toBeVisible();
  await phone.getByTestId('emailVerificationScreen_verifyButton').tap();
  const code = await noteFirstRecoveryCode(phone);
  await finishSignUp(phone);

  const context = await browser.newContext({ baseURL: backend.url, serviceWorkers: 'block', viewport: { width: 320, height: 568 } });
  let page = await context.newPage();
  await startSignIn(page, email, PASSWORD);
  await dropNextResponse(page, '**/login/recovery/');
  await linkDevice(page, code);
  await expect(page.getByText('Etwas ist schiefgelaufen.')).toBeVisible();

  page = await reopen(page, context);
  await page.getByTestId('welcomeScreen_loginButton').tap();
  await enterCredentials(page, email, PASSWORD);
  await dropNextResponse(page, '**/v4/auth/device/');
  await linkDevice(page, code);
  await dropNextResponse(page, '**/recovery-code/generate/');
  const buttons = page.getByTestId('errorOverlay_call_to_action_button');
  await buttons.last().tap(); // the user gives up and sends the code again
  await page.goBack();
  await page.getByTestId('codeEntryRecoveryScreen_continueButton').tap();
  await buttons.first().tap();
  await expect(newCode(page)).toHaveText(/^[\w-]{10,}$/);
  const unnoted = await newCode(page).innerText();

  // The app is closed while it shows the new code: the next sign-in creates another one.
  page = await reopen(page, context);
  await enterCredentials(page, email, PASSWORD);
  await expect(newCode(page)).toHaveText(/^[\w-]{10,}$/);
  expect([code, unnoted]).not.toContain(await noteRecoveryCode(page));
  await expect(home(page)).toBeVisible();

  page = await reopen(page, context);
  await enterCredentials(page, email, PASSWORD);
  await expect(home(page)).toBeVisible();
  await context.close();
});

test('a new password and a deleted account are reported although their answers were lost; the old address still signs in after a change', async ({
  page: first,
  context,
  backend,
}) => {
  test.slow();
  let page = first;
  const email = newAddress();
  await register(page, email);
  await confirmAddress(page, backend, email);
  await noteFirstRecoveryCode(page);
  await finishSignUp(page);

  await openProfile(page, 'UpdatePassword');
  await page.getByTestId('updatePasswordScreen_old_password_input').fill(`${PASSWORD} `); // phone keyboards add a trailing space
  await page.getByTestId('updatePasswordScreen_new_password_input').fill(`${NEW_PASSWORD} `);
  const submit = page.getByTestId('updatePasswordScreen_update_password_button');
  await submit.tap();
  const pin = page.getByTestId('updatePasswordScreen_pinInput');
  await pin.waitFor();
  await sendToBackground(page); // the user opens the mail app, and the phone ends this one
  await page.reload();
  await enterCredentials(page, email, PASSWORD);
  await openProfile(page, 'UpdatePassword');
  await pin.fill((await backend.mailsTo(email))[0]?.code ?? '');
  await dropNextResponse(page, '**/password/change/verify/');
  await submit.tap();
  await expect(page.getByText('Der Server hat nicht geantwortet')).toBeVisible();
  await submit.tap();
  await expect(page.getByText('Dein Passwort wurde aktualisiert')).toBeVisible();

  page = await reopen(page, context);
  await enterCredentials(page, email, NEW_PASSWORD);
  await openProfile(page, 'EditEmail');
  await page.getByTestId('edit-email-input').fill(`new-${email}`);
  await page.getByTestId('editEmailButton').tap();
  await page.getByRole('alertdialog').waitFor();
  await page.close();
  page = await context.newPage();
  await page.goto((await backend.mailsTo(`new-${email}`))[0]?.link ?? '');
  page = await reopen(page, context);
  await expect(page.getByTestId('loginScreen_emailTextInput')).toHaveValue(email); // the device doesn't know the new address yet
  await enterCredentials(page, email, NEW_PASSWORD);
  await openProfile(page);
  await expect(page.getByTestId('profile_email')).toHaveText(`new-${email}`);
  await page.getByTestId('profile_delete_account').tap();
  await page.getByRole('button', { name: 'Verstanden & löschen' }).tap();
  let deletions = 0;
  await page.route('**/v4/auth/metadata/', async (route) => {
    if (route.request().method() === 'DELETE') {
      deletions += 1;
      await route.fetch();
      await route.abort();
    } else {
      await route.continue();
    }
  });
  await page.getByRole('button', { name: 'Löschen', exact: true }).tap();
  await expect.poll(() => deletions).toBeGreaterThan(0);

  page = await reopen(page, context);
  await expect(page.getByText('Du wolltest deinen Account löschen')).toBeVisible();
  await page.getByTestId('delete_account_retry_button').tap();
  await expect(page.getByTestId('welcomeScreen_loginButton')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('welcomeScreen_loginButton')).toBeVisible();
});
