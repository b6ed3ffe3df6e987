import { type AnswerValue, type QuestionDefinition } from '@kelvo/core/Api';

/** What every input is given. It shows the answer and hands on each new one; the question's page keeps and saves it. */
export interface InputProps<Answer extends AnswerValue = string | null> {
  question: QuestionDefinition;
  answer: Answer;
  setAnswerValue: (value: AnswerValue) => void;
  /** While an answer is being saved. */
  disabled: boolean;
}
