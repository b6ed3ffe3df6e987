import { type DiseaseMonitoringAnswer, type DiseaseMonitoringQuestion } from '../../../Api';
import { plainText } from '../../../UI/markup';
import { type Choice, type Measurement } from '../model/expressions';
import { BooleanAnswerInput } from './BooleanAnswerInput';
import { ChoicesAnswerInput } from './ChoicesAnswerInput';
import { DateAnswerInput } from './DateAnswerInput';
import { DecimalAnswerInput } from './DecimalAnswerInput';
import { IntegerAnswerInput } from './IntegerAnswerInput';
import { ScaleAnswerInput } from './ScaleAnswerInput';

interface AnswerInputProps {
  question: DiseaseMonitoringQuestion;
  answer?: DiseaseMonitoringAnswer;
  onSetAnswer: (value: unknown) => void;
  getNextQuestion: () => void;
}

/** The input for the question's type. */
export function AnswerInput({ question, answer, onSetAnswer, getNextQuestion }: AnswerInputProps) {
  const { explanation } = question;
  const data = answer?.data;
  const text = data === undefined ? undefined : String(data as string | number);
  const way = { onSetAnswer, getNextQuestion, label: plainText(question.question) };
  switch (question.type) {
    case 'integer':
      return <IntegerAnswerInput {...way} {...question} answer={text} />;
    case 'boolean':
      return <BooleanAnswerInput {...way} explanation={explanation} answer={data as boolean | undefined} />;
    case 'scale':
      return <ScaleAnswerInput {...way} {...question} answer={text} />;
    case 'multiple_choice':
    case 'single_choice':
      return <ChoicesAnswerInput {...way} {...question} type={question.type} answer={data as Choice[] | undefined} />;
    case 'date':
      return <DateAnswerInput {...way} explanation={explanation} answer={text} />;
    case 'decimal':
      return (
        <DecimalAnswerInput {...way} explanation={explanation} type={question.predefined_units} answer={data as Measurement | undefined} />
      );
    default:
      return <IntegerAnswerInput {...way} answer={text} />; // a type that this app doesn't know yet
  }
}
