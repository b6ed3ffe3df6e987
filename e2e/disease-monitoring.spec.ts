import { type Page } from '@playwright/test';

import { checksAccess, faultsOf, speakEnglish } from './accessibility';
import { accountOf, askElsewhere, expect, openTool, signIn, test } from './kelvo';

const next = (page: Page) => page.getByTestId('continueButton').tap();
const courses = (page: Page) => page.getByTestId('program_courses');

test('a confirmed flare-up brings the program into its flare-up mode, and nothing more is due today', async ({ page, backend }) => {
  test.slow();
  await signIn(page, 'jonas@kelvo.example');
  await openTool(page, 'disease_monitoring');
  await page.getByTestId('startButton').tap();
  await page.getByTestId('checkbox_yes').tap();
  await next(page);
  await expect(page.getByText('Ärztlich bestätigter Schub')).toBeVisible();
  await page.getByTestId('understoodButton').tap();
  await expect(page.getByText('Schub Modus')).toBeVisible();
  await page.getByTestId('flare_up_mode_button').tap();

  await expect(courses(page)).toBeVisible();
  await expect(page.getByTestId('startButton')).toBeHidden();
  expect(await accountOf(backend)).toMatchObject({ groups: ['flare_up'] });
  const { date } = (await (await askElsewhere(backend, 'disease-monitoring/due/')).json()) as { date: string };
  expect(Date.parse(date)).toBeGreaterThan(Date.now());
});

test('on its day the check comes first and can only be left after a failure; answers that were not sent stay', async ({
  page,
  backend,
  letTimePass,
}) => {
  test.slow();
  await signIn(page, 'frida@kelvo.example');
  await letTimePass({ days: 4 });
  await page.getByTestId('tab_bar_programs_button').tap();
  const start = page.getByTestId('startButton');
  const close = page.getByTestId('disease_monitoring_close');
  await expect(start).toBeVisible();
  await page.goBack();
  await expect(start).toBeVisible();
  await expect(close).toBeHidden();

  await backend.fail({ path: 'disease-monitoring/questions', status: 500, times: 2 });
  await start.tap();
  await expect(page.getByText('Etwas ist schiefgelaufen.')).toBeVisible();
  await close.tap();
  await expect(courses(page)).toBeVisible();
  await expect(start).toBeHidden();

  await openTool(page, 'disease_monitoring');
  await start.tap();
  await page.getByTestId('checkbox_yes').tap();
  await backend.fail({ path: 'disease-monitoring/checks', status: 503 });
  await next(page);
  await expect(page.getByText('Etwas ist schiefgelaufen.')).toBeVisible();
  await expect(page.getByTestId('checkbox_yes')).toBeChecked();
  await next(page);
  await expect(page.getByText('Andauernder Schub')).toBeVisible();
  await page.getByTestId('understoodButton').tap();
  await expect(courses(page)).toBeVisible();
  await expect(start).toBeHidden();
});
