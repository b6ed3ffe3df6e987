import { type Locator, type Page } from '@playwright/test';

import { type QuestionDefinition, type QuestionnaireDefinition } from '../packages/core/src/Api/endpoints/questionnaireTypes';
import { DEMO_PASSWORD } from '../server/src/accounts';
import { askElsewhere, type Backend, expect } from './kelvo';

/** Pages that the user has left lie below the one in front. */
export const inFront = (page: Page, testId: string | RegExp): Locator => page.getByTestId(testId).filter({ visible: true });

export const next = (page: Page): Locator => inFront(page, 'submit-answer');

/** Whatever leads on: from a question, or from the pages between them. Each page has one. */
const onward = (page: Page): Locator =>
  inFront(
    page,
    /^(submit-answer|main-intro-continue-button|questionnaire-sections-overview-action-button|section-intro-screen-continue-button|section-outro-next-button)$/,
  );

/** Follows a link from outside: the app starts anew, and asks for the password before it leads there. */
export async function openQuestionnaire(page: Page, slug: string, password = DEMO_PASSWORD): Promise<void> {
  await page.goto(`/?link=kelvo://questionnaire/${slug}`);
  await page.getByTestId('loginScreen_passwordTextInput').fill(password);
  await page.getByTestId('loginScreen_loginButton').tap();
}

/** A link reaches the running app, and the questionnaire that it names is answered. */
export async function openResults(page: Page, slug: string): Promise<void> {
  await page.evaluate((link) => {
    new BroadcastChannel('kelvo.links').postMessage(link);
  }, `kelvo://questionnaire/${slug}`);
  await inFront(page, 'questionnaire_complete_button').tap();
}

/** Gives some answer to the question in front: "none of these", the first choice, the middle of a scale, a 1. */
async function answerAnyhow(page: Page): Promise<void> {
  const none = inFront(page, 'NoneOfAbove');
  const inputs = inFront(page, /^(checkbox_.*|slider|input-question)$/);
  if ((await none.count()) > 0) {
    await none.tap();
  } else if ((await inputs.count()) > 0) {
    const input = inputs.first();
    await ((await input.getAttribute('data-testid')) === 'input-question' ? input.fill('1') : input.tap());
  }
}

/** Goes on until the place is in front, answering anyhow. `look` sees each page first. */
export async function goOnTo(page: Page, place: Locator, look: () => Promise<void> = async () => undefined): Promise<void> {
  const title = page.getByRole('heading', { level: 1 }).filter({ visible: true }).last();
  for (;;) {
    await expect(place.or(onward(page)).first()).toBeVisible();
    // Until the page has slid in, the one below it can be seen, too: what looks at the place now would see both.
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

/** The user has answered everything before this question on another device, some of it as given. */
export async function answerElsewhere(backend: Backend, slug: string, until: string, given: Record<string, unknown> = {}): Promise<void> {
  const path = `v2/questionnaires/${slug}/`;
  const { head, questions } = (await (await askElsewhere(backend, path)).json()) as QuestionnaireDefinition;
  const answers: object[] = [];
  for (let question = questions[head]; question && question.slug !== until; question = questions[question.next ?? '']) {
    answers.push({ question: question.slug, value: given[question.slug] ?? someAnswer(question), answered: '2026-01-01T08:00:00.000Z' });
  }
  const { id } = (await (await askElsewhere(backend, path, 'POST', { answers: [], completed: null })).json()) as { id: number };
  expect((await askElsewhere(backend, `${path}${id}/`, 'PATCH', { answers, completed: null })).ok).toBe(true);
}

/** Answers the rest, anyhow, and sends everything off. */
export async function complete(page: Page): Promise<void> {
  const send = page.getByRole('button', { name: 'Abschicken' });
  await goOnTo(page, send);
  await send.tap();
  await expect(inFront(page, 'questionnaire_complete_button')).toBeVisible();
}
