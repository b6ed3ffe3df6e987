import { type AnswerValue, type QuestionDefinition, QuestionType, type SubmissionAnswer } from '@kelvo/core/Api';

const isEmpty = (value: AnswerValue) => value === null || value === '' || (Array.isArray(value) && value.length === 0);

/** Stricter than `Number`, which reads "1e1" as 10 and a blank as 0. */
export const isWholeNumber = (text: string): boolean => /^-?\d+$/.test(text.trim());

/** Whether the user may continue with this value. A missing number counts as 0 when there are bounds. */
export function isAnswerValid({ type, required, minimum, maximum }: QuestionDefinition, value: AnswerValue): boolean {
  if (required && isEmpty(value)) {
    return false;
  }
  if (type !== QuestionType.INTEGER && type !== QuestionType.SCALE) {
    return true;
  }
  if (type === QuestionType.INTEGER && typeof value === 'string' && value !== '' && !isWholeNumber(value)) {
    return false;
  }
  const number = Number(value);
  return !(minimum != null && number < minimum) && !(maximum != null && number > maximum);
}

/** Whether the user has answered the question, or skipped one that requires no answer. */
export const isDone = ({ slug, required }: QuestionDefinition, answers: readonly SubmissionAnswer[]): boolean => {
  const answer = answers.find(({ question }) => question === slug);
  return answer !== undefined && !(required && isEmpty(answer.value));
};
