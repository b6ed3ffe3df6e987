import { type AnswerValue, type QuestionChoice, type QuestionDefinition } from '@kelvo/core/Api';

type Selection = readonly QuestionChoice[];
type Options = Pick<QuestionDefinition, 'other_option' | 'none_of_above_option'>;

/** Some servers send the ids of the special choices as texts. */
const isChoice = ({ id }: QuestionChoice, option: number | null) => id !== null && option !== null && Number(id) === Number(option);
export const isOtherOption = (choice: QuestionChoice, question: Options) => isChoice(choice, question.other_option);
export const isNoneOfAbove = (choice: QuestionChoice, question: Options) => isChoice(choice, question.none_of_above_option);
/** Whether the choice is a text that the user has typed. */
const isTyped = ({ id }: QuestionChoice) => id === null;

export const selectionIn = (answer: AnswerValue): Selection => [answer ?? []].flat() as Selection;
export const typedIn = (selection: Selection): string => selection.find(isTyped)?.label ?? '';

const withTyped = (selection: Selection, question: Options, text: string): Selection =>
  text && selection.some((choice) => isOtherOption(choice, question)) && !selection.some(({ label }) => label === text)
    ? [...selection, { id: null, label: text }]
    : selection;

export const listOrNull = (selection: Selection): AnswerValue => (selection.length > 0 ? selection : null);

/** The answer after a tap on a choice of a single-choice question. */
export function chooseOne(choice: QuestionChoice, question: Options, text: string): AnswerValue {
  const selection = withTyped([choice], question, text);
  return selection.length > 1 ? selection : choice;
}

/** The answer after a tap on a choice of a multiple-choice question. */
export function toggle(selection: Selection, choice: QuestionChoice, question: Options, text: string): AnswerValue {
  const isChosen = selection.some(({ id }) => id === choice.id);
  if (isNoneOfAbove(choice, question)) {
    return listOrNull(isChosen ? selection.filter(({ id }) => id !== choice.id) : [choice]);
  }
  const others = selection.filter((other) => other.id !== choice.id && !isTyped(other) && !isNoneOfAbove(other, question));
  return listOrNull(withTyped(isChosen ? others : [...others, choice], question, text));
}

/** The answer after a change of the text under "other". */
export function retype(selection: Selection, question: Options, text: string, isSingle: boolean): AnswerValue {
  const changed = withTyped(
    selection.filter((choice) => !isTyped(choice)),
    question,
    text,
  );
  return isSingle && changed.length === 1 ? (changed[0] ?? null) : listOrNull(changed);
}
