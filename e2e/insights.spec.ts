import { type Page } from '@playwright/test';

import { congratulation, enterCredentials, expect, openMore, openProfile, signIn, test } from './kelvo';
import { MIAS_STREAK, recordMeal, saveAll, writeNote } from './tracking';

test.use({ hasNewServer: true });

const reached = (page: Page) => page.getByTestId(/^achievement_/).and(page.locator('[aria-checked=true]'));

async function openAchievements(page: Page): Promise<void> {
  await openMore(page, 'Achievements');
  await page.getByTestId('achievements_screen').waitFor();
}

test('a journal loaded from the server restores the streak and the achievements, without announcing old achievements as new', async ({
  page,
}) => {
  await page.removeLocatorHandler(congratulation(page));
  await signIn(page);
  await openProfile(page);
  await expect(page.getByTestId('tracking_streak')).toContainText(MIAS_STREAK);
  await page.getByTestId('profile_More').tap();
  await page.getByTestId('more_Achievements').tap();
  await expect(reached(page)).toHaveCount(5);
  await expect(congratulation(page)).toHaveCount(0);

  await page.reload();
  await enterCredentials(page, 'mia@kelvo.example');
  await openAchievements(page);
  await expect(reached(page)).toHaveCount(5);
  await expect(congratulation(page)).toHaveCount(0);
});

test('meals alone don’t complete a day; with two more entries it counts as soon as they are saved', async ({ page }) => {
  test.slow();
  const points = page.getByTestId('tracking_points');
  const streak = page.getByTestId('tracking_streak');
  await signIn(page, 'ohne-tagebuch@kelvo.example');
  for (const meal of ['Frühstück', 'Mittagessen', 'Kuchen', 'Abendessen']) {
    await recordMeal(page, meal);
  }
  await openProfile(page);
  await expect(points).toHaveText('120/140');
  await expect(streak).toContainText('Fang an einzutragen');
  await page.goBack();
  for (const note of ['Viel los heute', 'Früh ins Bett']) {
    await writeNote(page, note);
    await saveAll(page);
  }
  await openProfile(page);
  await expect(points).toHaveText('140/140');
  await expect(streak).toContainText('noch 2 Tage');
});
