import { type Page } from '@playwright/test';

import { findAccessibilityFaults, injectAxe } from './accessibility';
import { chapter, turnPage } from './articles';
import { enterCredentials, expect, home, sendToBackground, signIn, test } from './kelvo';
import { PASSWORD, signUp } from './signUp';
import { answer, recordMeal, saveAll } from './tracking';

test.use({ hasNewServer: true });

const best = (page: Page) => page.getByTestId('best-food-insights-list');
const worst = (page: Page) => page.getByTestId('worst-food-insights-list');
const nextStep = (page: Page) => page.getByTestId('dashboard_cover');
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();

async function record(page: Page, category: string, part: number): Promise<void> {
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId(category).tap();
  await answer(page, part);
  await saveAll(page);
}

async function saveFoodSettings(page: Page, ...choices: string[]): Promise<void> {
  await worst(page).getByTestId('open-settings-view-button').tap();
  for (const choice of choices) {
    await page.getByRole('radio', { name: choice }).tap();
  }
  await tap(page, 'Sichern');
}

test('the list of foods on bad days follows new and deleted entries', async ({ page, backend, letTimePass }) => {
  test.slow();
  const newFood = page.getByTestId('food_page').getByText('Omas Brühe');
  const showAll = () => worst(page).getByTestId('open-detail-view-button').tap();
  await signIn(page);
  await expect(worst(page)).toContainText('Zwiebel');
  await expect(worst(page)).toContainText('Knoblauch');
  await expect(best(page)).not.toContainText('Zwiebel');

  await recordMeal(page, 'Suppe', 'Omas Brühe');
  await record(page, 'digestionCategory', 1);
  await tap(page, 'Verstanden'); // the warning that such pain needs a doctor
  await record(page, 'painCategory', 1);
  await letTimePass({ days: 2 }); // after one day, a meal that was eaten past midnight would not count yet
  await showAll();
  await page.getByTestId('food_page').getByText(/./).last().scrollIntoViewIfNeeded();
  await expect(newFood).toBeVisible();
  await page.getByTestId('close-detail-view-button').tap();

  await backend.forgetRequests();
  await page.getByTestId('tab_bar_stats_button').tap();
  const dayBefore = page.getByRole('button', { name: /^Zurück: \d/ });
  await dayBefore.tap();
  await dayBefore.tap();
  for (const entry of [/Suppe/, /extreme Bauchschmerzen/, /extreme Kopfschmerzen/]) {
    await page.getByRole('button', { name: entry }).tap();
    await page.getByTestId('delete-tracking-button').tap();
    await page.getByRole('button', { name: 'Löschen', exact: true }).last().tap();
    await expect(page.getByTestId('tracking_done_button')).toBeHidden();
  }
  await expect.poll(async () => (await backend.requests('postTrackingDataPoint')).filter(({ status }) => status === 200)).toHaveLength(3);
  await home(page).tap();
  await saveFoodSettings(page);
  await showAll();
  await expect(newFood).toHaveCount(0);
  await expect(page.getByTestId('food_page')).toContainText('Zwiebel');
});

test('on a new phone, cards show that they are loading while requests fail, and their contents once they succeed', async ({
  page,
  backend,
}) => {
  test.slow();
  const program = page.getByTestId('dashboard_program_button');
  const stool = page.getByTestId('stool-types-insight');
  const stress = page.getByTestId('stress-insight');
  const dark = ['computeStressInsights', 'computeStoolInsights', '/state/', 'food-items/items'];
  await Promise.all(dark.map((path) => backend.fail({ path, status: 503, times: 100 })));
  await signIn(page);
  for (const card of [stool, page.getByTestId('stool-per-day-insight'), stress, best(page), worst(page)]) {
    await expect(card.getByRole('progressbar')).toBeVisible();
  }
  await expect(program).toHaveText('PROGRAMM');

  await backend.recover();
  await expect(stool).toContainText(/\d%/, { timeout: 30_000 }); // the delays between retries grow
  await expect(stress.getByRole('img')).toHaveAttribute('aria-label', /Stress/);
  await page.getByTestId('tab_bar_stats_button').tap();
  await home(page).tap();
  await expect(program).toHaveText('DU BIST IN WOCHE 3 VON 12');
});

test('suggests another article after one is finished, and congratulates only when there are none left', async ({ page, backend }) => {
  test.slow();
  const card = nextStep(page).getByTestId(/^article-card-/);
  await backend.fail({ path: 'suggested-article', status: 500, times: 100 });
  await signIn(page);
  await expect(nextStep(page)).toContainText('Download Fehler');
  await backend.recover();
  await page.getByTestId('suggested_article_retry').tap();
  const first = (await card.getAttribute('data-testid')) ?? '';
  await card.tap();
  for (let tip = 0; tip < 5; tip += 1) {
    await turnPage(page, tip);
  }
  await chapter(page, 5).getByTestId('articleFinishButton').tap();
  await expect(card).not.toHaveAttribute('data-testid', new RegExp(`^${first}`));

  const comeBack = async () => {
    await page.getByTestId('tab_bar_stats_button').tap();
    await home(page).tap();
  };
  await backend.fail({ path: 'suggested-article', status: 500, times: 2 });
  await backend.forgetRequests();
  await comeBack();
  await expect.poll(() => backend.requests('suggested-article')).toHaveLength(2);
  await page.waitForTimeout(500); // no visible sign tells when the second failure has arrived
  await expect(card).toBeVisible();
  await backend.fail({ path: 'suggested-article', status: 404 });
  await comeBack();
  await expect(nextStep(page)).toContainText('Glückwunsch');
});

test('each day with an entry reduces the number of days until a new user gets insights, at once', async ({ page, backend }) => {
  test.slow();
  const email = await signUp(page, backend);
  const missing = (days: number) => Promise.all([best, worst].map((card) => expect(card(page)).toContainText(`NOCH${days}TAGE`)));
  await missing(6);
  await record(page, 'waterCategory', 0.2);
  await missing(5);
  await record(page, 'waterCategory', 0.2);
  await missing(5);
  await page.reload();
  await enterCredentials(page, email, PASSWORD);
  await missing(5);
});

test('the food lists show an error when their settings change while the server is down; the other cards stay', async ({
  page,
  backend,
}) => {
  test.slow();
  const stool = page.getByTestId('stool-types-insight');
  const stress = page.getByTestId('stress-insight').getByRole('img');
  await signIn(page);
  await expect(worst(page)).toContainText('Zwiebel');
  // Each card loads on its own.
  await expect(stool).toContainText(/\d%/);
  await expect(stress).toHaveAttribute('aria-label', /Stress/);
  const shares = await stool.innerText();
  const reading = (await stress.getAttribute('aria-label')) ?? '';

  await backend.setDown(true);
  await saveFoodSettings(page, 'Letzte 7 Tage');
  await expect(best(page)).toContainText('Download Fehler');
  await expect(worst(page)).toContainText('Download Fehler');
  await expect(stress).toHaveAttribute('aria-label', reading);
  expect(await stool.innerText()).toBe(shares);

  await backend.setDown(false);
  await worst(page).getByRole('button', { name: 'Wiederholen' }).tap();
  await expect(worst(page)).toContainText('Zwiebel');
  await expect(best(page)).not.toContainText('Download Fehler');
});

test('the sheet snaps to a position below the header or over it, and no card re-renders while it scrolls', async ({ page }, testInfo) => {
  await injectAxe(page);
  await signIn(page);
  await expect(page.getByTestId('stool-types-insight')).toContainText(/\d%/);
  await expect(page.getByTestId('stress-insight').getByRole('img')).toBeVisible();
  expect(await findAccessibilityFaults(page, 'home', testInfo)).toEqual([]);
  const sheet = page.getByTestId('dashboard_scroll_view');
  // React stores on each DOM element the props of its last render.
  const redrawn = await sheet.evaluate(async (scroller) => {
    const cards = [...scroller.querySelectorAll('[data-testid$="-insight"], [data-testid$="-insights-list"]')];
    const drawnWith = () =>
      cards.map((card) => Object.entries(card).find(([name]) => name.startsWith('__reactProps'))?.[1] as object | undefined);
    const before = drawnWith();
    const frames = 40;
    for (let frame = 1; frame <= frames; frame += 1) {
      scroller.scrollTop = (frame / frames) * 1000;
      await new Promise(requestAnimationFrame);
    }
    const after = drawnWith();
    return before.map((props, index) => (props ? props !== after[index] : 'unknown'));
  });
  expect(redrawn).toEqual([false, false, false, false, false]);

  const end = await sheet.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
  const program = page.getByTestId('dashboard_program_button');
  await sheet.evaluate((scroller) => {
    scroller.scrollTop = 1000;
  });
  await program.focus();
  await expect.poll(() => sheet.evaluate(({ scrollTop }) => scrollTop)).toBe(0);

  for (const [left, rests] of [
    [100, 0],
    [250, 320],
    [700, 700],
    [end, end],
  ] as const) {
    await sheet.evaluate((scroller, top) => {
      scroller.scrollTop = top;
    }, left);
    await expect.poll(() => sheet.evaluate(({ scrollTop }) => Math.round(scrollTop))).toBe(rests);
  }
  await program.press('Enter');
  await expect(page.getByTestId('program_weeks')).toBeVisible();
});

test('a low rating asks what is missing, and keeps the answer until the server has it', async ({ page, backend }) => {
  await signIn(page, 'paul@kelvo.example');
  const modal = page.getByTestId('app_rating_modal');
  const rate = async () => {
    await modal.getByRole('button', { name: '4/5' }).tap();
    await modal.getByRole('button', { name: 'Feedback senden' }).tap();
  };
  await rate();
  await modal.getByRole('textbox').fill('Mehr Rezepte!');
  await sendToBackground(page); // then the phone ends the app
  await page.reload();
  await enterCredentials(page, 'paul@kelvo.example');
  await rate();
  await expect(modal.getByRole('textbox')).toHaveValue('Mehr Rezepte!');
  await backend.fail({ path: '/feedback/feedback/', status: 500 });
  await modal.getByRole('button', { name: 'Feedback senden' }).tap();
  await page.getByRole('alertdialog', { name: 'Fehler' }).getByRole('button').tap();
  await modal.getByRole('button', { name: 'Feedback senden' }).tap();
  await expect(modal).toContainText('Vielen Dank für dein Feedback!');
  const sent = (await backend.requests('/feedback/feedback/')).map(({ status, body }) => [status, body]);
  const answered = { rating: 4, message: 'Mehr Rezepte!' };
  expect(sent).toEqual([
    [500, answered],
    [200, answered],
  ]);
  await modal.getByRole('button', { name: 'Verstanden!' }).tap();
  await expect(modal).toBeHidden();
  await page.getByTestId('tab_bar_stats_button').tap();
  await home(page).tap();
  await expect(page.getByTestId('dashboard_cover')).toBeVisible();
  await expect(modal).toBeHidden();
});
