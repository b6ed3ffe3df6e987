import { findAccessibilityFaults, injectAxe } from './accessibility';
import { expect, openTool, signIn, test } from './kelvo';

const weightLoss = 102;
const fever = 103;
const vomiting = 105;

test('sends the ticked symptoms to the server, and advises the user to see a doctor', async ({ page, backend }, testInfo) => {
  test.slow();
  await injectAxe(page);
  const look = async (name: string) => expect(await findAccessibilityFaults(page, name, testInfo)).toEqual([]);
  await signIn(page);
  await openTool(page, 'symptom_checker');
  await look('invitation');
  await page.getByTestId('symptom_check_begin').tap();
  for (const symptom of [vomiting, weightLoss, fever]) {
    await page.getByTestId(`symptom_${symptom}`).tap();
  }
  await look('symptoms');
  await page.getByTestId('symptom_check_continue').tap();
  const firstDay = page.getByTestId(`symptom_day_${weightLoss}`);
  await firstDay.tap();
  await expect(page.getByText('Datum:')).toBeVisible();
  await look('days');
  // The bin button clears the date, and it is set again.
  await page.getByRole('button', { name: 'Zurücksetzen' }).tap();
  await expect(firstDay).toHaveAttribute('aria-pressed', 'false');
  await firstDay.tap();

  await backend.fail({ path: 'symptom-checker', status: 500 });
  await page.getByTestId('symptom_check_save').tap();
  await expect(page.getByRole('alertdialog')).toContainText('ruf sofort die 112');
  await page.getByRole('button', { name: 'OK', exact: true }).tap();
  await expect(firstDay).toHaveAttribute('aria-pressed', 'true');
  await backend.recover();
  await backend.forgetRequests();
  await page.getByTestId('symptom_check_save').tap();
  await expect(page.getByRole('heading', { name: 'Suche eine Ärztin' })).toBeVisible();
  await look('advice');
  const today = await page.evaluate(() => new Date().toLocaleDateString('sv'));
  const sent = (await backend.requests('symptom-checker')).map(({ body }) => body);
  expect(sent).toEqual([
    {
      symptoms: [
        { id: vomiting, started: null },
        { id: weightLoss, started: today },
        { id: fever, started: null },
      ],
    },
  ]);

  await page.getByTestId('symptom_check_understood').tap();
  await page.getByTestId('symptom_check_articles').tap();
  await expect(
    page
      .getByTestId('symptom_articles')
      .getByTestId(/^article-card-/)
      .first(),
  ).toBeVisible();

  await page.getByRole('button', { name: 'Schließen', exact: true }).tap();
  await openTool(page, 'symptom_checker');
  await expect(page.getByRole('heading', { name: 'Haben sich deine Symptome' })).toBeVisible();
});

test('advises the user to see a doctor even if they leave after ticking an alarm sign', async ({ page }) => {
  await signIn(page);
  await openTool(page, 'symptom_checker');
  await page.setViewportSize({ width: 375, height: 667 }); // here the visible part of the list ends between two rows, and looks complete
  await page.getByTestId('symptom_check_begin').tap();
  await expect(page.getByText('Scrolle für mehr')).toBeVisible();
  await page.getByTestId(`symptom_${fever}`).tap();
  await page.goBack();
  const advice = page.getByRole('alertdialog', { name: 'Suche eine Ärztin' });
  await expect(advice).toContainText('ruf sofort die 112');
  await expect(page.getByTestId('symptom_check_continue')).toHaveCount(0);
  await advice.getByRole('button', { name: 'OK' }).tap();
  await expect(advice).toHaveCount(0);
});
