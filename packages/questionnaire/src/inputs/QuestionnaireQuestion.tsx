/*
 * Chooses the input component for a question and adapts the stored answer to it. Choice inputs
 * receive the answer as it is, since it may be an object or a list; the other inputs that show an
 * answer receive text or null. While the context reports that an answer is being submitted, they
 * are disabled.
 */
import { type AnswerValue, type QuestionDefinition, QuestionType } from '@kelvo/core/Api';

import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { ChoiceQuestion } from './ChoiceQuestion';
import { DateQuestion } from './DateQuestion';
import { InputQuestion } from './InputQuestion';
import { QuestionnaireInformation } from './QuestionnaireInformation';
import { ScaleQuestion } from './ScaleQuestion';
import { TextQuestion } from './TextQuestion';

export interface QuestionProps {
  question: QuestionDefinition;
  answerValue: AnswerValue;
  setAnswerValue: (value: AnswerValue) => void;
}

/** The input for the question's type. */
export function QuestionnaireQuestion({ question, answerValue, setAnswerValue }: QuestionProps) {
  const { submittingAnswer } = useQuestionnaire();
  const shared = { question, setAnswerValue, disabled: submittingAnswer };
  // The typeof null is 'object' too, so no answer becomes null here, as do choices. A number such
  // as 5 becomes '5'.
  const text = typeof answerValue === 'object' ? null : String(answerValue);
  switch (question.type) {
    case QuestionType.INFO:
      return <QuestionnaireInformation question={question} setAnswerValue={setAnswerValue} />;
    case QuestionType.DATE:
      return <DateQuestion {...shared} answerValue={text} />;
    case QuestionType.SINGLE_CHOICE:
      return <ChoiceQuestion {...shared} answer={answerValue} isSingleChoice />;
    case QuestionType.MULTIPLE_CHOICE:
      return <ChoiceQuestion {...shared} answer={answerValue} />;
    case QuestionType.SCALE:
      return <ScaleQuestion {...shared} answer={text} />;
    case QuestionType.INTEGER:
      return <InputQuestion {...shared} answer={text} />;
    // Covers long texts as well as types without a case of their own; TextQuestion looks at the
    // type again.
    default:
      return <TextQuestion {...shared} answer={text} />;
  }
}
