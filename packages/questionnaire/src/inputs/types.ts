import { type AnswerValue, type QuestionDefinition } from '@kelvo/core/Api';

/** The props of every input. An input shows the answer and reports changes; the question's page stores and saves them. */
export interface InputProps<Answer extends AnswerValue = string | null> {
  question: QuestionDefinition;
  answer: Answer;
  setAnswerValue: (value: AnswerValue) => void;
  /** True while an answer is being saved. */
  disabled: boolean;
}
