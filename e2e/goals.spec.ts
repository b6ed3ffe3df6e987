/*
 * Goes twice through the tool in which a user picks goals and sets a weekly reminder. The first
 * round enters everything and checks each screen for accessibility; the second expects those
 * choices to be filled in already and changes only the hour. The list of reminders then shows
 * whether the second round replaced the first reminder or added another.
 */
import { findAccessibilityFaults, injectAxe } from './accessibility';
import { expect, home, openMore, openTool, openToolkit, signIn, test } from './kelvo';

const HABIT = 'Ich koche am Sonntag vor';
/**
 * The order matters: the goals are tapped in this order, and the summary and the second visit are
 * compared with it.
 */
const suggested = ['Ich lege beim Essen das Handy weg', 'Ich trinke über den Tag verteilt genug Wasser'];

test('keeps goals and their reminder for the next visit, and replaces the reminder when its time is changed', async ({
  page,
}, testInfo) => {
  test.slow();
  await injectAxe(page);
  const look = async (name: string) => expect(await findAccessibilityFaults(page, name, testInfo)).toEqual([]);
  await signIn(page);
  await openTool(page, 'goals');
  await look('goals');
  await page.getByTestId('goals_begin').tap();
  await page.getByTestId('questionnaire-goals-card').tap();
  await expect(page.getByTestId('questionnaire-goals')).toContainText('Weniger Beschwerden haben');
  await look('motivations');
  await page.getByTestId('questionnaire-goals-close').tap();
  await page.getByTestId('questionnaire_goals_continue').tap();

  await page.getByTestId('own_habit_0').fill(HABIT);
  for (const goal of suggested) {
    await page.getByRole('button', { name: goal }).tap();
  }
  await look('habits');
  await page.getByTestId('pick_goals_continue').tap();
  // All days start out selected, so these taps switch five of them off. Monday and Wednesday
  // remain, which the summary shows as "Mo, Mi".
  for (const day of ['tue', 'thu', 'fri', 'sat', 'sun']) {
    await page.getByTestId(`goal_day__common.${day}.Normal`).tap();
  }
  await look('reminder');
  await expect(page.getByTestId('silence_notice')).toBeVisible(); // this browser refuses notifications
  await page.getByTestId('goals_set_reminder').tap();
  // The user's own habit was entered first but is listed last, after the suggestions: places 1 and
  // 2 are the suggested goals, place 3 is the habit.
  await expect(page.getByTestId('goals_list')).toHaveText([...suggested, HABIT].map((goal, place) => `${place + 1}. ${goal}`).join(''));
  await expect(page.getByTestId('goals_reminder')).toContainText('09:00Mo, Mi');
  await look('summary');
  await page.getByTestId('goals_save').tap();
  await page.getByTestId('goals_done').tap();

  // The page with the tool kit is open again.
  await openToolkit(page);
  await page.getByTestId('open_goals').tap();
  await page.getByTestId('goals_begin').tap();
  await page.getByTestId('questionnaire_goals_continue').tap();
  await expect(page.getByTestId('own_habit_0')).toHaveValue(HABIT);
  // Places count from 0, so this is the second suggestion.
  await expect(page.getByTestId('chosen_goal_1')).toHaveText(suggested[1] ?? '');
  await page.getByTestId('pick_goals_continue').tap();
  // One selected and one deselected day show that the choice itself was kept, not merely the
  // default.
  await expect(page.getByTestId('goal_day__common.wed.Normal')).toHaveAttribute('aria-pressed', 'true');
  await expect(page.getByTestId('goal_day__common.thu.Normal')).toHaveAttribute('aria-pressed', 'false');
  // ArrowDown moves the hour on, from 09 to 10, while the days stay as they were.
  await page.getByRole('slider', { name: 'Stunde' }).press('ArrowDown');
  await page.getByTestId('goals_set_reminder').tap();
  await expect(page.getByTestId('goals_reminder')).toContainText('10:00Mo, Mi');
  await page.getByTestId('goals_save').tap();
  await page.getByTestId('goals_done').tap();
  await page.getByRole('button', { name: 'Vielleicht später' }).tap();
  await home(page).tap();
  await openMore(page, 'RemindersList');
  // Both rounds saved a reminder, so a count of 2 would mean that the old one at 09:00 is still
  // there.
  await expect(page.getByRole('switch', { name: 'Erinnerung an deine Ziele' })).toHaveCount(1);
});
