import { type AnswerValue, type QuestionChoice, type QuestionExpression, QuestionType } from '@kelvo/core/Api';

const timeOf = (value: unknown) => (value instanceof Date ? value.getTime() : value);

/** `==` and `!=` compare texts literally. `>` and `<` compare the numbers at the beginning of the texts. */
function calculateComparison(operator: string, left: unknown, right: unknown): boolean {
  const areTexts = typeof left === 'string' && typeof right === 'string';
  const numberIn = (value: unknown) => (areTexts ? Number.parseFloat(String(value)) : Number(value));
  switch (operator) {
    case '==':
      return timeOf(left) === timeOf(right);
    case '!=':
      return timeOf(left) !== timeOf(right);
    case '>':
      return numberIn(left) > numberIn(right);
    case '<':
      return numberIn(left) < numberIn(right);
    default:
      return false;
  }
}

const textIn = (value: AnswerValue) => (typeof value === 'object' ? undefined : String(value));
const dateIn = (text?: string) => (text === undefined ? undefined : new Date(text));
const choicesIn = (value: AnswerValue) => [value ?? []].flat() as readonly QuestionChoice[];
/** What the user typed under "other" has no id. */
const idOf = (choice?: QuestionChoice) => (choice?.id == null ? undefined : String(choice.id));

/** The values of an answer that are compared. In a multiple-choice answer, each choice is compared separately. */
function comparedValues(value: AnswerValue, type: `${QuestionType}`): unknown[] {
  switch (type) {
    case QuestionType.CHAR:
    case QuestionType.TEXT:
    case QuestionType.INTEGER:
    case QuestionType.SCALE:
      return [textIn(value)];
    case QuestionType.DATE:
      return [dateIn(textIn(value))];
    case QuestionType.SINGLE_CHOICE:
      return [idOf(choicesIn(value)[0])];
    case QuestionType.MULTIPLE_CHOICE:
      return choicesIn(value).map(idOf);
    default:
      return [];
  }
}

/**
 * Compares an answer with a fixed value, according to the question's type. The answer to a skipped question is `null`, which differs from
 * every value. Only for a skipped multiple-choice question is every comparison false, even `!=`.
 */
export function calculateComparisonByQuestionType(
  operator: string,
  literal: Pick<QuestionExpression, 'value'>,
  answer: { value?: AnswerValue },
  type: `${QuestionType}`,
): boolean {
  if (answer.value === undefined || literal.value == null) {
    return false;
  }
  const right = type === QuestionType.DATE ? dateIn(String(literal.value)) : literal.value;
  return comparedValues(answer.value, type).some((left) => calculateComparison(operator, left, right));
}
