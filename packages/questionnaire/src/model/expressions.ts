// The rules of the questionnaires: trees of AND and OR, which can also check the user's groups and show a disclaimer. The activity check
// has its own rules, see core/Features/DiseaseMonitoring/model/expressions.ts: there the server uses another format and other comparisons.

import {
  ExpressionType,
  type ExpressionOutcome,
  OutcomeType,
  type QuestionDefinition,
  type QuestionExpression,
  type QuestionnaireDefinition,
  type SubmissionAnswer,
} from '@kelvo/core/Api';

import { calculateComparisonByQuestionType } from './comparison';

type Answers = readonly SubmissionAnswer[];
type Groups = readonly string[];

export interface Outcomes {
  questionOutcome?: ExpressionOutcome;
  /** Must be shown before `questionOutcome` takes effect. */
  disclaimerOutcome?: ExpressionOutcome;
}

export const findAnswer = (answers: Answers, slug: string): SubmissionAnswer | undefined =>
  answers.find(({ question }) => question === slug);

/** Slugs come from the server, so an inherited property such as "constructor" must not count as a question. */
export const findQuestion = ({ questions }: QuestionnaireDefinition, slug: string | null | undefined): QuestionDefinition | undefined =>
  slug != null && Object.hasOwn(questions, slug) ? questions[slug] : undefined;

function doesComparisonHold(
  { operator, parts = [] }: QuestionExpression,
  questionnaire: QuestionnaireDefinition,
  answers: Answers,
): boolean {
  const reference = parts.find(({ type }) => type === ExpressionType.ANSWER);
  const literal = parts.find(({ type }) => type === ExpressionType.LITERAL);
  const question = findQuestion(questionnaire, reference?.question);
  const answer = question && findAnswer(answers, question.slug);
  return Boolean(operator && literal && answer && calculateComparisonByQuestionType(operator, literal, answer, question.type));
}

export function isExpressionCorrect(
  rule: QuestionExpression,
  questionnaire: QuestionnaireDefinition,
  answers: Answers,
  groups: Groups,
): boolean {
  const holds = (part: QuestionExpression) => isExpressionCorrect(part, questionnaire, answers, groups);
  switch (rule.type) {
    case ExpressionType.COMPARISON:
      return doesComparisonHold(rule, questionnaire, answers);
    case ExpressionType.USER:
      return Boolean(rule.group) && groups.includes(rule.group ?? '');
    case ExpressionType.DEFAULT:
      return true;
    case ExpressionType.BOOLEAN:
      if (!rule.parts?.length) {
        return false;
      }
      return rule.operator === 'AND' ? rule.parts.every(holds) : rule.operator === 'OR' && rule.parts.some(holds);
    default:
      return false;
  }
}

/** The first matching outcome of each kind counts, and a disclaimer only if it comes before the question's outcome. */
export function getExpressionOutcome(
  { expressions }: QuestionDefinition,
  questionnaire: QuestionnaireDefinition,
  answers: Answers,
  groups: Groups,
): Outcomes {
  const outcomes = (expressions ?? []).flatMap((rule) =>
    rule.outcome && isExpressionCorrect(rule, questionnaire, answers, groups) ? [rule.outcome] : [],
  );
  const isDisclaimer = ({ type }: ExpressionOutcome) => type === OutcomeType.SHOW_DISCLAIMER;
  const questionOutcome = outcomes.find((outcome) => !isDisclaimer(outcome));
  const [first] = outcomes;
  return { questionOutcome, disclaimerOutcome: first && isDisclaimer(first) ? first : undefined };
}

/** The disclaimer for the latest answer. If the user closed the app while it was shown, they may not have read it. */
export function latestNote(questionnaire: QuestionnaireDefinition, answers: Answers, groups: Groups): ExpressionOutcome | undefined {
  const [latest] = answers.toSorted((a, b) => Date.parse(b.answered) - Date.parse(a.answered));
  const question = findQuestion(questionnaire, latest?.question);
  return question && getExpressionOutcome(question, questionnaire, answers, groups).disclaimerOutcome;
}

/** null at the end of the questionnaire. */
export function calculateNextQuestion(
  question: QuestionDefinition,
  questionnaire: QuestionnaireDefinition,
  answers: Answers,
  groups: Groups,
): string | null {
  const { questionOutcome } = getExpressionOutcome(question, questionnaire, answers, groups);
  switch (questionOutcome?.type) {
    case OutcomeType.GO_TO:
      return questionOutcome.question ?? null;
    case OutcomeType.END_QUESTIONNAIRE:
      return null;
    default:
      return question.next;
  }
}
