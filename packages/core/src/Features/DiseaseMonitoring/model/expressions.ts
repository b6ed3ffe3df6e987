// The rules of the activity check: one comparison each, and the first that holds leads on. Questionnaires have others, see
// questionnaire/src/model/expressions.ts. The server words both, and compares differently in each.

import {
  type DiseaseMonitoringAnswer,
  type DiseaseMonitoringExpression as Expression,
  type DiseaseMonitoringOutcome as Outcome,
  type DiseaseMonitoringQuestion as Question,
  type LabValue,
} from '../../../Api';

/** By the questions' slugs, in the order in which they were first answered. */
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

/** What is equal is equal as written. A text is ordered like a text, unless a number stands against it. */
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

/** Where the question's rules lead, in their order: the first one counts. */
export const getExpressionNext = ({ expressions = [] }: Question, questions: readonly Question[], answers: Answers): Outcome[] =>
  expressions.flatMap((rule) => (rule.outcome && isExpressionCorrect(rule, questions, answers) ? [rule.outcome] : []));

/** The place of the question that comes next; none at the end. */
export function nextExpressionQuestion(questions: readonly Question[], question: Question, outcome?: Outcome): number | undefined {
  const target = outcome?.type === 'GO_TO' ? questions.findIndex(({ slug }) => slug === outcome.question) : -1;
  if (target >= 0) {
    return target;
  }
  const next = questions.indexOf(question) + 1;
  const leadsOn = !outcome || outcome.type === 'GO_TO'; // also to a question that isn't there
  return leadsOn && next < questions.length ? next : undefined;
}
