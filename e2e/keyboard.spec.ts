import { expect, openTool, signIn, test } from './kelvo';

test('by keyboard alone: a page is entered at its heading and left to where it was opened', async ({ page }) => {
  await signIn(page);
  const plus = page.getByTestId('tab_bar_track_button');
  await plus.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Essen und weitere Getränke' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(plus).toBeFocused();
});

test('what lies below an open page is out of reach for the keyboard', async ({ page }) => {
  await signIn(page);
  await openTool(page, 'symptom_checker');
  await page.getByTestId('symptom_check_begin').waitFor();
  const reached = new Set<string | undefined>();
  for (let stop = 0; stop < 8; stop += 1) {
    await page.keyboard.press('Tab');
    reached.add(await page.evaluate(() => (document.activeElement as HTMLElement).dataset.testid));
  }
  reached.delete(undefined); // between the last control and the first one
  expect(reached).toEqual(new Set(['symptom_check_begin', 'symptom_check_later']));
});
