import { expect, signIn, tapTwice, test } from './kelvo';
import { answer, category, saveAll, writeNote } from './tracking';

test('the second tap does not fall through a page that closes, and what was typed below stays', async ({ page }) => {
  await signIn(page, 'ohne-tagebuch@kelvo.example');
  await writeNote(page, 'Lange darüber nachgedacht');
  await category(page, 'digestionCategory').tap();
  await answer(page, 0.5);
  await page.getByTestId('tracking.add.tag').first().tap();
  const ownTags = page.getByRole('dialog', { name: 'Eigene Tags' });
  await tapTwice(ownTags.getByText('Schließen'));
  await expect(ownTags).toBeHidden();
  await saveAll(page);
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText('Lange darüber nachgedacht')).toBeVisible();
});

test('a hasty finger answers one of the two questions before an account is deleted', async ({ page }) => {
  await page.goto('/?gallery=deleteAccount');
  await page.getByTestId('gallery_open').tap();
  await tapTwice(page.getByRole('button', { name: 'Verstanden & löschen' }));
  await expect(page.getByRole('button', { name: 'Löschen', exact: true })).toBeVisible();
});

test('a hasty finger chooses one ingredient, not also what takes its place', async ({ page }) => {
  await signIn(page, 'ohne-tagebuch@kelvo.example');
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId('add_ingredients').tap();
  await page.getByTestId('tracking-search-header').fill('Apfel');
  const apple = page.getByTestId('ingredient_list').getByRole('button', { name: 'Apfel', exact: true }).first();
  await tapTwice(apple);
  await expect(page.getByTestId('tracking-search-header')).toHaveValue('');
  await page.waitForTimeout(300);
  await expect(page.getByTestId('chosen_ingredients').getByRole('button')).toHaveText(['Apfel']);
  await page.getByText('Sichern', { exact: true }).tap();
  await expect(page.getByTestId('ingredient_chip')).toHaveText(['Apfel']);
});

test('the back key asks before it throws an entry away', async ({ page }) => {
  await signIn(page, 'ohne-tagebuch@kelvo.example');
  await writeNote(page, 'Lange darüber nachgedacht');
  await page.goBack();
  await page.getByText('Weiter eintragen').tap();
  await expect(page.getByRole('textbox').last()).toHaveValue('Lange darüber nachgedacht');
  await page.goBack();
  await page.getByText('Verwerfen', { exact: true }).tap();
  await expect(page.getByTestId('tracking_done_button')).toBeHidden();
  await page.getByTestId('tab_bar_track_button').tap();
  await page.goBack();
  await expect(page.getByTestId('tracking_done_button')).toBeHidden();
});
