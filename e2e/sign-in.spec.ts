import { type Page } from '@playwright/test';

import { type Backend, enterCredentials, expect, home, linkDevice, noteRecoveryCode, signIn, startSignIn, test } from './kelvo';

const email = 'jonas@kelvo.example';
const notice = (page: Page) => page.getByText('Warum muss ich mich wieder einloggen?');

const signInCalls = async (backend: Backend) =>
  (await backend.requests('/v4/auth/login/')).map(({ path, status }) => [path.replace(/.*\/login\//, ''), status]);

test('a linked device signs in with its key and then the password; a wrong password changes nothing', async ({ page, backend }) => {
  await signIn(page, email);
  await page.reload();
  await expect(notice(page)).toBeVisible();
  await expect(page.getByTestId('loginScreen_emailTextInput')).toHaveValue(email);

  await enterCredentials(page, email, 'not-the-password');
  await expect(page.getByText('E-Mail-Adresse oder Passwort ist falsch.')).toBeVisible();
  await expect(page.getByTestId('loginScreen_emailTextInput')).toHaveValue(email);
  await expect(page.getByTestId('loginScreen_passwordTextInput')).toHaveValue('not-the-password');

  await backend.forgetRequests();
  await enterCredentials(page, email);
  await expect(home(page)).toBeVisible();
  expect(await signInCalls(backend)).toEqual([
    ['possession/challenge/', 200],
    ['possession/', 200],
    ['password/', 200],
  ]);
});

test('a recovery code moves the account to another device until the user has noted the next code', async ({ browser, backend }) => {
  test.slow();
  const owner = 'rolf@kelvo.example';
  const openPhone = async () => (await browser.newContext({ baseURL: backend.url, serviceWorkers: 'block' })).newPage();
  const [first, second, third] = await Promise.all([openPhone(), openPhone(), openPhone()]);
  const code = await signIn(first, owner);

  // A private tab is closed while it shows the next code: the first one must stay valid.
  const tab = await openPhone();
  await startSignIn(tab, owner);
  await linkDevice(tab, code);
  await tab.getByTestId('recoveryCodeLoginScreen_informedCheckBox').tap({ trial: true });
  await tab.context().close();

  await startSignIn(second, owner);
  await linkDevice(second, code.toLowerCase());
  const nextCode = await noteRecoveryCode(second);
  expect(nextCode).not.toBe(code);
  await expect(home(second)).toBeVisible();

  await startSignIn(third, owner);
  await linkDevice(third, code);
  await expect(third.getByText('Der Wiederherstellungscode ist ungültig!')).toBeVisible();

  // The first device is no longer linked to the account, and the app offers to link it again.
  await first.reload();
  await enterCredentials(first, owner);
  await expect(first.getByText('Dieses Gerät ist nicht mit deinem Account verknüpft.')).toBeVisible();
  await first.getByTestId('loginScreen_loginButton').last().tap();
  await linkDevice(first, nextCode);
  await noteRecoveryCode(first);
  await expect(home(first)).toBeVisible();
  await Promise.all([first, second, third].map((page) => page.context().close()));
});

test('finishes an interrupted device linking at the next start, without asking for the recovery code again', async ({ page, backend }) => {
  await startSignIn(page, 'mia@kelvo.example');
  await backend.fail({ path: '/v4/auth/device/', status: 500 });
  await linkDevice(page);
  await expect(page.getByTestId('errorOverlay_call_to_action_button').first()).toBeVisible();
  await page.reload();
  await noteRecoveryCode(page);
  await enterCredentials(page, 'mia@kelvo.example');
  await expect(home(page)).toBeVisible();
});
