import { type Page } from '@playwright/test';

import { DEMO_PASSWORD } from '../server/src/accounts';
import { emulateSmallPhone, findAccessibilityFaults } from './accessibility';
import {
  enterCredentials,
  expect,
  fetchAccount,
  home,
  openTool,
  reopen,
  requestFromOtherDevice,
  sendToBackground,
  signIn,
  test,
} from './kelvo';

const next = (page: Page) => page.getByTestId('continueButton').tap();
const courses = (page: Page) => page.getByTestId('program_courses');

test('a confirmed flare-up switches the program to flare-up mode, and no further check is due today; a corrected answer switches it back', async ({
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
  expect(await fetchAccount(backend)).toMatchObject({ groups: ['flare_up'] });
  const { date } = (await (await requestFromOtherDevice(backend, 'disease-monitoring/due/')).json()) as { date: string };
  expect(Date.parse(date)).toBeGreaterThan(Date.now());

  // The user corrects a mistake: a second check on the same day replaces the first.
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

test('a check that is due opens by itself and can only be closed after an error; answers that could not be sent are kept', async ({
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

test('continues the check at the same question after the phone has ended the app; Back leads to the previous question', async ({
  page,
}) => {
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
  await sendToBackground(page);
  await page.reload();
  await enterCredentials(page, 'ute@kelvo.example');
  await start();
  await expect(page.getByTestId('integer_input')).toHaveValue('5');
  await page.goBack();
  await expect(page.getByTestId('checkbox_no')).toBeChecked();
  await page.getByTestId('disease_monitoring_close').last().tap(); // the top one: the page below has such a button, too
  await page.getByTestId('startButton').tap();
  await expect(page.getByTestId('checkbox_no')).not.toBeChecked();
});

for (const fate of ['the answer is on its way', 'the answer is lost']) {
  test(`repeats the check at the next start when the app was closed before the result was shown (${fate})`, async ({
    page: first,
    context,
  }) => {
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
      await expect(first.getByTestId('therapy_report_button')).toBeVisible(); // the check doesn't open again before the next start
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
    await emulateSmallPhone(page, language);
    const faults: string[] = [];
    const look = async (name: string) => faults.push(...(await findAccessibilityFaults(page, name, testInfo)));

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

    // The other results would take weeks to reach, so the server's answer is replaced.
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
