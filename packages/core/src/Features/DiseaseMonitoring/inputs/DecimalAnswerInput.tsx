import { parseNumber } from '@kelvo/app-config/numbers';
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

const PLAIN = { useGrouping: false };

/** Accepts numbers as laboratories print them: users who had to rewrite a value might misplace the decimal mark. */
const printed = /^\d+([.,]\d\d?)?$/;
/** Matches a thousands separator, as in "1.250". Only calprotectin can be that high; for CRP, "1.250" is rejected. */
const thousands = /^([1-9]\d?\d?)[.,](?=\d{3}$)/;
const examples: Record<LabValue, number> = { crp: 12.3, calprotectin: 187 };

/** The input for a laboratory value with its unit. */
export function DecimalAnswerInput(props: DecimalAnswerInputProps) {
  const { answer, label, onSetAnswer, getNextQuestion, explanation, type = 'crp' } = props;
  const { formatMessage, formatNumber } = useIntl();
  const [text, setText] = useState(() => (answer ? formatNumber(answer.value, PLAIN) : ''));
  const [unit, setUnit] = useState(answer?.unit_value ?? '');
  const digits = type === 'calprotectin' ? text.replace(thousands, '$1') : text;
  const value = printed.test(digits) ? parseNumber(digits) : 0;
  const example = formatNumber(examples[type in examples ? type : 'crp']); // a newer server may ask for an unknown laboratory value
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
