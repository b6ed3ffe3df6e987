import { TestIds } from '@kelvo/questionnaire/inputs';
import { useState } from 'react';
import { View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { CheckRow } from '../../../UI/controls';
import { AnswerForm, type InputProps } from './AnswerForm';

export function BooleanAnswerInput({ answer, label, onSetAnswer, getNextQuestion, explanation }: InputProps<boolean>) {
  const formatMessage = useFormatMessage();
  const [chosen, choose] = useState(answer);
  const row = (value: boolean, key: 'checkboxYes' | 'checkboxNo', text: string) => (
    <CheckRow
      testID={TestIds[key]}
      text={text}
      value={chosen === value}
      onValueChange={(isChecked) => choose(isChecked ? value : undefined)}
    />
  );
  return (
    <AnswerForm
      explanation={explanation}
      isComplete={chosen !== undefined}
      onContinue={() => {
        onSetAnswer(chosen);
        getNextQuestion();
      }}
    >
      <View role="group" accessibilityLabel={label}>
        {row(true, 'checkboxYes', formatMessage({ id: 'onboarding.common.yes' }))}
        {row(false, 'checkboxNo', formatMessage({ id: 'onboarding.common.no' }))}
      </View>
    </AnswerForm>
  );
}
