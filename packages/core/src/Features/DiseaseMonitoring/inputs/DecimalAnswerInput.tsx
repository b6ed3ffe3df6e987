import { numberFromText } from '@kelvo/app-config/numbers';
import { TestIds } from '@kelvo/questionnaire/inputs';
import { useState } from 'react';
import { View } from 'react-native';

import { type LabValue } from '../../../Api';
import { useIntl } from '../../../Language';
import { type Measurement } from '../model/expressions';
import { AnswerForm, type InputProps } from './AnswerForm';
import { NumberField } from './NumberField';
import { UnitsDropdown } from './UnitsDropdown';

interface DecimalAnswerInputProps extends InputProps<Measurement> {
  type?: LabValue;
}

const PLACES = { minimumFractionDigits: 2, useGrouping: false };

/** A value from the laboratory, with two decimal places: so nobody leaves out the decimal mark by mistake. */
export function DecimalAnswerInput(props: DecimalAnswerInputProps) {
  const { answer, label, onSetAnswer, getNextQuestion, explanation, type = 'crp' } = props;
  const { formatMessage, formatNumber } = useIntl();
  const [text, setText] = useState(() => (answer ? formatNumber(answer.value, PLACES) : ''));
  const [unit, setUnit] = useState(answer?.unit_value ?? '');
  const value = /^\d+[.,]\d\d$/.test(text) ? numberFromText(text) : 0;
  const example = formatNumber(2.34);
  return (
    <AnswerForm
      explanation={explanation}
      isComplete={value > 0}
      onContinue={() => {
        onSetAnswer({ value, unit_type: type, unit_value: unit } satisfies Measurement);
        getNextQuestion();
      }}
    >
      <NumberField
        keyboardType="decimal-pad"
        testID={TestIds.decimalInput}
        accessibilityLabel={label}
        value={text}
        onChange={setText}
        isValid={value > 0}
        example={example}
        hint={formatMessage({ id: 'disease.monitoring.question.decimal' }, { example })}
      >
        <View style={{ flex: 2 }}>
          <UnitsDropdown type={type} value={answer?.unit_value} onChange={setUnit} />
        </View>
      </NumberField>
    </AnswerForm>
  );
}
