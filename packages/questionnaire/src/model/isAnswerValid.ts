import { type AnswerValue, type QuestionDefinition, QuestionType } from '@kelvo/core/Api';

/** Whether the user may go on with this value. One that he has not entered counts as 0 where there are bounds. */
export function isAnswerValid({ type, required, minimum, maximum }: QuestionDefinition, value: AnswerValue): boolean {
  if (required && (value === null || value === '' || (Array.isArray(value) && value.length === 0))) {
    return false;
  }
  if (type !== QuestionType.INTEGER && type !== QuestionType.SCALE) {
    return true;
  }
  const number = Number(value);
  return !(minimum != null && number < minimum) && !(maximum != null && number > maximum);
}
