import { AccessibilityLabels, TestIds } from '@kelvo/questionnaire/inputs';
import { useState } from 'react';

import { CustomTextInput } from '../../../UI/forms';
import { AnswerForm, type InputProps } from './AnswerForm';

interface IntegerAnswerInputProps extends InputProps<string> {
  /** None and 0 set no limit. */
  minimum?: number;
  maximum?: number;
}

export function IntegerAnswerInput(props: IntegerAnswerInputProps) {
  const { answer = '', onSetAnswer, getNextQuestion, explanation, minimum = 0, maximum = 0 } = props;
  const [text, setText] = useState(answer);
  const [isTouched, setTouched] = useState(false);
  const value = Number(text);
  const isWhole = /^\s*-?\d+\s*$/.test(text);
  const isValid = isWhole && (!minimum || value >= minimum) && (!maximum || value <= maximum);
  return (
    <AnswerForm
      explanation={explanation}
      isComplete={isValid}
      onContinue={() => {
        onSetAnswer(text);
        getNextQuestion();
      }}
    >
      <CustomTextInput
        testID={TestIds.integerInput}
        accessibilityLabel={AccessibilityLabels.integerInput}
        inputType="other"
        keyboardType="numeric"
        autoCapitalize="none"
        autoCorrect={false}
        placeholder="2"
        value={text}
        touched={isTouched}
        valid={isValid}
        onChangeText={(typed) => {
          setTouched(true);
          setText(typed);
        }}
        onBlur={() => setTouched(true)}
      />
    </AnswerForm>
  );
}
