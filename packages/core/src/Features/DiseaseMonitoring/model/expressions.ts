// The branching rules of the disease activity check: the first rule that is true decides which question comes next. Questionnaires have
// their own rules in questionnaire/src/model/expressions.ts. The server defines both, and compares values differently in each.

import {
  type DiseaseMonitoringAnswer,
  type DiseaseMonitoringExpression as Expression,
  type DiseaseMonitoringOutcome as Outcome,
  type DiseaseMonitoringQuestion as Question,
  type LabValue,
} from '../../../Api';

/** Keyed by the question's slug, in the order in which the questions were first answered. */
export type Answers = ReadonlyMap<string, DiseaseMonitoringAnswer>;

export interface Choice {
  id: string;
  label: string;
}
export interface Measurement {
  value: number;
  unit_type: LabValue;
  unit_value: string;
}

type Operand = string | number | boolean | Date;

const inSeconds = (operand: Operand) => (operand instanceof Date ? Math.floor(operand.getTime() / 1000) : operand);

/** `==` compares both sides as text. `>` and `<` compare two strings alphabetically, but a string with a number numerically. */
function calculateComparison(operator: Expression['operator'], left: Operand, right: Operand): boolean {
  switch (operator) {
    case '==':
      return String(inSeconds(left)) === String(inSeconds(right));
    case '>':
      return left > right;
    case '<':
      return left < right;
    default:
      return false;
  }
}

function calculateComparisonByQuestionType(
  operator: Expression['operator'],
  { value: literal }: Expression,
  { data }: DiseaseMonitoringAnswer,
  type: Question['type'],
): boolean {
  if ((data ?? null) === null || (literal ?? null) === null) {
    return false;
  }
  const value = literal as Exclude<typeof literal, undefined>;
  switch (type) {
    case 'integer':
    case 'scale':
    case 'boolean':
      return calculateComparison(operator, String(data), value);
    case 'decimal':
      return calculateComparison(operator, String((data as Measurement).value), value);
    case 'date':
      return calculateComparison(operator, new Date(String(data)), new Date(String(value)));
    case 'single_choice':
    case 'multiple_choice':
      return (data as readonly Choice[]).some(({ id }) => calculateComparison(operator, String(id), value));
    default:
      return false;
  }
}

function isExpressionCorrect({ type, operator, parts = [] }: Expression, questions: readonly Question[], answers: Answers): boolean {
  const holds = (part: Expression) => isExpressionCorrect(part, questions, answers);
  if (type === 'comparison') {
    const slug = parts.find((part) => part.type === 'answer')?.question ?? '';
    const literal = parts.find((part) => part.type === 'literal');
    const answer = answers.get(slug);
    const question = questions.find((one) => one.slug === slug);
    return !!literal && !!answer && !!question && calculateComparisonByQuestionType(operator, literal, answer, question.type);
  }
  if (type === 'boolean') {
    return parts.length > 0 && ((operator === 'AND' && parts.every(holds)) || (operator === 'OR' && parts.some(holds)));
  }
  return type === 'default';
}

/** The outcomes of all rules that are true, in the order of the rules. Only the first one is used. */
export const getExpressionNext = ({ expressions = [] }: Question, questions: readonly Question[], answers: Answers): Outcome[] =>
  expressions.flatMap((rule) => (rule.outcome && isExpressionCorrect(rule, questions, answers) ? [rule.outcome] : []));

/** The index of the next question, or `undefined` when the check ends. */
export function nextExpressionQuestion(questions: readonly Question[], question: Question, outcome?: Outcome): number | undefined {
  const target = outcome?.type === 'GO_TO' ? questions.findIndex(({ slug }) => slug === outcome.question) : -1;
  if (target >= 0) {
    return target;
  }
  const next = questions.indexOf(question) + 1;
  const leadsOn = !outcome || outcome.type === 'GO_TO'; // a GO_TO with an unknown question continues with the next one
  return leadsOn && next < questions.length ? next : undefined;
}
