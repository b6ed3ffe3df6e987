import { type Page } from '@playwright/test';

import { enterCredentials, expect, home, linkDevice, noteRecoveryCode, openLoginOptions, passSignIn, test } from './kelvo';
import { addFingerprintSensor } from './sensor';
import { confirmAddress, finishSignUp, newAddress, noteFirstRecoveryCode, register } from './signUp';

const password = (page: Page) => page.getByTestId('loginScreen_passwordTextInput');
const useFinger = (page: Page) => page.getByTestId('loginScreen_biometricButton');

test('a fingerprint that was enabled at sign-up signs in at the next start without typing; each signature is valid only once', async ({
  page,
  backend,
}) => {
  await addFingerprintSensor(page);
  const email = newAddress();
  await register(page, email);
  await confirmAddress(page, backend, email);
  await noteFirstRecoveryCode(page);
  await page.getByTestId('biometricAuthScreen_enableButton').tap();
  await expect(page.getByTestId('toast')).toContainText('Biometrisches Verfahren aktiviert!');
  await finishSignUp(page);

  await page.reload();
  await expect(home(page)).toBeVisible();
  const signed = (await backend.requests('/login/biometric/')).at(-1);
  const headers = { 'Login-Token': String(signed?.headers['login-token']) };
  const again = await fetch(`${backend.url}/api/v4/auth/login/biometric/`, { method: 'POST', body: JSON.stringify(signed?.body), headers });
  expect([signed?.status, again.status]).toEqual([200, 400]);
});

test('a wrong finger leaves the password as an option; the next owner of the browser, who declines fingerprints, is not asked for one', async ({
  page,
  backend,
}) => {
  test.slow();
  const sensor = await addFingerprintSensor(page);
  await passSignIn(page, 'mia@kelvo.example');
  await page.getByTestId('biometricAuthScreen_enableButton').tap();
  await expect(home(page)).toBeVisible();

  await sensor.touch('a strange one');
  await page.reload();
  await expect.poll(() => backend.requests('/login/biometric/challenge/')).toHaveLength(1);
  await useFinger(page).tap({ trial: true }); // possible once the overlay is gone, that is, after the finger was refused
  await expect(page.getByRole('alert')).toBeHidden();
  await sensor.touch('the right one');
  await useFinger(page).tap();
  await expect(home(page)).toBeVisible();

  await sensor.touch('a strange one');
  await page.reload();
  await enterCredentials(page, 'jonas@kelvo.example');
  await expect(page.getByText('Dieses Gerät ist nicht mit deinem Account verknüpft.')).toBeVisible();
  await page.getByTestId('loginScreen_loginButton').last().tap();
  await linkDevice(page);
  await noteRecoveryCode(page);
  await page.getByTestId('biometricAuthScreen_notNowButton').tap();
  await expect(home(page)).toBeVisible();

  await sensor.touch('the right one');
  await page.reload();
  await expect(password(page)).toBeVisible();
  await expect(useFinger(page)).toBeHidden();
  await enterCredentials(page, 'jonas@kelvo.example');
  await expect(home(page)).toBeVisible();
});

test('the fingerprint sign-in can be switched on and off in the login options', async ({ page }) => {
  await addFingerprintSensor(page);
  await passSignIn(page, 'rolf@kelvo.example');
  await page.getByTestId('biometricAuthScreen_notNowButton').tap();
  await openLoginOptions(page);
  await page.getByTestId('activate-btn-biometric').tap();
  const switchOff = page.getByTestId('deactivate-btn-biometric');
  await expect(switchOff).toBeVisible();
  await page.reload();
  await expect(home(page)).toBeVisible();

  await openLoginOptions(page);
  await switchOff.tap();
  await page.getByText('Bestätigen').tap();
  await expect(page.getByTestId('activate-btn-biometric')).toBeVisible();
  await page.reload();
  await expect(password(page)).toBeVisible();
  await expect(useFinger(page)).toBeHidden();
});
