import { type Page } from '@playwright/test';

import { DEMO_PASSWORD } from '../server/src/accounts';
import { faultsOf, onSmallPhone } from './accessibility';
import { accountOf, askElsewhere, enterCredentials, expect, goAway, home, openTool, reopen, signIn, test } from './kelvo';

const next = (page: Page) => page.getByTestId('continueButton').tap();
const courses = (page: Page) => page.getByTestId('program_courses');

test('a confirmed flare-up brings the program into its flare-up mode, nothing more is due today, and a correction brings the weeks back', async ({
  page,
  backend,
}) => {
  test.slow();
  await signIn(page, 'jonas@kelvo.example');
  await openTool(page, 'disease_monitoring');
  await page.getByTestId('startButton').tap();
  await page.getByTestId('checkbox_yes').tap();
  await next(page);
  await expect(page.getByText('Ärztlich bestätigter Schub')).toBeVisible();
  await page.getByTestId('understoodButton').tap();
  await expect(page.getByText('Schub-Modus', { exact: true })).toBeVisible();
  await page.getByTestId('flare_up_mode_button').tap();

  await expect(courses(page)).toBeVisible();
  await expect(page.getByTestId('startButton')).toBeHidden();
  expect(await accountOf(backend)).toMatchObject({ groups: ['flare_up'] });
  const { date } = (await (await askElsewhere(backend, 'disease-monitoring/due/')).json()) as { date: string };
  expect(Date.parse(date)).toBeGreaterThan(Date.now());

  // He was mistaken: the second check of a day takes the place of the first.
  await openTool(page, 'disease_monitoring');
  await page.getByTestId('startButton').tap();
  await page.getByTestId('checkbox_no').tap();
  await next(page);
  await page.getByTestId('integer_input').fill('0');
  await next(page);
  await page.getByTestId('slider').tap({ position: { x: 30, y: 20 } });
  await next(page);
  await page.getByTestId('checkbox_far').tap();
  await next(page);
  await page.getByTestId('checkbox_none').tap();
  await next(page);
  await page.getByTestId('checkbox_no').tap();
  await next(page);
  await expect(page.getByText('Kein Hinweis auf Krankheitsaktivität')).toBeVisible();
  await page.getByTestId('understoodButton').tap();
  await expect(page.getByTestId('program_weeks')).toBeVisible();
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

test('who looks up a value while the phone ends the app goes on where he was; the back key goes one question back', async ({ page }) => {
  await signIn(page, 'ute@kelvo.example');
  const start = async () => {
    await openTool(page, 'disease_monitoring');
    await page.getByTestId('startButton').tap();
  };
  await start();
  await page.getByTestId('checkbox_no').tap();
  await next(page);
  await page.getByTestId('integer_input').fill('5');
  await next(page);
  await page.getByTestId('slider').waitFor();
  await page.goBack();
  await expect(page.getByTestId('integer_input')).toHaveValue('5');
  await goAway(page);
  await page.reload();
  await enterCredentials(page, 'ute@kelvo.example');
  await start();
  await expect(page.getByTestId('integer_input')).toHaveValue('5');
  await page.goBack();
  await expect(page.getByTestId('checkbox_no')).toBeChecked();
  await page.getByTestId('disease_monitoring_close').last().tap(); // above the one of the page before
  await page.getByTestId('startButton').tap();
  await expect(page.getByTestId('checkbox_no')).not.toBeChecked();
});

for (const fate of ['the answer is on its way', 'the answer is lost']) {
  test(`who closes the app before the result shows is asked again at the next start (${fate})`, async ({ page: first, context }) => {
    test.slow();
    await signIn(first, 'ute@kelvo.example');
    await openTool(first, 'disease_monitoring');
    await first.getByTestId('startButton').tap();
    await first.getByTestId('checkbox_yes').tap();
    const isCounted = new Promise<void>((resolve) => {
      void first.route('**/disease-monitoring/checks/', async (route) => {
        await route.fetch();
        resolve();
        if (fate === 'the answer is lost') {
          await route.abort();
        }
      });
    });
    await next(first);
    await isCounted;
    if (fate === 'the answer is lost') {
      await expect(first.getByText('Etwas ist schiefgelaufen.')).toBeVisible();
      await first.getByRole('button', { name: 'Schließen' }).tap();
      await expect(first.getByTestId('checkbox_yes')).toHaveCount(0);
      await first.getByRole('button', { name: 'Schließen' }).tap();
      await home(first).tap();
      await expect(first.getByTestId('therapy_report_button')).toBeVisible(); // he is left alone
    }

    const page = await reopen(first, context);
    await page.setViewportSize({ width: 375, height: 667 });
    await page.getByTestId('loginScreen_passwordTextInput').fill(DEMO_PASSWORD);
    await page.getByTestId('loginScreen_loginButton').tap();
    await page.getByTestId('startButton').tap();
    await page.getByTestId('checkbox_yes').tap();
    await next(page);
    await expect(page.getByText(/ruf die 112/)).toBeInViewport({ ratio: 1 });
    await page.getByTestId('understoodButton').tap();
    await expect(courses(page)).toBeVisible();
    await page.getByTestId('tab_bar_dashboard_button').tap();
    await expect(page.getByTestId('therapy_report_button')).toBeVisible();
    await expect(page.getByTestId('startButton')).toHaveCount(0);
  });
}

for (const { language, user, rise } of [
  { language: 'de', user: 'ute@kelvo.example', rise: 'Achtung: Erhöhte Krankheitsaktivität!' },
  { language: 'en', user: 'jonas@kelvo.example', rise: 'Caution: Increased disease activity!' },
]) {
  test(`each kind of question and each result can be read on a small phone (${language})`, async ({ page }, testInfo) => {
    await onSmallPhone(page, language);
    const faults: string[] = [];
    const look = async (name: string) => faults.push(...(await faultsOf(page, name, testInfo)));

    await signIn(page, user);
    await openTool(page, 'disease_monitoring');
    await page.getByTestId('startButton').waitFor();
    await look('intro');
    await page.getByTestId('startButton').tap();
    const answers = [
      () => page.getByTestId('checkbox_no').tap(),
      () => page.getByTestId('integer_input').fill('5'),
      () => page.getByTestId('slider').tap(),
      () => page.getByTestId('checkbox_half').tap(),
      () => page.getByTestId('checkbox_fever').tap(),
      () => page.getByTestId('checkbox_yes').tap(),
      () => page.getByTestId('date_input').getByRole('button', { pressed: true }).tap(),
      () => page.getByTestId('decimal_input').fill('400,00'),
    ];
    for (const [place, answer] of answers.entries()) {
      await answer();
      await look(`question ${place + 1}`);
      await next(page);
    }
    const understood = page.getByTestId('understoodButton');
    await expect(page.getByRole('heading', { name: rise })).toBeVisible();
    await look('DM1');

    // The others take weeks.
    for (const result of ['DM2', 'DM3', 'DM4', 'DM5', 'DM6', 'DM7', 'DM8']) {
      await page.route('**/disease-monitoring/checks/', (route) => route.fulfill({ json: { modal: result } }));
      await page.goBack();
      await next(page);
      await understood.waitFor();
      await look(result);
    }
    await understood.tap();
    await expect(page.getByTestId('program_weeks')).toBeVisible();
    expect(faults).toEqual([]);
  });
}
