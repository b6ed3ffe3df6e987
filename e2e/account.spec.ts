import { expect, home, passSignIn, test } from './kelvo';

test('a study member of the control group answers questionnaires as they are released, and nothing else', async ({ page, backend }) => {
  await passSignIn(page, 'konrad@kelvo.example');
  await expect(page.getByText('Konrad!', { exact: true })).toBeVisible();
  await expect(home(page)).toHaveCount(0);

  await backend.forgetRequests();
  await page.getByTestId('article-card-4').tap({ force: true });
  await page.getByTestId('article-card-2').tap();
  await expect(page.getByTestId('later_Questionnaire')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Konrad!', { exact: true })).toBeVisible();
  await expect.poll(() => backend.requests('questionnaires-article')).toHaveLength(1);

  await page.getByTestId('Profile').tap();
  await expect(page.getByText('Profil', { exact: true })).toBeVisible();
});
