import { date, filled, flag, listField, number, type Read, record, recordField, wholeNumber } from '../http/fields';
import { Refusal } from '../http/refusal';
import { type Question, type Questions } from './model';

export interface Answer {
  slug: string;
  data: unknown;
}

const day: Read = (value) => (date(value) === undefined ? undefined : String(value).slice(0, 10));

/** Returns a function that checks a value: it gives back the value to store, or undefined when it doesn't fit the question's type. */
function readData(question: Question): Read {
  switch (question.type) {
    case 'boolean':
      return flag;
    case 'integer':
    case 'scale':
      return wholeNumber;
    case 'date':
      return day;
    case 'decimal':
      return recordField({ required: { value: number, unit_value: filled }, optional: {} });
    case 'single_choice':
    case 'multiple_choice':
      return (value) => {
        const chosen = listField((one) => (record(one) as { id?: unknown } | undefined)?.id)(value) as unknown[] | undefined;
        return chosen?.length && chosen.every((id) => typeof id === 'string' && Object.hasOwn(question.choices, id)) ? value : undefined;
      };
  }
}

function isLast(question: Question, data: unknown, dayBefore: (days: number) => string): boolean {
  switch (question.type) {
    case 'boolean':
      return data === question.endsWith;
    case 'date':
      return String(data) < dayBefore(question.oldestInDays);
    default:
      return false;
  }
}

/**
 * The answers up to the one that ends the check. The app may also send answers to later questions, which the user gave before going back
 * and changing an earlier answer. These are ignored. The request is refused when an answer is missing or doesn't fit its question.
 */
export function parseAnswers(questions: Questions, given: readonly Answer[], dayBefore: (days: number) => string): Map<string, unknown> {
  const answers = new Map<string, unknown>();
  for (const [slug, question] of Object.entries(questions)) {
    const data = readData(question)(given.find((answer) => answer.slug === slug)?.data);
    if (data === undefined) {
      throw new Refusal(400, { [slug]: ['This question needs an answer.'] });
    }
    answers.set(slug, data);
    if (isLast(question, data, dayBefore)) {
      break;
    }
  }
  return answers;
}
