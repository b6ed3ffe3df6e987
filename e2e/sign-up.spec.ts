import { type Page } from '@playwright/test';

import { type Backend, enterCredentials, expect, fetchAccount, holdRequests, home, reopen, signIn, test } from './kelvo';
import {
  chooseProgram,
  confirmAddress,
  confirmEligibility,
  enterCode,
  newAddress,
  noteFirstRecoveryCode,
  register,
  registerFromWelcome,
  signUp,
} from './signUp';

for (const [disease, card, name] of [
  ['IBS', 'Reizdarm', undefined],
  ['IBD:CD', 'CED', 'Morbus Crohn'],
  ['IBD:UC', 'CED', 'Colitis ulcerosa'],
  ['HB:R', 'Reflux & Reizmagen', 'Gastroösophageale Refluxkrankheit'],
  ['HB:FD', 'Reflux & Reizmagen', 'Funktionelle Dyspepsie'],
] as const) {
  test(`a new user with ${disease} gets from the welcome screen to the Home tab`, async ({ page, backend }) => {
    const email = await signUp(page, backend, card, name);
    expect(await fetchAccount(backend)).toMatchObject({
      nickname: 'Ada',
      email,
      diseases: [disease],
      doNotTrack: false,
      onboardingState: {},
      onboardingDoneOnDate: expect.any(String),
      acceptedPrivacyVersion: 725,
      acceptedTermsOfUseVersion: 4,
    });
  });
}

test('a sign-up continues at the last saved step after the app was closed', async ({ page: first, context, backend }) => {
  let page = first;
  const email = newAddress();
  await register(page, email);
  page = await reopen(page, context);
  const code = page.getByTestId('recoveryCodeScreen_copyRecoveryCodeButton');
  await confirmAddress(page, backend, email);
  await expect(code).toHaveText(/^[\w-]{10,}$/);
  const noted = await code.innerText();

  page = await reopen(page, context);
  const again = page.getByTestId('recoveryCodeScreen_copyRecoveryCodeButton');
  await expect(again).toHaveText(/^[\w-]{10,}$/);
  await expect(again).not.toHaveText(noted);
  await expect(page.getByText('vernichte den zuvor genutzten')).toBeVisible();
  await noteFirstRecoveryCode(page);

  const program = 'programSelectionScreen_programCard_CED';
  await expect(page.getByTestId(program)).toBeVisible();
  await expect(page.getByTestId('back')).not.toHaveAttribute('href'); // its address would contain the recovery code
  page = await reopen(page, context);
  await chooseProgram(page, 'CED', 'Morbus Crohn');
  await confirmEligibility(page);
  await expect(page.getByTestId('technicalTrackingConsent_checkbox')).toBeVisible();

  // The first request identifies the user, the second one returns the step that they had reached. Only the second one fails.
  let questions = 0;
  await context.route('**/v4/auth/metadata/', async (route) => {
    questions += 1;
    await (questions === 2 ? route.fulfill({ status: 503, json: {} }) : route.continue());
  });
  page = await reopen(page, context);
  await page.getByTestId('lost_connection_overlay').waitFor();
  await expect(page.getByTestId(program)).toBeVisible(); // the app retries the start
});

test('a sign-up that waits for its code can be abandoned for another address or for a sign-in', async ({ page: first, context }) => {
  let page = first;
  const code = () => page.getByTestId('emailVerificationScreen_codeTextInput');
  await register(page, newAddress());
  page = await reopen(page, context);
  await expect(code()).toBeVisible();
  await page.getByTestId('backButton').tap();
  const email = newAddress();
  await registerFromWelcome(page, email);

  page = await reopen(page, context);
  await typeFourWrongCodes(page);
  await page.getByTestId('emailVerificationScreen_restartButton').tap();
  await expect(code()).toBeHidden(); // wait, because this page has a back arrow, too
  await page.getByTestId('backButton').tap();
  await registerFromWelcome(page, email);

  page = await reopen(page, context);
  await expect(code()).toBeVisible();
  await page.goBack();
  await page.getByTestId('welcomeScreen_loginButton').tap();
  await expect(page.getByTestId('loginScreen_emailTextInput')).toBeVisible();
  page = await reopen(page, context);
  await expect(page.getByTestId('welcomeScreen_loginButton')).toBeVisible();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('a mistyped address can be corrected without a code, and the step counter increases by one on each page', async ({
    page,
    backend,
  }) => {
    const count = async (isThere: string) => {
      await page.getByTestId(isThere).last().waitFor();
      return page
        .getByText(/^Schritt \d/)
        .last()
        .innerText();
    };
    const mistyped = newAddress();
    await register(page, mistyped);
    await expect(page.getByText(mistyped)).toBeVisible();
    await page.getByTestId('emailVerificationScreen_newCodeButton').tap();
    await expect(page.getByText(mistyped)).toBeHidden();
    const counts = [await count('registrationScreen_registerButton')];
    const email = newAddress();
    await page.getByTestId('registrationScreen_emailTextInput').fill(email);
    await page.getByTestId('registrationScreen_registerButton').tap();
    counts.push(await count('emailVerificationScreen_codeTextInput'));
    await expect(page.getByText(email)).toBeVisible();
    await confirmAddress(page, backend, email);
    counts.push(await count('recoveryCodeScreen_informedCheckBox'));
    await noteFirstRecoveryCode(page);
    counts.push(await count('programSelectionScreen_programCard_CED'));
    await page.getByTestId('programSelectionScreen_programCard_CED').tap();
    counts.push(await count('instructionsOfUseScreen_continueButton'));
    await page.getByTestId('instructionsOfUseScreen_continueButton').tap();
    counts.push(await count('diseaseSubtypeSelectionScreen_continueButton'));
    await page.getByRole('radio', { name: 'Morbus Crohn' }).tap();
    await page.getByTestId('diseaseSubtypeSelectionScreen_continueButton').tap();
    counts.push(await count('contradictionCheckScreen_continueButton'));
    await confirmEligibility(page);
    counts.push(await count('technicalTrackingConsent_continue_button'));
    expect(counts.map((text) => text.replace(/ \|.*/, ''))).toEqual([1, 2, 3, 4, 5, 6, 7, 8].map((step) => `Schritt ${step}`));
    expect(counts.at(-1)).toBe('Schritt 8 | 8:');
  });
});

/** Lets the first request that changes each of these account fields fail. */
async function failOnce(page: Page, fields: string[]): Promise<void> {
  const left = new Set(fields);
  await page.route('**/v4/auth/metadata/', async (route) => {
    const field = Object.keys((route.request().postDataJSON() as object | null) ?? {}).find((name) => left.delete(name));
    await (field ? route.fulfill({ status: 503, json: {} }) : route.continue());
  });
}

test('sends the data at the end of the sign-up again when the server failed to store them', async ({ page, backend }) => {
  const email = newAddress();
  await register(page, email);
  await confirmAddress(page, backend, email);
  await noteFirstRecoveryCode(page);
  await chooseProgram(page, 'CED', 'Colitis ulcerosa');
  await confirmEligibility(page);

  await failOnce(page, ['diseases', 'onboardingDoneOnDate']);
  const confirm = page.getByTestId('technicalTrackingConsent_continue_button');
  await confirm.tap();
  await expect(page.getByTestId('toast')).toContainText('Etwas ist schiefgelaufen.');
  await confirm.tap();
  await page.getByTestId('errorOverlay_call_to_action_button').first().tap();
  await expect(home(page)).toBeVisible();
  expect(await fetchAccount(backend)).toMatchObject({ diseases: ['IBD:UC'], doNotTrack: true, onboardingState: {} });
});

test('reports a wrong code, and creates the account at the second attempt if the first one fails', async ({ page, backend }) => {
  const email = newAddress();
  await register(page, email);
  await enterCode(page, '000000');
  await expect(page.getByText('Der Code ist falsch.')).toBeVisible();
  await expect(page.getByTestId('emailVerificationScreen_verifyButton')).toBeDisabled();

  await backend.fail({ path: '/registration/finish/', status: 503 });
  await confirmAddress(page, backend, email);
  await expect(page.getByText('Verifizierung fehlgeschlagen!')).toBeVisible();
  await page.getByTestId('emailVerificationScreen_verifyButton').tap();
  await expect(page.getByTestId('recoveryCodeScreen_copyRecoveryCodeButton')).toBeVisible();
});

test('ignores the late answer to a code that was replaced meanwhile', async ({ page, backend }) => {
  const email = newAddress();
  await register(page, email);
  const answer = await holdRequests(page, '**/registration/confirm/');
  await enterCode(page, '000000');
  const [mail] = await backend.mailsTo(email);
  await page.getByTestId('emailVerificationScreen_codeTextInput').fill(mail?.code ?? '');
  answer();
  await page.getByTestId('emailVerificationScreen_verifyButton').tap();
  await expect(page.getByTestId('recoveryCodeScreen_copyRecoveryCodeButton')).toBeVisible();
});

const typeFourWrongCodes = async (page: Page) => {
  for (const code of ['111111', '222222', '333333', '444444']) {
    await enterCode(page, code);
  }
};

for (const [reason, spoil] of [
  ['four wrong codes', typeFourWrongCodes],
  [
    'a refused account',
    async (page: Page, backend: Backend) => {
      await backend.fail({ path: '/registration/finish/', status: 400 });
      await enterCode(page, '246810');
    },
  ],
  [
    'a code that came too late',
    async (page: Page, backend: Backend) => {
      await backend.advanceClock(3 * 3600_000);
      await enterCode(page, '246810');
    },
  ],
] as const) {
  test(`after ${reason}, the sign-up starts again with the form still filled in`, async ({ page, backend }) => {
    const email = newAddress();
    await register(page, email);
    await spoil(page, backend);
    await page.getByTestId('emailVerificationScreen_restartButton').tap();
    await page.getByTestId('registrationScreen_registerButton').tap();
    await confirmAddress(page, backend, email);
    await expect(page.getByTestId('recoveryCodeScreen_copyRecoveryCodeButton')).toBeVisible();
  });
}

test('after somebody else has started a sign-up on a linked device, its owner still signs in with the password alone', async ({ page }) => {
  const owner = 'ute@kelvo.example';
  await signIn(page, owner);
  await page.reload();
  await enterCredentials(page, 'jonas@kelvo.example', 'not-the-password');
  await expect(page.getByText('E-Mail-Adresse oder Passwort ist falsch.')).toBeVisible();
  await page.getByTestId('backButton').tap();

  await registerFromWelcome(page, newAddress());
  await page.reload(); // the phone ends the app while the user looks for the mail
  await typeFourWrongCodes(page);
  await page.getByTestId('emailVerificationScreen_restartButton').tap();
  await expect(page.getByTestId('registrationScreen_registerButton')).toBeVisible();

  await page.reload();
  await expect(page.getByTestId('loginScreen_emailTextInput')).toHaveValue(owner);
  await enterCredentials(page, owner);
  await expect(home(page)).toBeVisible();
});
