import { type Page } from '@playwright/test';

import { findAccessibilityFaults, injectAxe } from './accessibility';
import {
  type Backend,
  expect,
  home,
  openMore,
  openProfile,
  passSignIn,
  sendToBackground,
  sendToBackgroundAndBack,
  signIn,
  test,
} from './kelvo';
import {
  dismissNotifications,
  keepNotifications,
  shown,
  tapNotification,
  tapNotificationAndSignIn,
  withNotifications,
} from './phoneNotifications';
import { saveAll, writeNote } from './tracking';

test.use(withNotifications);

test.beforeEach(({ page }) => keepNotifications(page));

const LUNCH = 'Trage dein Mittagessen ein';

/** The minutes until this time in Berlin, `days` from today. Allows for a change to or from summer time in between. */
function minutesUntil(hour: number, minute: number, days = 1): number {
  const missingAfter = (passed: number) => {
    const time = new Date(Date.now() + passed * 60_000).toLocaleTimeString('de-DE', { timeZone: 'Europe/Berlin' });
    const [hours = 0, minutes = 0] = time.split(':').map(Number);
    return (hour - hours) * 60 + minute - minutes;
  };
  const usual = days * 24 * 60 + missingAfter(0);
  return usual + missingAfter(usual);
}

async function remindOfLunch(page: Page): Promise<void> {
  await openMore(page, 'RemindersList');
  await page.getByRole('switch', { name: LUNCH }).tap();
}

test('a reminder shows once at its time; one that was missed shows when the app is opened, and not again', async ({
  page,
  letTimePass,
}) => {
  test.slow();
  await signIn(page, 'rolf@kelvo.example');
  await letTimePass({ minutes: minutesUntil(13, 54) });
  await remindOfLunch(page);
  for (let times = 0; times < 3; times += 1) {
    await sendToBackgroundAndBack(page);
  }
  await page.clock.fastForward('02:00');
  expect(await shown(page)).not.toContain(LUNCH);
  await page.clock.fastForward('05:00');
  await expect.poll(() => shown(page)).toContain(LUNCH);
  await dismissNotifications(page);

  await letTimePass({ hours: 26 }); // not 25: when summer time ends, it would be 13:54 again
  await expect.poll(() => shown(page)).toContain(LUNCH);
  await dismissNotifications(page);
  await letTimePass({ minutes: 1 });
  await page.getByTestId('dashboard_profile_button').waitFor();
  expect(await shown(page)).toEqual([]);
});

test('a smart reminder is not shown when the user has made an entry before', async ({ page, letTimePass }) => {
  test.slow();
  await signIn(page, 'rolf@kelvo.example');
  await letTimePass({ minutes: minutesUntil(13, 54) });
  await remindOfLunch(page);
  await page.goBack();
  await page.goBack();
  await page.goBack();
  await writeNote(page, 'Suppe');
  await saveAll(page);
  await expect(page.getByTestId('in_app_alert')).toContainText('Ein neuer Eintrag wurde hinzugefügt');
  await page.clock.fastForward('08:00');
  await page.getByTestId('dashboard_profile_button').waitFor();
  expect(await shown(page)).not.toContain(LUNCH);
});

test('shows no reminder of a check that is already done', async ({ page, letTimePass }) => {
  test.slow();
  await signIn(page, 'frida@kelvo.example');
  await letTimePass({ minutes: minutesUntil(9, 50, 4) }); // the check is due
  await page.getByTestId('tab_bar_programs_button').tap();
  await page.getByTestId('startButton').tap();
  await page.getByTestId('checkbox_yes').tap();
  await page.getByTestId('continueButton').tap();
  await page.getByTestId('understoodButton').tap();
  await page.clock.fastForward('15:00');
  await page.getByTestId('program_courses').waitFor();
  expect(await shown(page)).not.toContain('Er fragt, wie es dir geht, und dauert nur ein paar Minuten.');
});

test('shows no notification about a new week that the app has already announced', async ({ page, letTimePass }) => {
  test.slow();
  await signIn(page);
  await letTimePass({ minutes: minutesUntil(8, 50, 6) });
  await page.getByTestId('programs.modal.newweekunlocked.greenbutton').tap();
  await page.clock.fastForward('15:00');
  await home(page).waitFor();
  expect(await shown(page)).toEqual([]);
});

/** Makes the server plan one notification for each item, due after `minutes`. */
async function plan(backend: Backend, items: readonly { text: string; minutes: number; link?: string; type?: string }[]): Promise<void> {
  const start = Date.now();
  const notifications = items.map(({ text, minutes, link = 'dashboard', type }) => ({
    id: text,
    schedule_at: new Date(start + minutes * 60_000).toISOString(),
    title: 'Kelvo',
    body: text,
    deep_link: `kelvo://${link}`,
    type,
  }));
  await backend.fail({ path: 'notifications/plan', status: 200, body: { notifications }, times: 1000 });
}

const planIsKnown = (backend: Backend) =>
  expect.poll(async () => (await backend.requests('notifications/types')).length, 'the app has asked for the kinds').toBeGreaterThan(0);

test('a tap on a notification opens its page, or opens it after the sign-in', async ({ page, backend, letTimePass }) => {
  test.slow();
  const links = { program: 'tab_bar_programs_button', recipes: 'tab_bar_recipes_button', dashboard: 'tab_bar_dashboard_button' };
  const later = [...Object.keys(links), 'chat', 'check', 'tracking'];
  await plan(backend, [
    { text: 'tracking/overview', link: 'tracking/overview', minutes: 60 },
    ...later.map((link, index) => ({ text: link, link, minutes: 130 + index })),
  ]);
  await signIn(page);
  await planIsKnown(backend);
  await letTimePass({ minutes: 120 });
  await tapNotificationAndSignIn(page, 'tracking/overview');
  const current = page.locator('[aria-current=page]');
  await expect(current).toHaveAttribute('data-testid', 'tab_bar_stats_button');

  await page.clock.fastForward('09:00');
  for (const [link, tab] of Object.entries(links)) {
    await page.clock.fastForward('01:00');
    await tapNotification(page, link);
    await expect(current).toHaveAttribute('data-testid', tab);
  }
  await page.clock.fastForward('03:00');
  await page.getByTestId('therapy_report_card').getByRole('button').first().tap();
  await tapNotification(page, 'chat');
  await page.getByRole('button', { name: 'Verstanden' }).tap(); // the dialog stays in front until the user closes it
  await expect(home(page)).toBeHidden();
  await tapNotification(page, 'check');
  await expect(page.getByTestId('startButton')).toBeVisible(); // the check of the disease activity
  await tapNotification(page, 'tracking');
  await expect(page.getByTestId('tracking_done_button')).toBeVisible();
});

test('a study member whose app stayed open for days is reminded of a new questionnaire, and finds it released', async ({
  page,
  backend,
  letTimePass,
}) => {
  test.slow();
  await passSignIn(page, 'konrad@kelvo.example');
  await letTimePass({ days: 1 });
  const questionnaire = page.getByTestId('article-card-3');
  await expect(questionnaire).toBeDisabled();
  await planIsKnown(backend);
  await sendToBackground(page);
  await page.clock.setSystemTime(Date.now() + (await backend.advanceClock(minutesUntil(10, 1, 10) * 60_000)));
  await page.clock.runFor('00:30');
  await tapNotification(page, 'Er fragt, wie es dir geht, und dauert nur ein paar Minuten.');
  await sendToBackgroundAndBack(page);
  await expect(questionnaire).toBeEnabled();
});

test('notifications that are switched off stay off, also when loading the settings fails', async ({ page, backend, letTimePass }) => {
  test.slow();
  const saved = async () =>
    (await backend.requests('notifications/preferences')).map(({ body }) => (body as { preferences: object }).preferences);
  await plan(backend, [
    { text: 'Neue Woche', type: 'new_content', minutes: 60 },
    { text: 'Deine Serie', type: 'streak_reminder', minutes: 61 },
  ]);
  // This user's journal is empty. In the evening, others have enough entries for the day, and get no reminder of their streak.
  await signIn(page, 'ohne-tagebuch@kelvo.example');
  await planIsKnown(backend);
  await openProfile(page, 'NotificationPreferences');
  await page.getByTestId('notification_type_new_content').tap();
  await expect.poll(saved).toMatchObject([{ new_content: false, streak_reminder: true }]);
  await backend.forgetRequests();

  await letTimePass({ hours: 2 });
  await expect.poll(() => shown(page)).toEqual(['Deine Serie']);
  await planIsKnown(backend);
  await backend.fail({ path: 'notifications/types', status: 503 });
  await openProfile(page, 'NotificationPreferences');
  await page.getByTestId('notification_type_streak_reminder').tap();
  await expect.poll(saved).toMatchObject([{ new_content: false, streak_reminder: false }]);
});

test('the pages of reminders and notification settings are accessible', async ({ page }, testInfo) => {
  await injectAxe(page);
  await signIn(page, 'ute@kelvo.example');
  await openMore(page, 'RemindersList');
  await page.getByTestId('reminder_row').first().waitFor();
  const faults = await findAccessibilityFaults(page, 'reminders', testInfo);
  await page.getByTestId('reminder_row').first().tap();
  await page.getByTestId('reminder_time').waitFor();
  faults.push(...(await findAccessibilityFaults(page, 'reminder', testInfo)));
  await page.getByTestId('save_reminder_button').tap();
  await expect(page.getByRole('switch').first()).toBeChecked(); // saving a reminder switches it on
  await page.goBack();
  await page.goBack();
  await page.getByTestId('profile_NotificationPreferences').tap();
  await page.getByTestId('notification_type_new_content').waitFor();
  faults.push(...(await findAccessibilityFaults(page, 'notification settings', testInfo)));
  expect(faults).toEqual([]);
});
