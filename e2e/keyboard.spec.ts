import { expect, signIn, test } from './kelvo';

test('by keyboard alone: a page is entered at its heading and left to where it was opened', async ({ page }) => {
  await signIn(page);
  const plus = page.getByTestId('tab_bar_track_button');
  await plus.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Essen und weitere Getränke' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(plus).toBeFocused();
});
