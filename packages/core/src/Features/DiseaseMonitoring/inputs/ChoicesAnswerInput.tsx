import { TestIds } from '@kelvo/questionnaire/inputs';
import { useState } from 'react';
import { View } from 'react-native';

import { CheckRow } from '../../../UI/controls';
import { parseChoicesString } from '../model/choices';
import { type Choice } from '../model/expressions';
import { AnswerForm, type InputProps } from './AnswerForm';

interface ChoicesAnswerInputProps extends InputProps<readonly Choice[]> {
  choices?: string;
  type: 'single_choice' | 'multiple_choice';
}

export function ChoicesAnswerInput({
  answer = [],
  label,
  onSetAnswer,
  getNextQuestion,
  explanation,
  choices,
  type,
}: ChoicesAnswerInputProps) {
  const options = parseChoicesString(choices);
  const limit = type === 'single_choice' ? 1 : options.length;
  const [chosen, setChosen] = useState(answer);
  const toggle = (option: Choice) => {
    const others = chosen.filter(({ id }) => id !== option.id);
    const isFull = chosen.length >= limit;
    const next = others.length < chosen.length ? others : isFull ? [option] : [...chosen, option];
    setChosen(next);
    onSetAnswer(next);
  };
  return (
    <AnswerForm explanation={explanation} isComplete={chosen.length > 0} onContinue={getNextQuestion}>
      <View role="group" accessibilityLabel={label}>
        {options.map((option) => (
          <View key={option.id} testID={TestIds.textChoice(option.id)}>
            <CheckRow
              testID={TestIds.checkboxChoice(option.id)}
              text={option.label}
              value={chosen.some(({ id }) => id === option.id)}
              onValueChange={() => toggle(option)}
            />
          </View>
        ))}
      </View>
    </AnswerForm>
  );
}
