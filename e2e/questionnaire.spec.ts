import { type Page, type Route } from '@playwright/test';

import { tags } from '../server/src/food';
import { emulateSmallPhone, expectToFit, findAccessibilityFaults } from './accessibility';
import {
  type Backend,
  dropNextResponse,
  expect,
  fetchAccount,
  home,
  passSignIn,
  reopen,
  requestFromOtherDevice,
  signIn,
  test,
} from './kelvo';
import { answerOnOtherDevice, answerUntil, complete, next, openQuestionnaire, visibleByTestId } from './questionnaire';
import { PASSWORD, signUp } from './signUp';

interface Submission {
  slug: string;
  answers: { question: string; value: unknown }[];
  completed: string | null;
}

/** The answers to a questionnaire that the server has stored. */
async function submissionOn(backend: Backend, slug: string): Promise<Submission | undefined> {
  const all = (await (await requestFromOtherDevice(backend, 'v2/questionnaires/submissions/')).json()) as Submission[];
  return all.find((submission) => submission.slug === slug);
}

const question = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });

test('continues an interrupted questionnaire at the same question, without losing a confirmed answer', async ({
  page: first,
  context,
  backend,
}) => {
  test.slow();
  await signIn(first, 'nora@kelvo.example');
  await openQuestionnaire(first, 'IBS-week-12');
  await answerUntil(first, question(first, /An wie vielen der 14 Tage/));
  await first.getByTestId('input-question').pressSequentially('1,5');
  await expect(first.getByTestId('input-question')).toHaveValue('1,5');
  await expect(next(first)).toBeDisabled();
  await first.getByTestId('input-question').fill('5');

  await backend.fail({ path: 'questionnaires/IBS-week-12', status: 503 });
  await next(first).tap();
  await expect(first.getByRole('alert')).toContainText('Deine Antwort ist noch nicht gespeichert.');
  await expect(first.getByTestId('input-question')).toHaveValue('5');
  const savedButNotReadBack = async (route: Route) => {
    await backend.fail({ path: 'questionnaires/submissions', status: 500 });
    await route.fallback();
  };
  await first.route('**/questionnaires/IBS-week-12/*/', savedButNotReadBack, { times: 1 });
  await next(first).tap();
  await expect(question(first, /Wie prall/)).toBeVisible();
  await visibleByTestId(first, 'slider').tap();
  await next(first).tap();
  await expect(question(first, /auf der Toilette/)).toBeVisible();
  await first.getByTestId('checkbox_Fast immer').tap();

  const page = await reopen(first, context);
  await openQuestionnaire(page, 'IBS-week-12');
  await expect(question(page, /Willkommen zurück/)).toBeVisible();
  await page.getByTestId('questionnaire-sections-overview-action-button').tap();
  await expect(question(page, /auf der Toilette/)).toBeVisible();
  const submission = await submissionOn(backend, 'IBS-week-12');
  expect(submission?.answers.map(({ question: slug, value }) => [slug, value])).toEqual([
    ['belly_pain', '5'],
    ['pain_days', '5'],
    ['tight_belly', '5'],
  ]);

  await page.getByTestId('previous-question').tap();
  await page.getByTestId('previous-question').tap();
  await expect(page.getByTestId('input-question')).toHaveValue('5');
  await visibleByTestId(page, 'questionnaire-exit-button').tap();
  await expect(page.getByText('Fortschritt gespeichert!')).toBeVisible();
  await expect(home(page)).toBeVisible();
});

test('keeps the answers from another device when the user returns to the questionnaire on the first one', async ({ page, backend }) => {
  test.slow();
  await signUp(page, backend);
  const choice = (word: 'milk' | 'egg' | 'fish') => ({ id: tags[word]?.id, label: word });
  await answerOnOtherDevice(backend, 'IBS-main', 'allergies');
  await openQuestionnaire(page, 'IBS-main', PASSWORD);
  await answerUntil(page, question(page, 'Gegen welche Lebensmittel bist du allergisch?'));
  await page.getByRole('checkbox', { name: 'Ei', exact: true }).tap();

  await answerOnOtherDevice(backend, 'IBS-main', '', { allergies: [choice('milk')] });
  const elsewhere = (await submissionOn(backend, 'IBS-main'))?.answers ?? [];
  await next(page).tap();
  await expect(question(page, 'Und was verträgst du nicht?')).toBeVisible();
  const answers = (await submissionOn(backend, 'IBS-main'))?.answers ?? [];
  expect(answers.map(({ question: slug }) => slug)).toEqual(elsewhere.map(({ question: slug }) => slug));
  const allergies = answers.find(({ question: slug }) => slug === 'allergies')?.value as { id: number }[];
  expect(allergies.map(({ id }) => id)).toEqual([choice('milk').id, choice('egg').id]);
  expect(await fetchAccount(backend)).toMatchObject({ allergies: ['milk', 'egg'] });

  // The user unticks an allergy by mistake, and the server's answer to that is lost. Then they tick it again.
  const egg = page.getByRole('checkbox', { name: 'Ei', exact: true });
  await visibleByTestId(page, 'previous-question').tap();
  await egg.tap();
  await dropNextResponse(page, '**/questionnaires/IBS-main/*/');
  await next(page).tap();
  await expect(page.getByRole('alert')).toContainText('Deine Antwort ist noch nicht gespeichert.');
  expect(await fetchAccount(backend)).toMatchObject({ allergies: ['milk'] });
  await answerOnOtherDevice(backend, 'IBS-main', '', { allergies: [choice('milk'), choice('fish')] });
  await egg.tap();
  await next(page).tap();
  await expect(question(page, 'Und was verträgst du nicht?')).toBeVisible();
  expect(new Set((await fetchAccount(backend)).allergies as string[])).toEqual(new Set(['milk', 'egg', 'fish']));
});

for (const { user, slug, sign, advice } of [
  { user: 'mia', slug: 'IBS-week-4', sign: 'Blut im Stuhl', advice: 'Ruf noch heute in deiner Praxis an' },
  { user: 'jonas', slug: 'ibd-week-4', sign: 'Ein harter, aufgeblähter Bauch', advice: 'Ruf die 112' },
  { user: 'rolf', slug: 'HB-week-4', sign: 'Schwarzer Stuhl oder Blut im Erbrochenen', advice: 'sofort die 112' },
]) {
  test(`the note about an alarm sign is shown again until it is confirmed, and the result begins with the sign (${slug})`, async ({
    page,
    backend,
  }) => {
    test.slow();
    await signIn(page, `${user}@kelvo.example`);
    await answerOnOtherDevice(backend, slug, 'alarm_signs');
    await openQuestionnaire(page, slug);
    await answerUntil(page, question(page, /Ist dir etwas davon aufgefallen/));
    await page.getByTestId(`checkbox_${sign}`).tap();
    await next(page).tap();
    const note = page.getByRole('dialog', { name: /^Wichtiger Hinweis.*112/ });
    await expect(note).toContainText('ruf sofort die 112');
    await page.keyboard.press('Escape');
    await page.goBack();
    await expect(note).toBeVisible();
    const latestAnswer = async () => (await submissionOn(backend, slug))?.answers.at(-1);
    await expect.poll(latestAnswer).toMatchObject({ question: 'alarm_signs', value: [{ label: sign }] });

    await openQuestionnaire(page, slug); // the app restarts while the note is open
    await expect(note).toBeVisible();
    await page.getByTestId('disclaimer-ok-button').tap();
    await expect(note).toHaveCount(0);
    await complete(page);
    await page.getByTestId('questionnaire_complete_button').tap();
    const danger = page.getByTestId('questionnaire-result-danger');
    await expect(danger).toContainText(advice);
    await expect(danger).toBeInViewport({ ratio: 1 });
  });
}

test('the entry questionnaire ends the preparation: shows its results, then week 1', async ({ page, backend }) => {
  test.slow();
  await signUp(page, backend);
  for (const id of [102, 1, 3, 6]) {
    expect((await requestFromOtherDevice(backend, `programmes/articles/${id}/`, 'PATCH', { progress: 1 })).ok).toBe(true);
  }
  await answerOnOtherDevice(backend, 'IBS-main', 'motivation');
  await page.getByTestId('tab_bar_programs_button').tap();
  await page.getByTestId('programs.modal.phase0completed.greenbutton').tap();
  await page.getByTestId('programs.modal.T0unlocked.greenbutton').tap();
  const send = page.getByRole('button', { name: 'Abschicken' });
  await answerUntil(page, send);
  await backend.fail({ path: 'questionnaires/IBS-main', status: 503 });
  await send.tap();
  await expect(page.getByTestId('toast')).toContainText('Etwas ist schiefgelaufen.');
  await complete(page);
  await page.getByTestId('questionnaire_complete_button').tap();
  await expect(page.getByText('Symptomschwere', { exact: true })).toBeVisible();
  await page.goBack();
  await page.getByRole('dialog', { name: 'Wir haben dein Programm für dich personalisiert!' }).getByRole('button').tap();
  await page.getByRole('dialog', { name: 'Eine neue Woche ist verfügbar' }).getByRole('button').tap();
  await expect(page.getByText('Du bist in Woche 1 von 12', { exact: true })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test.describe('with the service worker', () => {
  test.use({ serviceWorkers: 'allow' });

  test('a questionnaire that fails to load opens on retry once the server is back', async ({ page, backend }) => {
    await passSignIn(page, 'konrad@kelvo.example');
    await page.evaluate(() => navigator.serviceWorker.ready);
    const card = page.getByTestId('article-card-2');
    await expect(card).toBeVisible();
    await backend.setDown(true);
    await card.tap();
    await expect(page.getByTestId('provider-retry-button')).toBeVisible();
    await page.getByTestId('provider-back-button').tap();
    await card.tap();
    await expect(page.getByTestId('provider-retry-button')).toBeVisible();
    await backend.setDown(false);
    await page.getByTestId('provider-retry-button').tap();
    await expect(page.getByTestId('main-intro-continue-button')).toBeVisible();
  });
});

/** Left out of the check: these controls have the same name in each language, and their visible text as the description. */
const named = ['questionnaire-sections-', 'section-', 'checkbox_', 'NoneOfAbove'].map((start) => `[data-testid^=${start}]`);

for (const { language, program } of [
  { language: 'de', program: 'Reizdarm' },
  { language: 'en', program: 'IBS' },
]) {
  test(`every kind of question is accessible on a small phone (${language})`, async ({ page, backend }, testInfo) => {
    test.setTimeout(300_000); // some twenty pages take minutes on a busy machine
    await emulateSmallPhone(page, language);
    const faults: string[] = [];
    const check = async (name: string) => {
      faults.push(...(await findAccessibilityFaults(page, name, testInfo, named)));
      await expectToFit(page, name);
    };
    await signUp(page, backend, program);
    await openQuestionnaire(page, 'IBS-main', PASSWORD);

    /** The kinds of pages that were checked, named after their main control. One page of each kind is enough. */
    const kinds = new Set<string>();
    const control = visibleByTestId(
      page,
      /^(NoneOfAbove|checkbox_.*|input-question|dateTimePicker|submit-answer|.*-(continue|action|next)-button)$/,
    );
    await answerUntil(page, visibleByTestId(page, 'slider'), async () => {
      const kind = (await control.first().getAttribute('data-testid'))?.replace(/_.*/, '') ?? '';
      if (!kinds.has(kind)) {
        kinds.add(kind);
        await check(kind);
      }
    });
    await check('slider');
    await visibleByTestId(page, 'questionnaire-section-title').tap();
    await expect(page.getByTestId('questionnaire-overview-close-button')).toBeVisible();
    await check('overview');
    expect(kinds.size).toBe(8);
    expect(faults).toEqual([]);
  });
}
