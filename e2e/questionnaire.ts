import { type Locator, type Page } from '@playwright/test';

import { type QuestionDefinition, type QuestionnaireDefinition } from '../packages/core/src/Api/endpoints/questionnaireTypes';
import { DEMO_PASSWORD } from '../server/src/accounts';
import { type Backend, expect, requestFromOtherDevice } from './kelvo';

/** Finds an element of the visible page only: pages that the user has left stay mounted below it. */
export const visibleByTestId = (page: Page, testId: string | RegExp): Locator => page.getByTestId(testId).filter({ visible: true });

export const next = (page: Page): Locator => visibleByTestId(page, 'submit-answer');

/** The button to the next page, from a question or from a page between questions. Each page has exactly one. */
const onward = (page: Page): Locator =>
  visibleByTestId(
    page,
    /^(submit-answer|main-intro-continue-button|questionnaire-sections-overview-action-button|section-intro-screen-continue-button|section-outro-next-button)$/,
  );

/** Opens a questionnaire by a link from outside the app. The app restarts and asks for the password first. */
export async function openQuestionnaire(page: Page, slug: string, password = DEMO_PASSWORD): Promise<void> {
  await page.goto(`/?link=kelvo://questionnaire/${slug}`);
  await page.getByTestId('loginScreen_passwordTextInput').fill(password);
  await page.getByTestId('loginScreen_loginButton').tap();
}

/** Sends a link to the running app, and opens the results of the questionnaire that it names. That one must be completed. */
export async function openResults(page: Page, slug: string): Promise<void> {
  await page.evaluate((link) => {
    new BroadcastChannel('kelvo.links').postMessage(link);
  }, `kelvo://questionnaire/${slug}`);
  await visibleByTestId(page, 'questionnaire_complete_button').tap();
}

/** Gives the visible question any valid answer: "none of these", the first choice, the middle of a scale, or a 1. */
async function answerAnyhow(page: Page): Promise<void> {
  const none = visibleByTestId(page, 'NoneOfAbove');
  const inputs = visibleByTestId(page, /^(checkbox_.*|slider|input-question)$/);
  if ((await none.count()) > 0) {
    await none.tap();
  } else if ((await inputs.count()) > 0) {
    const input = inputs.first();
    await ((await input.getAttribute('data-testid')) === 'input-question' ? input.fill('1') : input.tap());
  }
}

/** Gives questions any valid answer until `place` is visible. Calls `look` on each page before that. */
export async function answerUntil(page: Page, place: Locator, look: () => Promise<void> = async () => undefined): Promise<void> {
  const title = page.getByRole('heading', { level: 1 }).filter({ visible: true }).last();
  for (;;) {
    await expect(place.or(onward(page)).first()).toBeVisible();
    // While a page slides in, the one below it is still visible, and `place` could match elements of both.
    await expect(onward(page)).toHaveCount(1);
    if (await place.isVisible()) {
      return;
    }
    await look();
    const before = await title.innerText();
    if (await next(page).isVisible()) {
      await answerAnyhow(page);
    }
    await onward(page).tap();
    await expect.poll(async () => (await place.isVisible()) || (await title.innerText()) !== before).toBe(true);
  }
}

function someAnswer({ type, choices, none_of_above_option: none }: QuestionDefinition) {
  switch (type) {
    case 'info':
      return 'confirmed';
    case 'integer':
    case 'scale':
      return '1';
    case 'single_choice':
      return choices[0];
    case 'multiple_choice':
      return choices.filter(({ id }, index) => (none === null ? index === 0 : id === none));
    default:
      return null;
  }
}

/** Answers all questions before `until` as another device would: as `given`, or with any valid answer. */
export async function answerOnOtherDevice(
  backend: Backend,
  slug: string,
  until: string,
  given: Record<string, unknown> = {},
): Promise<void> {
  const path = `v2/questionnaires/${slug}/`;
  const { head, questions } = (await (await requestFromOtherDevice(backend, path)).json()) as QuestionnaireDefinition;
  const answers: object[] = [];
  for (let question = questions[head]; question && question.slug !== until; question = questions[question.next ?? '']) {
    answers.push({ question: question.slug, value: given[question.slug] ?? someAnswer(question), answered: '2026-01-01T08:00:00.000Z' });
  }
  const { id } = (await (await requestFromOtherDevice(backend, path, 'POST', { answers: [], completed: null })).json()) as { id: number };
  expect((await requestFromOtherDevice(backend, `${path}${id}/`, 'PATCH', { answers, completed: null })).ok).toBe(true);
}

/** Gives the remaining questions any valid answer, and submits the questionnaire. */
export async function complete(page: Page): Promise<void> {
  const send = page.getByRole('button', { name: 'Abschicken' });
  await answerUntil(page, send);
  await send.tap();
  await expect(visibleByTestId(page, 'questionnaire_complete_button')).toBeVisible();
}
