import { type Page } from '@playwright/test';

import { type Backend, expect, home } from './kelvo';

export const PASSWORD = 'Sonnenblume-7';

let people = 0;
export const newAddress = () => `ada${process.pid}-${(people += 1)}@example.org`;

export async function register(page: Page, email: string): Promise<void> {
  await page.goto('/');
  await registerFromWelcome(page, email);
}

/** From the welcome screen to the screen that asks for the code from the mail. */
export async function registerFromWelcome(page: Page, email: string): Promise<void> {
  await page.getByTestId('welcomeScreen_registerButton').tap();
  await page.getByTestId('registrationScreen_nicknameTextInput').fill('Ada');
  await page.getByTestId('registrationScreen_emailTextInput').fill(email);
  await page.getByTestId('registrationScreen_passwordTextInput').fill(PASSWORD);
  await page.getByTestId('registrationScreen_termsOfUseCheckBox').tap();
  await page.getByTestId('registrationScreen_privacyPolicyCheckBox').tap();
  await page.getByTestId('registrationScreen_registerButton').tap();
  await expect(page.getByTestId('emailVerificationScreen_codeTextInput')).toBeVisible();
}

export async function enterCode(page: Page, code: string): Promise<void> {
  await page.getByTestId('emailVerificationScreen_codeTextInput').fill(code);
  await page.getByTestId('emailVerificationScreen_verifyButton').tap();
}

/** Types the code from the newest mail. */
export async function confirmAddress(page: Page, backend: Backend, email: string): Promise<void> {
  const [mail] = await backend.mailsTo(email);
  await enterCode(page, mail?.code ?? '');
}

/** Confirms the screen with the first recovery code, and returns the code. */
export async function noteFirstRecoveryCode(page: Page): Promise<string> {
  const card = page.getByTestId('recoveryCodeScreen_copyRecoveryCodeButton');
  await expect(card).toHaveText(/^[\w-]{10,}$/);
  const code = await card.innerText();
  await page.getByTestId('recoveryCodeScreen_informedCheckBox').tap();
  await page.getByTestId('recoveryCodeScreen_continueButton').tap();
  return code;
}

/** Chooses a program by its card, then the disease if the program covers several. */
export async function chooseProgram(page: Page, card: string, disease?: string): Promise<void> {
  await page.getByTestId(`programSelectionScreen_programCard_${card}`).tap();
  await page.getByTestId('instructionsOfUseScreen_continueButton').tap();
  if (disease) {
    await page.getByRole('radio', { name: disease }).tap();
    await page.getByTestId('diseaseSubtypeSelectionScreen_continueButton').tap();
  }
}

export async function confirmEligibility(page: Page): Promise<void> {
  const boxes = page.getByTestId(/^contradictionCheckScreen_checkBox_/);
  await expect(boxes.first()).toBeVisible();
  for (const box of await boxes.all()) {
    await box.tap();
  }
  await page.getByTestId('contradictionCheckScreen_continueButton').tap();
}

/** From the choice of the program to the Home tab. */
export async function finishSignUp(page: Page, card = 'Reizdarm', disease?: string): Promise<void> {
  await chooseProgram(page, card, disease);
  await confirmEligibility(page);
  await page.getByTestId('technicalTrackingConsent_checkbox').tap();
  await page.getByTestId('technicalTrackingConsent_continue_button').tap();
  await expect(home(page)).toBeVisible();
}

/** Signs up a new user, from the welcome screen to the Home tab. The journal is empty. Returns the e-mail address. */
export async function signUp(page: Page, backend: Backend, card = 'Reizdarm', disease?: string): Promise<string> {
  await page.goto('/');
  return signUpFromWelcome(page, backend, card, disease);
}

export async function signUpFromWelcome(page: Page, backend: Backend, card?: string, disease?: string): Promise<string> {
  const email = newAddress();
  await registerFromWelcome(page, email);
  await confirmAddress(page, backend, email);
  await noteFirstRecoveryCode(page);
  await finishSignUp(page, card, disease);
  return email;
}
