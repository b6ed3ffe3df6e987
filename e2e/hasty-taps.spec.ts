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
