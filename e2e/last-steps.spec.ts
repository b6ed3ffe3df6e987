import { type Page } from '@playwright/test';

import { expect, fetchAccount, home, passSignIn, reopen, test } from './kelvo';
import { answerOnOtherDevice, complete } from './questionnaire';

async function enterNumber(page: Page, number: string): Promise<void> {
  await page.getByTestId('phoneEntryScreen_phoneTextInput').fill(number);
  await page.getByTestId('phoneEntryScreen_continueButton').tap();
}

async function enterCode(page: Page, code: string): Promise<void> {
  await page.getByTestId('phoneVerificationScreen_codeTextInput').fill(code);
  await page.getByTestId('phoneVerificationScreen_verifyButton').tap();
}

test('a study member confirms a phone number in any notation and the study, and answers the entry questionnaire', async ({
  page,
  backend,
}) => {
  await passSignIn(page, 'neu-studie@kelvo.example');
  await enterNumber(page, '+49 (0)151/234 567-89');
  await expect(page.getByText('+4915123456789')).toBeVisible();
  expect(await backend.mailsTo('+4915123456789')).toHaveLength(1);

  await enterCode(page, '111111');
  await expect(page.getByText('Der Code ist falsch.')).toBeVisible();
  await expect(page.getByTestId('phoneVerificationScreen_verifyButton')).toBeDisabled();
  await page.getByTestId('phoneVerificationScreen_resendButton').tap();
  await expect.poll(() => backend.mailsTo('+4915123456789')).toHaveLength(2);
  const [message] = await backend.mailsTo('+4915123456789');
  await enterCode(page, message?.code ?? '');

  const goOn = page.getByTestId('studyConfirmationScreen_continueButton');
  await expect(goOn).toBeDisabled();
  expect(await fetchAccount(backend)).toMatchObject({ phoneNumber: '+4915123456789' });
  await page.getByTestId('studyConfirmationScreen_informedCheckBox').tap();
  await goOn.tap();
  await answerOnOtherDevice(backend, 'IBS-main', 'motivation');
  await page.getByTestId('studyIntroScreen_continueButton').tap();
  await complete(page);
  await page.getByTestId('questionnaire_complete_button').tap();
  await expect(home(page)).toBeVisible();
});

test('a member of a pilot study gets from the code straight into the app', async ({ page }) => {
  await passSignIn(page, 'neu-pilot@kelvo.example');
  await enterNumber(page, '0176 1234567');
  await enterCode(page, '246810');
  await expect(home(page)).toBeVisible();
});

test('a user with a prescription is asked how they heard of Kelvo and who prescribed it; a restart in between continues there', async ({
  page: first,
  context,
  backend,
}) => {
  await passSignIn(first, 'neu-rezept@kelvo.example');
  await first.getByTestId('referralScreen_dropdown').tap();
  await first.getByTestId('referralScreen_dropdownOption_google').tap();
  await first.getByTestId('referralScreen_continueButton').tap();
  await expect(first.getByTestId('docCheck_nameField')).toBeVisible();

  const page = await reopen(first, context);
  await page.getByTestId('docCheck_nameField').fill('sommer leipzig');
  await page.getByTestId('docCheck_result').tap();
  await expect(page.getByTestId('docCheck_selectedDoctor')).toContainText('04109 Leipzig');
  await page.getByTestId('onboarding_2fa_diga_doccheck_continue_button').tap();
  await expect(home(page)).toBeVisible();
  expect(await fetchAccount(backend)).toMatchObject({
    channels: ['google'],
    doctor: {
      ref_id: 1,
      name: 'Dr. med. Annika Sommer, Gastroenterologie',
      address: { street: 'Lindenallee 1', number: 1, postcode: 4109, city: 'Leipzig' },
    },
  });
});
