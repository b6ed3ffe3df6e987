import { type AnswerValue, type QuestionDefinition, type QuestionnaireDefinition, type SubmissionAnswer } from '@kelvo/core/Api';
import { now } from '@kelvo/platform/clock';

import { findAnswer, calculateNextQuestion } from './expressions';
import { buildNewAnswers } from './path';

interface Given {
  questionnaire: QuestionnaireDefinition;
  answers: readonly SubmissionAnswer[];
  groups: readonly string[];
  /** A save has failed, so the server's value may differ from the one in `answers`. Then even an unchanged value must be sent. */
  isUnsure?: boolean;
}

/**
 * Returns the answers with the new one. If a changed answer leads to a different next question, the answers to later questions are
 * dropped; otherwise they stay. Returns the same array when nothing has changed.
 */
export function changedAnswers(
  question: QuestionDefinition,
  value: AnswerValue,
  { questionnaire, answers, groups, isUnsure = false }: Given,
): readonly SubmissionAnswer[] {
  const stored = findAnswer(answers, question.slug);
  if (stored && !isUnsure && JSON.stringify(stored.value) === JSON.stringify(value)) {
    return answers;
  }
  const answer = { question: question.slug, value, answered: now().toISOString() };
  const next = (after: readonly SubmissionAnswer[]) => calculateNextQuestion(question, questionnaire, after, groups);
  const rebuilt = buildNewAnswers(questionnaire, { answers }, answer, groups);
  return stored && next(rebuilt) !== next(answers) ? rebuilt : [...answers.filter((other) => other !== stored), answer];
}
