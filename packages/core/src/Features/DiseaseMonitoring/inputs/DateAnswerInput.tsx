import { dayFrom, formatDate } from '@kelvo/app-config/dates';
import { now } from '@kelvo/platform/clock';
import { TestIds } from '@kelvo/questionnaire/inputs';
import { useState } from 'react';
import { View } from 'react-native';

import { Calendar } from '../../../UI/controls';
import { AnswerForm, type InputProps } from './AnswerForm';

export function DateAnswerInput({ answer, label, onSetAnswer, getNextQuestion, explanation }: InputProps<string>) {
  const [day, setDay] = useState(() => (answer ? dayFrom(answer) : now()));
  return (
    <AnswerForm
      isComplete
      explanation={explanation}
      onContinue={() => {
        onSetAnswer(formatDate(day));
        getNextQuestion();
      }}
    >
      <View role="group" testID={TestIds.dateInput} accessibilityLabel={label}>
        <Calendar picked={day} onPick={setDay} />
      </View>
    </AnswerForm>
  );
}
