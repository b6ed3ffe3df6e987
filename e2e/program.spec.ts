import { type Page } from '@playwright/test';

import { findAccessibilityFaults, injectAxe } from './accessibility';
import { chapter, readToChapter } from './articles';
import { type Backend, expect, holdRequests, home, requestFromOtherDevice, signIn, test } from './kelvo';
import { signUp } from './signUp';

// Another test may have finished an article of Mia's current week, whose row is then closed.
test.use({ hasNewServer: true });

const weeks = (page: Page) => page.getByTestId('program_weeks');
const row = (page: Page, name: RegExp) => weeks(page).getByRole('button', { name });

async function readElsewhere(backend: Backend, id: number): Promise<void> {
  const answer = await requestFromOtherDevice(backend, `programmes/articles/${id}/`, 'PATCH', { progress: 1 });
  expect(answer.ok).toBe(true);
}

test('finishing the last article of a week ticks the article, its phase and its week at once, before the server answers', async ({
  page,
  backend,
  letTimePass,
}) => {
  test.slow();
  await signIn(page);
  await readElsewhere(backend, 18);
  await readElsewhere(backend, 30);
  await page.getByTestId('tab_bar_programs_button').tap();
  const phase = row(page, /Locker lassen.*Fertig/);
  const week = row(page, /^Woche 3.*Fertig/);
  await expect(row(page, /^Woche 2.*Fertig/)).toBeVisible();
  await expect(phase.or(week)).toHaveCount(0);
  await weeks(page).getByTestId('article-card-109').tap();
  await readToChapter(page, 3);

  const store = await holdRequests(page, '**/programmes/articles/109/**'); // delays the server's answer
  await chapter(page, 3).getByTestId('articleFinishButton').tap();
  const modal = page.getByRole('dialog', { name: 'Herzlichen Glückwunsch' });
  await expect(modal).toContainText('Du hast alle Inhalte aus Woche 3 abgeschlossen. Weiter so!');
  await page.getByTestId('programs.modal.weekcompleted.greenbutton').tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(weeks(page).getByTestId('article-card-109-completed')).toBeVisible();
  await expect(phase).toBeVisible();
  await expect(week).toBeVisible();
  const answer = page.waitForResponse(/module-phases/);
  store();
  await answer;
  await expect(week).toBeVisible();

  await letTimePass({ minutes: 1 });
  await page.getByTestId('tab_bar_programs_button').tap();
  await expect(week).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a new week is announced only once', async ({ page, backend, letTimePass }) => {
  test.slow();
  await signIn(page);
  await backend.forgetRequests();
  await letTimePass({ days: 7 });
  const modal = page.getByRole('dialog', { name: 'Eine neue Woche ist verfügbar' });
  await expect(modal).toContainText('Willkommen in Woche 4');
  /** Resolves when the server has answered which milestones are due. Each page asks when the user sees it. */
  const checked = () => page.waitForResponse((response) => response.url().includes('user-modal') && response.request().method() === 'GET');
  const checkedAgain = checked();
  await page.getByTestId('programs.modal.newweekunlocked.greenbutton').tap();
  await checkedAgain;
  await expect(page.getByText('Du bist in Woche 4 von 12').filter({ visible: true })).toBeVisible();
  const seen = (await backend.requests('programmes/user-modal')).filter(({ method }) => method === 'POST');
  expect(seen.map(({ body }) => body)).toEqual([{ modal_title: 'week_unlocked' }]);

  const checkedOnHome = checked();
  await letTimePass({ minutes: 1 });
  await checkedOnHome;
  const checkedInProgram = checked();
  await page.getByTestId('tab_bar_programs_button').tap();
  await checkedInProgram;
  await expect(page.getByTestId('program_week_4')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('finishing the first phase leads to the entry questionnaire', async ({ page, backend }) => {
  test.slow();
  await signUp(page, backend);
  await page.getByTestId('tab_bar_programs_button').tap();
  await expect(row(page, /Erste Schritte/)).toBeVisible();
  await expect(row(page, /Wie geht es dir/)).toBeHidden();
  for (const id of [102, 1, 3, 6]) {
    await readElsewhere(backend, id);
  }
  await home(page).tap();
  await expect(page.getByRole('dialog', { name: 'Glückwunsch!' })).toBeVisible();
  await page.getByTestId('programs.modal.phase0completed.greenbutton').tap();
  await page.getByTestId('programs.modal.T0unlocked.greenbutton').tap();
  await expect(page.getByTestId('program_weeks')).toBeHidden();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a program that failed to load can be loaded again once the server is back', async ({ page, backend }) => {
  test.slow();
  await signIn(page);
  await backend.fail({ path: 'module-phases', status: 500, times: 9 });
  await page.getByTestId('tab_bar_programs_button').tap();
  await expect(page.getByText('Download Fehler')).toBeVisible();
  await backend.recover();
  await page.getByRole('button', { name: 'Wiederholen' }).tap();
  await expect(weeks(page).getByTestId('article-card-18')).toBeVisible();
});

test('in a flare-up courses take the place of the weeks, and a finished article is ticked', async ({ page }, testInfo) => {
  test.slow();
  await injectAxe(page);
  await signIn(page, 'frida@kelvo.example');
  await expect(page.getByTestId('dashboard_program_button')).toHaveText('DU BIST IM SCHUB-MODUS'); // instead of the number of the week
  await page.getByTestId('tab_bar_programs_button').tap();
  await page.getByTestId('course_group_110').tap();
  await page.getByTestId('course_112').tap();
  await page.getByTestId('article-card-14').waitFor();
  expect(await findAccessibilityFaults(page, 'courses', testInfo)).toEqual([]);
  await page.getByTestId('article-card-14').tap();
  await readToChapter(page, 3);
  await chapter(page, 3).getByTestId('articleFinishButton').tap();
  await expect(page.getByTestId('article-card-14-completed')).toBeVisible();
});
