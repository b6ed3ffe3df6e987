import { expect, signIn, tapTwice, test } from './kelvo';
import { answer, category, saveAll, writeNote } from './tracking';

test('a double tap that closes a page does not also hit the page below, whose note is kept', async ({ page }) => {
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

test('a double tap answers only the first of the two questions before an account is deleted', async ({ page }) => {
  await page.goto('/?gallery=deleteAccount');
  await page.getByTestId('gallery_open').tap();
  await tapTwice(page.getByRole('button', { name: 'Verstanden & löschen' }));
  await expect(page.getByRole('button', { name: 'Löschen', exact: true })).toBeVisible();
});

test('a double tap chooses one ingredient, not also the one that takes its place', async ({ page }) => {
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
