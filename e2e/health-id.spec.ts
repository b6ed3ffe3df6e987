import { type Page } from '@playwright/test';

import { expect, home, openLoginOptions, reopen, signIn, test } from './kelvo';
import { answer, linkHealthID, visitInsurer } from './insurer';
import { confirmAddress, finishSignUp, leaveRecoveryCode, newAddress, registerFromWelcome } from './signUp';

// The page to which the insurer sends people back lies among those that the service worker answers.
test.use({ serviceWorkers: 'allow' });

const button = (page: Page) => page.getByTestId('loginScreen_gesundheitsIDButton');

test('who links a health ID at sign-up signs in with it, until it is removed', async ({ page: first, context, backend }) => {
  test.slow();
  await first.goto('/?healthID');
  const email = newAddress();
  await registerFromWelcome(first, email);
  await confirmAddress(first, backend, email);
  await leaveRecoveryCode(first);
  await first.getByTestId('healthid-auth-screen-enable-button').tap();
  await linkHealthID(first, 'Nils Brandt');
  await finishSignUp(first);

  const page = await reopen(first, context);
  const insurer = await visitInsurer(page, 'Nils Brandt', () => button(page).tap());
  await answer(insurer, 'Zustimmen');
  await expect(home(page)).toBeVisible();

  await openLoginOptions(page);
  await page.getByTestId('deactivate-btn-N118203945').tap();
  await page.getByText('Bestätigen').tap();
  await expect(page.getByTestId('deactivate-btn-N118203945')).toBeHidden();
  const last = await reopen(page, context);
  await expect(last.getByTestId('loginScreen_passwordTextInput')).toBeVisible();
  await expect(button(last)).toBeHidden();
});

test('a visit to the insurer that goes wrong signs nobody in and can be tried again', async ({ page, context, backend }) => {
  test.slow();
  await page.goto('/?healthID');
  await signIn(page, 'gesa@kelvo.example');
  await openLoginOptions(page);
  await page.getByTestId('activate-btn-healthID').tap();
  await linkHealthID(page, 'Dilek Aydın');
  await expect(page.getByTestId('deactivate-btn-D730416588')).toBeVisible();

  const hasFailed = async () => {
    await expect(page.getByTestId('healthID_failed')).toBeVisible();
    await expect(home(page)).toBeHidden();
  };
  const retry = () => page.getByTestId('retry-button').tap();
  await page.reload();
  const refused = await visitInsurer(page, 'Gesa Winter', () => button(page).tap());
  const approval = (await refused.getByRole('link', { name: 'Zustimmen' }).getAttribute('href')) ?? '';
  await answer(refused, 'Ablehnen');
  await hasFailed();

  await visitInsurer(page, 'Gesa Winter', retry);
  const late = await context.newPage();
  await late.goto(approval).catch(() => undefined); // it closes itself
  await hasFailed();

  await backend.fail({ path: '/auth/login/health-id/', status: 503 });
  const unlucky = await visitInsurer(page, 'Gesa Winter', retry);
  await answer(unlucky, 'Zustimmen');
  await hasFailed();

  const insurer = await visitInsurer(page, 'Gesa Winter', retry);
  await answer(insurer, 'Zustimmen');
  await expect(home(page)).toBeVisible();
});

test('on a new phone the health ID is enough; one that no account knows is told so', async ({ page }) => {
  await page.goto('/?healthID');
  await page.getByTestId('welcomeScreen_loginButton').tap();
  await button(page).tap();
  await page.getByRole('radio', { name: 'Barmer' }).first().tap();
  const stranger = await visitInsurer(page, 'Nils Brandt', () => page.getByTestId('continue-button').tap());
  await answer(stranger, 'Zustimmen');
  await expect(page.getByText('Mit dieser Gesundheits-ID ist kein Account verknüpft.')).toBeVisible();
  const insurer = await visitInsurer(page, 'Gesa Winter', () => page.getByTestId('retry-button').tap());
  await answer(insurer, 'Zustimmen');
  await expect(home(page)).toBeVisible();
});
