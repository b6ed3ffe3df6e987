import { type Page } from '@playwright/test';

import { type QuestionnaireReportResponse } from '../packages/core/src/Api/endpoints/questionnaireTypes';
import { emulateSmallPhone, findAccessibilityFaults } from './accessibility';
import { listUnencryptedFiles, tapAndDownload } from './deviceFiles';
import { expect, openTool, signIn, test } from './kelvo';
import { openResults, visibleByTestId } from './questionnaire';

const zoom = (page: Page) => page.getByTestId('questionnaire-report-zoom');
/** The text of the open document, in one line. */
const documentText = async (page: Page) => (await page.locator('[data-page]').allInnerTexts()).join(' ').replaceAll(/\s+/g, ' ');

const sign = { name: 'Blut', description: '…' };
/** Answers of the server with results that this user doesn't have, by the test id of the control that then appears. */
const others: Record<string, QuestionnaireReportResponse> = {
  'questionnaire-result-others': {
    track: 'IBS',
    reports: [{ completed: '2026-01-05T09:00:00Z', scoreSSS: 298, scoreQOL: 75, signsDanger: [sign], signsOther: [sign] }],
  },
  'questionnaire-result-carousel': {
    track: 'HB',
    reports: [{ completed: '2026-01-05T09:00:00Z', scoreSODA: 33.33, scoreQOLRAD: 70, textSODA: '…' }],
  },
  'ibd-score-chart': { track: 'IBD', reports: [{ scoreSSS: 0, scoreGAD7: 95, textGAD7: '…' }] },
};

for (const { language, results, low } of [
  { language: 'de', results: 'Ergebnisse', low: 'niedrig' },
  { language: 'en', results: 'Results', low: 'low' },
]) {
  test(`the scores are the same on the screen, in the PDF and in the CSV file (${language})`, async ({ page }, testInfo) => {
    test.slow();
    await emulateSmallPhone(page, language);
    const faults: string[] = [];
    const look = async (name: string) => faults.push(...(await findAccessibilityFaults(page, name, testInfo)));

    await signIn(page, 'ole@kelvo.example');
    await openResults(page, 'ibd-main');
    const scores: string[] = [];
    for (const key of ['sym', 'anx', 'dep', 'fat', 'qua']) {
      await page.getByTestId(`ibd-score-${key}`).tap();
      scores.push((await page.getByTestId('ibd-score-latest').innerText()).replace(' / 100', ''));
    }
    expect(scores.every((score) => Number(score) > 0)).toBe(true);
    await look('changes');

    await page.getByTestId('export_results_ibd_questionnaire_results_button').tap();
    const dialog = page.getByRole('dialog');
    const download = dialog.getByTestId('get_started_ibd_questionnaire_results_button');
    await dialog.getByTestId('questionnaire-export-csv').tap();
    await look('formats');
    const { bytes } = await tapAndDownload(download);
    expect(Array.from(bytes.subarray(0, 3))).toEqual([0xef, 0xbb, 0xbf]); // without this byte order mark, spreadsheets show umlauts wrongly
    const table = new TextDecoder().decode(bytes);
    const latest = table.trimEnd().split('\r\n').slice(-scores.length);
    expect(latest.map((row) => row.split(language === 'de' ? ';' : ',').slice(3, 5))).toEqual(scores.map((score) => [score, low]));

    await dialog.getByTestId('questionnaire-export-pdf').tap();
    await download.tap();
    await expect(zoom(page)).toBeVisible();
    const shown = [...(await documentText(page)).matchAll(new RegExp(`(\\d+) ${low}`, 'g'))].map(([, score]) => score);
    expect(shown).toEqual(scores);
    await look('document');
    await visibleByTestId(page, 'back').tap();
    await page.getByTestId('get_started_ibd_questionnaire_results_button').tap();

    for (const [control, report] of Object.entries(others)) {
      await page.route('**/ibd-main/report/', (route) => route.fulfill({ json: report }));
      await openResults(page, 'ibd-main');
      await page.getByTestId(control).tap();
      await look(`${report.track}, ${results}`);
      if (report.track !== 'IBD') {
        await page.getByTestId('questionnaire-result-close').tap();
      }
    }
    expect(faults).toEqual([]);
  });
}

test('the PDF opens also after the session has expired, a failed download is reported, and no file stays on the device', async ({
  page,
  backend,
}) => {
  await signIn(page, 'nora@kelvo.example');
  await openTool(page, 'questionnaire_result');
  await visibleByTestId(page, 'questionnaire_complete_button').tap();
  await expect(page.getByTestId('questionnaire-result-carousel').getByRole('radio').last()).toBeChecked(); // the newest result
  const open = page.getByTestId('questionnaire-result-export');
  await backend.fail({ path: 'report/pdf', status: 401 });
  await backend.forgetRequests();
  await open.tap();
  await expect(zoom(page)).toBeVisible();
  expect(await backend.requests('access-tokens')).toHaveLength(1);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect((await tapAndDownload(page.getByTestId('export-xml'))).name).toBe('Ergebnisse.pdf');
  expect(await listUnencryptedFiles(page)).toHaveLength(1);
  await visibleByTestId(page, 'back').tap();
  await expect.poll(() => listUnencryptedFiles(page)).toEqual([]);

  await backend.setDown(true);
  await open.tap();
  await page.getByRole('alertdialog', { name: 'Fehler' }).getByRole('button').tap();
  await visibleByTestId(page, 'back').tap();
  await backend.setDown(false);
  await open.tap();
  await expect(zoom(page)).toBeVisible();
  await visibleByTestId(page, 'back').tap();
  await page.getByTestId('questionnaire-result-close').tap();
  await expect(page.getByTestId('program_weeks')).toBeVisible();
});
