import { type Page } from '@playwright/test';

import { expect, home, openLoginOptions, reopen, signIn, test } from './kelvo';
import { answer, linkHealthID, visitInsurer } from './insurer';
import { confirmAddress, finishSignUp, newAddress, noteFirstRecoveryCode, registerFromWelcome } from './signUp';

// The insurer redirects the user to a page that the service worker answers, so the worker must run, too.
test.use({ serviceWorkers: 'allow' });

const button = (page: Page) => page.getByTestId('loginScreen_gesundheitsIDButton');

test('a health ID that was linked at sign-up signs the user in until it is removed', async ({ page: first, context, backend }) => {
  test.slow();
  await first.goto('/?healthID');
  const email = newAddress();
  await registerFromWelcome(first, email);
  await confirmAddress(first, backend, email);
  await noteFirstRecoveryCode(first);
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

test('a failed visit to the insurer’s page does not sign the user in and can be repeated', async ({ page, context, backend }) => {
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
  await late.goto(approval).catch(() => undefined); // the page closes itself
  await hasFailed();

  await backend.fail({ path: '/auth/login/health-id/', status: 503 });
  const unlucky = await visitInsurer(page, 'Gesa Winter', retry);
  await answer(unlucky, 'Zustimmen');
  await hasFailed();

  const insurer = await visitInsurer(page, 'Gesa Winter', retry);
  await answer(insurer, 'Zustimmen');
  await expect(home(page)).toBeVisible();
});

test('on a new phone, the health ID is enough to sign in; an ID without an account shows an error', async ({ page }) => {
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
