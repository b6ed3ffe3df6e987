import {
  OutcomeType,
  type QuestionDefinition,
  type QuestionnaireDefinition,
  type QuestionnaireSubmission,
  type SubmissionAnswer,
} from '@kelvo/core/Api';

import { findAnswer, calculateNextQuestion, getExpressionOutcome, findQuestion } from './expressions';
import { isDone } from './isAnswerValid';

/** For each question, the questions that can lead to it. */
export type PreviousQuestions = Readonly<Record<string, readonly string[]>>;

/** The questions on the path from the first one. Stops before a question repeats, because the server's questionnaire may be circular. */
function walk(questionnaire: QuestionnaireDefinition, after: (question: QuestionDefinition) => string | null | undefined) {
  const way = new Set<QuestionDefinition>();
  let question = findQuestion(questionnaire, questionnaire.head);
  while (question && !way.has(question)) {
    way.add(question);
    question = findQuestion(questionnaire, after(question));
  }
  return [...way];
}

/** The block's questions in their default order, without the jumps that rules may cause. */
export const getBlockQuestions = (questionnaire: QuestionnaireDefinition, blockId: number): string[] =>
  walk(questionnaire, ({ next }) => next)
    .filter(({ block }) => block === blockId)
    .map(({ slug }) => slug);

export const getFirstQuestionOfBlock = (questionnaire: QuestionnaireDefinition, blockId: number): string | null =>
  getBlockQuestions(questionnaire, blockId)[0] ?? null;

export function buildPreviousNavigationCache({ questions }: QuestionnaireDefinition): PreviousQuestions {
  const previous = new Map<string, string[]>(Object.keys(questions).map((slug) => [slug, []]));
  for (const { slug, next, expressions } of Object.values(questions)) {
    const jumps = (expressions ?? []).flatMap(({ outcome }) => (outcome?.type === OutcomeType.GO_TO ? [outcome.question] : []));
    for (const target of [next, ...jumps]) {
      previous.get(target ?? '')?.push(slug);
    }
  }
  return Object.fromEntries(previous);
}

/** The stored answers on the path to the question of the new answer, followed by the new answer. */
export function buildNewAnswers(
  questionnaire: QuestionnaireDefinition,
  { answers }: Pick<QuestionnaireSubmission, 'answers'>,
  newAnswer: SubmissionAnswer,
  groups: readonly string[],
): SubmissionAnswer[] {
  const way = walk(questionnaire, (question) => {
    if (question.slug === newAnswer.question) {
      return null;
    }
    const { questionOutcome } = getExpressionOutcome(question, questionnaire, answers, groups);
    return questionOutcome?.type === OutcomeType.GO_TO ? questionOutcome.question : question.next;
  });
  const before = way.filter(({ slug }) => slug !== newAnswer.question);
  return [...before.flatMap(({ slug }) => findAnswer(answers, slug) ?? []), newAnswer];
}

/** Where the user continues: the first unanswered question on their path. `next` is `null` once all are answered. */
export function getNextQuestionSlug(
  questionnaire: QuestionnaireDefinition,
  { answers }: Pick<QuestionnaireSubmission, 'answers'>,
  groups: readonly string[],
): { next: string | null; previous: string | null } {
  const isAnswered = (question: QuestionDefinition) => isDone(question, answers);
  const after = (question: QuestionDefinition) => calculateNextQuestion(question, questionnaire, answers, groups);
  const way = walk(questionnaire, (question) => (isAnswered(question) ? after(question) : null));
  const last = way.at(-1);
  if (!last) {
    return { next: questionnaire.head, previous: null };
  }
  if (!isAnswered(last)) {
    return { next: last.slug, previous: way.at(-2)?.slug ?? null };
  }
  const next = after(last);
  return { next: way.some(({ slug }) => slug === next) ? null : next, previous: last.slug };
}
