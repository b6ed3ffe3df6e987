import { type Page } from '@playwright/test';

import { expect, openTool, signIn, test } from './kelvo';

test('focuses the heading of a page that opens, and the button that opened it when the page closes', async ({ page }) => {
  await signIn(page);
  const plus = page.getByTestId('tab_bar_track_button');
  await plus.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Essen und weitere Getränke' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(plus).toBeFocused();
});

test('the Tab key does not reach the controls below an open page', async ({ page }) => {
  await signIn(page);
  await openTool(page, 'symptom_checker');
  await page.getByTestId('symptom_check_begin').waitFor();
  const reached = new Set<string | undefined>();
  for (let stop = 0; stop < 8; stop += 1) {
    await page.keyboard.press('Tab');
    reached.add(await page.evaluate(() => (document.activeElement as HTMLElement).dataset.testid));
  }
  reached.delete(undefined); // after the last control, nothing has the focus before the first one gets it again
  expect(reached).toEqual(new Set(['symptom_check_begin', 'symptom_check_later']));
});

/** Focuses the control with this name and presses Enter, as a user of a screen reader does. */
async function press(page: Page, name: string): Promise<void> {
  const control = page.getByRole('button', { name, exact: true }).or(page.getByRole('checkbox', { name }));
  await control.focus();
  await page.keyboard.press('Enter');
}

test('each step of the symptom check focuses its heading for screen readers, including the advice to see a doctor', async ({ page }) => {
  await signIn(page);
  await openTool(page, 'symptom_checker');
  await press(page, 'Symptom-Check');
  await expect(page.getByRole('heading', { name: 'Symptom-Check' })).toBeFocused();
  await press(page, 'Blut im Stuhl');
  await press(page, 'Weiter');
  await expect(page.getByRole('heading', { name: 'Dokumentiere deine Symptome' })).toBeFocused();
  await press(page, 'Sichern und fortfahren');
  await expect(page.getByRole('heading', { name: 'Suche eine Ärztin oder einen Arzt auf' })).toBeFocused();
});

test('the search for ingredients announces its results to screen readers, keeps the focus, and returns it to the meal at the end', async ({
  page,
}) => {
  await signIn(page);
  await page.getByTestId('tab_bar_track_button').press('Enter');
  const add = page.getByTestId('add_ingredients');
  await add.press('Enter');
  const field = page.getByRole('textbox', { name: 'Zutaten in deinem Gericht' });
  await expect(field).toBeFocused();
  // The controls below the list are inert, so that a screen reader can't press them either.
  await expect(page.getByTestId('tracking_done_button').locator('xpath=ancestor::*[@inert]')).not.toHaveCount(0);
  await page.keyboard.type('hafer');
  await expect(page.locator('[aria-live=polite]').filter({ hasText: /^\d+ Ergebnisse für hafer$/ })).toHaveCount(1);
  await press(page, 'Haferflocken');
  await expect(field).toBeFocused();
  await field.fill('milch');
  await press(page, 'Milch');
  await page.getByTestId('ingredient_chip').filter({ hasText: 'Haferflocken' }).press('Enter');
  await expect(page.getByTestId('ingredient_chip')).toBeFocused(); // the ingredient that is left
  await press(page, 'Sichern');
  await expect(add).toBeFocused();
  await expect(page.getByRole('button', { name: 'Essen und weitere Getränke, ausgefüllt' })).toBeVisible();
  await page.getByTestId('tracking-time-selector').press('Enter');
  await page.getByRole('dialog', { name: 'Wähle ein Datum' }).getByRole('button', { name: 'OK', exact: true }).press('Enter');
  await page.getByRole('dialog', { name: 'Wähle eine Uhrzeit' }).getByRole('button', { name: 'OK' }).press('Enter');
  await expect(page.getByTestId('tracking-time-selector')).toBeFocused();
});
