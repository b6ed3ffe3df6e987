import { TestIds } from '@kelvo/questionnaire/inputs';
import { useState } from 'react';

import { useFormatMessage } from '../../../Language';
import { AnswerForm, type InputProps } from './AnswerForm';
import { NumberField } from './NumberField';

interface IntegerAnswerInputProps extends InputProps<string> {
  minimum?: number;
  /** No limit when omitted or 0. */
  maximum?: number;
}

/** The input for a count. Accepts only whole numbers from 0. */
export function IntegerAnswerInput(props: IntegerAnswerInputProps) {
  const { answer = '', label, onSetAnswer, getNextQuestion, explanation, minimum = 0, maximum = 0 } = props;
  const formatMessage = useFormatMessage();
  const [text, setText] = useState(answer);
  const value = Number(text);
  const isValid = /^\s*\d+\s*$/.test(text) && value >= minimum && (!maximum || value <= maximum);
  return (
    <AnswerForm
      explanation={explanation}
      isComplete={isValid}
      onContinue={() => {
        onSetAnswer(text);
        getNextQuestion();
      }}
    >
      <NumberField
        keyboardType="number-pad"
        testID={TestIds.integerInput}
        accessibilityLabel={label}
        value={text}
        onChange={setText}
        isValid={isValid}
        example="2"
        hint={
          maximum
            ? formatMessage({ id: 'disease.monitoring.question.range' }, { minimum, maximum })
            : formatMessage({ id: 'disease.monitoring.question.integer' })
        }
      />
    </AnswerForm>
  );
}
