import { expect, signIn, test } from './kelvo';

test('sign in', async ({ page }) => {
  await signIn(page);
  await expect(page.getByTestId('tab_bar_dashboard_button')).toBeVisible();
});
