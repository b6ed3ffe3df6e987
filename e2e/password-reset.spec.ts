import { type Page } from '@playwright/test';

import { type Backend, dropNextResponse, enterCredentials, expect, home, linkDevice, sendToBackground, test } from './kelvo';
import { confirmAddress, finishSignUp, newAddress, noteFirstRecoveryCode, PASSWORD, register } from './signUp';

const NEW_PASSWORD = 'Mond & Sterne 12';

/** Signs up a new user. Returns the recovery code. */
async function signUp(page: Page, backend: Backend, email: string): Promise<string> {
  await register(page, email);
  await confirmAddress(page, backend, email);
  const code = await noteFirstRecoveryCode(page);
  await finishSignUp(page);
  return code;
}

test('a forgotten password can be replaced on a new phone, even if an answer gets lost; the old password and code stop working', async ({
  page: phone,
  browser,
  backend,
}) => {
  test.slow();
  const email = newAddress();
  const oldCode = await signUp(phone, backend, email);

  const newPhone = await (await browser.newContext({ baseURL: backend.url, serviceWorkers: 'block' })).newPage();
  await newPhone.goto('/');
  await newPhone.getByTestId('welcomeScreen_loginButton').tap();
  await newPhone.getByTestId('loginScreen_emailTextInput').fill(email);
  await newPhone.getByTestId('loginScreen_forgotPasswordButton').tap();
  await expect(newPhone.getByTestId('forgotPasswordScreen_emailTextInput')).toHaveValue(email);
  await newPhone.getByTestId('forgotPasswordScreen_submitButton').tap();

  await newPhone.getByTestId('enterPinScreen_pinTextInput').fill('000000');
  await newPhone.getByTestId('enterPinScreen_submitButton').tap();
  await expect(newPhone.getByText('Der Code ist falsch.')).toBeVisible();
  // The user opens the mail app to look for the code, and the phone ends this one.
  await sendToBackground(newPhone);
  await newPhone.reload();
  await newPhone.getByTestId('welcomeScreen_loginButton').tap();
  await newPhone.getByTestId('loginScreen_forgotPasswordButton').tap();
  const [mail] = await backend.mailsTo(email);
  await newPhone.getByTestId('enterPinScreen_pinTextInput').fill(mail?.code ?? '');
  await newPhone.getByTestId('enterPinScreen_submitButton').tap();

  const submit = newPhone.getByTestId('enterRecoveryCodeScreen_submitButton');
  const password = newPhone.getByTestId('enterRecoveryCodeScreen_passwordTextInput');
  await newPhone.getByTestId('enterRecoveryCodeScreen_recoveryCodeTextInput').fill(oldCode);
  await password.fill(`${NEW_PASSWORD} `); // phone keyboards add a trailing space
  await dropNextResponse(newPhone, '**/reset/complete/');
  await submit.tap();
  await expect(newPhone.getByText('Etwas ist schiefgelaufen.')).toBeVisible();
  await submit.tap();

  const card = newPhone.getByTestId('showRecoveryCodesScreen_copyRecoveryCodeButton');
  await expect(card).toHaveText(/^[\w-]{10,}$/);
  const newCode = await card.innerText();
  await newPhone.getByTestId('showRecoveryCodesScreen_informedCheckBox').tap();
  await newPhone.getByTestId('showRecoveryCodesScreen_continueButton').tap();
  await expect(home(newPhone)).toBeVisible();

  await phone.reload();
  await enterCredentials(phone, email, PASSWORD);
  await expect(phone.getByText('Dieses Gerät ist nicht mit deinem Account verknüpft.')).toBeVisible();
  await phone.getByTestId('loginScreen_loginButton').last().tap();
  await expect(phone.getByText('E-Mail-Adresse oder Passwort ist falsch.')).toBeVisible();
  await phone.getByTestId('loginScreen_passwordTextInput').last().fill(NEW_PASSWORD);
  await phone.getByTestId('loginScreen_loginButton').last().tap();
  await linkDevice(phone, oldCode);
  await expect(phone.getByText('Der Wiederherstellungscode ist ungültig!')).toBeVisible();
  await phone.getByTestId('codeEntryRecoveryScreen_codeInput').fill(newCode);
  await phone.getByTestId('codeEntryRecoveryScreen_continueButton').tap();
  await expect(phone.getByTestId('recoveryCodeLoginScreen_copyRecoveryCodeButton')).toBeVisible();
  await newPhone.context().close();
});
