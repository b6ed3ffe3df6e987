import { type AnswerValue, type QuestionDefinition, type QuestionnaireDefinition, type SubmissionAnswer } from '@kelvo/core/Api';
import { now } from '@kelvo/platform/clock';

import { answerTo, calculateNextQuestion } from './expressions';
import { buildNewAnswers } from './path';

interface Given {
  questionnaire: QuestionnaireDefinition;
  answers: readonly SubmissionAnswer[];
  groups: readonly string[];
  /** A save has failed: the server may have another value than `answers`, so that the same one has to be sent, too. */
  isUnsure?: boolean;
}

/**
 * The answers with the new one. Later ones stay as long as the way goes on as before; where it turns, those behind the turn are dropped.
 * Gives back the same list when nothing changed.
 */
export function changedAnswers(
  question: QuestionDefinition,
  value: AnswerValue,
  { questionnaire, answers, groups, isUnsure = false }: Given,
): readonly SubmissionAnswer[] {
  const stored = answerTo(answers, question.slug);
  if (stored && !isUnsure && JSON.stringify(stored.value) === JSON.stringify(value)) {
    return answers;
  }
  const answer = { question: question.slug, value, answered: now().toISOString() };
  const next = (after: readonly SubmissionAnswer[]) => calculateNextQuestion(question, questionnaire, after, groups);
  const rebuilt = buildNewAnswers(questionnaire, { answers }, answer, groups);
  return stored && next(rebuilt) !== next(answers) ? rebuilt : [...answers.filter((other) => other !== stored), answer];
}
