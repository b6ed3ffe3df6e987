import { type Page } from '@playwright/test';

import { enterCredentials, expect, home, sendToBackground, sendToBackgroundAndBack, signIn, tapTwice, test } from './kelvo';
import { answer, category, saveAll } from './tracking';

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();
const warning = (page: Page) => page.getByRole('alertdialog');

const startTracking = (page: Page) => page.getByText('Tracke an diesem Tag').tap();

/** Opens a day of last year in the journal, on which there are no entries. */
async function openEmptyDay(page: Page) {
  await page.getByTestId('tab_bar_stats_button').tap();
  await shownDays(page).nth(1).tap();
  const dialog = page.getByTestId('dateTimePickerDialog');
  await dialog.locator('[aria-expanded]').tap();
  await dialog.getByRole('button', { name: String(new Date().getFullYear() - 1), exact: true }).tap();
  await dialog.getByRole('button', { name: /\b15\. / }).tap();
  await dialog.getByRole('button', { name: 'OK', exact: true }).tap();
}

/** The buttons of the previous day, of the day that is shown, and of the next one. */
const shownDays = (page: Page) => page.getByRole('button', { name: /^(\S+: )?\d+\. \S+ \d{4}$/ });

async function recordVomiting(page: Page) {
  await category(page, 'digestionCategory').tap();
  await answer(page, 0.5, 1); // the tags appear once the slider is answered
  await tap(page, 'Erbrechen');
}

test('shows a warning for each symptom that needs a doctor, one after the other', async ({ page }) => {
  await signIn(page, 'rolf@kelvo.example');
  await openEmptyDay(page);
  await startTracking(page);
  await recordVomiting(page);
  await saveAll(page);

  await shownDays(page).first().tap();
  await startTracking(page);
  await recordVomiting(page);
  await category(page, 'stoolCategory').tap();
  await answer(page, 1);
  await saveAll(page);
  await expect(warning(page)).toHaveCount(0);

  await shownDays(page).first().tap();
  await startTracking(page);
  await recordVomiting(page);
  await answer(page, 1);
  await category(page, 'stoolCategory').tap();
  await answer(page, 1);
  await tap(page, 'Blut');
  await saveAll(page);
  const height = async () => (await warning(page).boundingBox())?.height ?? 0;
  const usual = await height();
  await page.evaluate(() => {
    document.documentElement.style.fontSize = '130%';
  });
  expect(await height()).toBeGreaterThan(usual); // the warning follows the font size that the user has set
  for (const reason of ['Du hast Blut im Stuhl', 'flüssigen Stuhl', 'extrem starke Beschwerden', 'Erbrechen']) {
    await expect(warning(page)).toContainText(reason);
    await tapTwice(page.getByRole('button', { name: 'Verstanden' })); // a double tap must not also close the next warning
  }
  await expect(warning(page)).toHaveCount(0);
});

async function recordBlood(page: Page) {
  await page.getByTestId('tab_bar_track_button').tap();
  await category(page, 'stoolCategory').tap();
  await answer(page, 0.5);
  await tap(page, 'Blut');
}

/** Signs in again, and expects no warning before that: anybody could see the sign-in page. */
async function signInAgain(page: Page) {
  await page.getByTestId('loginScreen_passwordTextInput').tap();
  await expect(warning(page)).toHaveCount(0);
  await enterCredentials(page, 'mia@kelvo.example');
  await home(page).waitFor();
}

const interruptions: Record<string, (page: Page) => Promise<unknown>> = {
  'the phone ends the app in the background': (page) => sendToBackground(page).then(() => page.reload()),
  'half an hour passes': (page) => page.clock.fastForward('31:00'),
  'the app is closed while it shows the warning': async (page) => {
    await saveAll(page);
    await warning(page).waitFor();
    await page.reload();
  },
};

for (const [what, interrupt] of Object.entries(interruptions)) {
  test(`the warning about blood in the stool is shown again after the sign-in until it is confirmed, when ${what}`, async ({ page }) => {
    await page.clock.install();
    await signIn(page);
    await recordBlood(page);
    await interrupt(page);
    await signInAgain(page);
    await expect(warning(page)).toContainText('Du hast Blut im Stuhl');
    await tap(page, 'Verstanden');

    await page.reload();
    await signInAgain(page);
    await recordBlood(page); // fails if the warning is shown again and covers the editor
    await sendToBackgroundAndBack(page);
    await page.getByText('Abbrechen', { exact: true }).tap();
    await page.getByTestId('tab_bar_stats_button').tap();
    await expect(warning(page)).toHaveCount(0);
  });
}
