import { type Page } from '@playwright/test';

import { expect, signIn, tapTwice, test } from './kelvo';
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
  await dialog.getByRole('button', { name: String(new Date().getFullYear() - 1) }).tap();
  await dialog.getByRole('button', { name: /\b15\. / }).tap();
  await dialog.getByRole('button', { name: 'OK' }).tap();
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
  for (const reason of ['Du hast Blut im Stuhl', 'flüssigen Stuhl', 'extrem starke Beschwerden', 'Erbrechen']) {
    await expect(warning(page)).toContainText(reason);
    await tapTwice(page.getByRole('button', { name: 'Verstanden' })); // the next warning is read, too
  }
  await expect(warning(page)).toHaveCount(0);
});
