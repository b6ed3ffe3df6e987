import { type Page } from '@playwright/test';

import { comeBack, enterCredentials, expect, goAway, home, signIn, tapTwice, test } from './kelvo';
import { answer, category, saveAll } from './tracking';

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();
const warning = (page: Page) => page.getByRole('alertdialog');

const startTracking = (page: Page) => page.getByText('Tracke an diesem Tag').tap();

/** Shows a day before anybody kept a journal. */
async function openEmptyDay(page: Page) {
  await page.getByTestId('tab_bar_stats_button').tap();
  await shownDays(page).nth(1).tap();
  const dialog = page.getByTestId('dateTimePickerDialog');
  await dialog.locator('[aria-expanded]').tap();
  await dialog.getByRole('button', { name: String(new Date().getFullYear() - 1), exact: true }).tap();
  await dialog.getByRole('button', { name: /\b15\. / }).tap();
  await dialog.getByRole('button', { name: 'OK', exact: true }).tap();
}

/** The day before, the one that is shown, and the one after it. */
const shownDays = (page: Page) => page.getByRole('button', { name: /^(\S+: )?\d+\. \S+ \d{4}$/ });

async function recordVomiting(page: Page) {
  await category(page, 'digestionCategory').tap();
  await answer(page, 0.5, 1); // the tags come with the answer
  await tap(page, 'Erbrechen');
}

test('symptoms that a physician should see are answered with a warning for each, one after the other', async ({ page }) => {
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
  expect(await height()).toBeGreaterThan(usual); // who needs larger letters gets them here, too
  for (const reason of ['Du hast Blut im Stuhl', 'flüssigen Stuhl', 'extrem starke Beschwerden', 'Erbrechen']) {
    await expect(warning(page)).toContainText(reason);
    await tapTwice(page.getByRole('button', { name: 'Verstanden' })); // the next warning is read, too
  }
  await expect(warning(page)).toHaveCount(0);
});

async function recordBlood(page: Page) {
  await page.getByTestId('tab_bar_track_button').tap();
  await category(page, 'stoolCategory').tap();
  await answer(page, 0.5);
  await tap(page, 'Blut');
}

/** The sign-in page is anybody's: the warning waits behind it. */
async function signInAgain(page: Page) {
  await page.getByTestId('loginScreen_passwordTextInput').tap();
  await expect(warning(page)).toHaveCount(0);
  await enterCredentials(page, 'mia@kelvo.example');
  await home(page).waitFor();
}

const interruptions: Record<string, (page: Page) => Promise<unknown>> = {
  'the phone ends the app in the background': (page) => goAway(page).then(() => page.reload()),
  'half an hour passes': (page) => page.clock.fastForward('31:00'),
  'the app is closed over the warning': async (page) => {
    await saveAll(page);
    await warning(page).waitFor();
    await page.reload();
  },
};

for (const [what, interrupt] of Object.entries(interruptions)) {
  test(`the warning of blood in the stool waits until it is confirmed when ${what}`, async ({ page }) => {
    await page.clock.install();
    await signIn(page);
    await recordBlood(page);
    await interrupt(page);
    await signInAgain(page);
    await expect(warning(page)).toContainText('Du hast Blut im Stuhl');
    await tap(page, 'Verstanden');

    await page.reload();
    await signInAgain(page);
    await recordBlood(page); // a warning would be in the way
    await comeBack(page);
    await page.getByText('Abbrechen', { exact: true }).tap();
    await page.getByTestId('tab_bar_stats_button').tap();
    await expect(warning(page)).toHaveCount(0);
  });
}
