import { expect, home, passSignIn, test } from './kelvo';
import { answerOnOtherDevice, complete } from './questionnaire';

test('a study member in the control group can only answer questionnaires, one after the other as they are released', async ({
  page,
  backend,
}) => {
  await passSignIn(page, 'konrad@kelvo.example');
  await expect(page.getByText('Konrad!', { exact: true })).toBeVisible();
  await expect(home(page)).toHaveCount(0);

  await page.getByTestId('article-card-4').tap({ force: true });
  await answerOnOtherDevice(backend, 'IBS-main', 'motivation');
  await backend.forgetRequests();
  await page.getByTestId('article-card-1').tap();
  await expect(page.getByTestId('questionnaire-exit-button')).toHaveCount(0);
  await complete(page);
  await page.getByTestId('questionnaire_complete_button').tap();
  await expect(page.getByText('Konrad!', { exact: true })).toBeVisible();
  await expect(page.getByTestId(/^article-card-\d-completed$/)).toHaveCount(1);
  await expect(page.getByTestId('article-card-1-completed')).toBeVisible();
  await expect.poll(() => backend.requests('questionnaires-article')).toHaveLength(1);

  await page.getByTestId('Profile').tap();
  await expect(page.getByText('Profil', { exact: true })).toBeVisible();
  await page.getByTestId('profile_NotificationPreferences').tap();
  await expect(page.getByRole('switch', { name: 'Fragebögen' })).toBeChecked();
  await expect(page.getByRole('switch')).toHaveCount(1);
});
