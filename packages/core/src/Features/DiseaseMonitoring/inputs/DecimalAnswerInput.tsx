import { numberFromText } from '@kelvo/app-config/numbers';
import { AccessibilityLabels, TestIds } from '@kelvo/questionnaire/inputs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type LabValue } from '../../../Api';
import { useIntl } from '../../../Language';
import { CustomTextInput } from '../../../UI/forms';
import { type Measurement } from '../model/expressions';
import { AnswerForm, type InputProps } from './AnswerForm';
import { UnitsDropdown } from './UnitsDropdown';

interface DecimalAnswerInputProps extends InputProps<Measurement> {
  type?: LabValue;
}

/** A value from the laboratory, with two decimal places: so nobody leaves out the decimal mark by mistake. */
export function DecimalAnswerInput(props: DecimalAnswerInputProps) {
  const { answer, onSetAnswer, getNextQuestion, explanation, type = 'crp' } = props;
  const { formatNumber } = useIntl();
  const [text, setText] = useState(() => (answer ? formatNumber(answer.value) : ''));
  const [unit, setUnit] = useState(answer?.unit_value ?? '');
  const [isTouched, setTouched] = useState(false);
  const value = /^\d+[.,]\d\d$/.test(text) ? numberFromText(text) : 0;
  return (
    <AnswerForm
      explanation={explanation}
      isComplete={value > 0}
      onContinue={() => {
        onSetAnswer({ value, unit_type: type, unit_value: unit } satisfies Measurement);
        getNextQuestion();
      }}
    >
      <View style={styles.row}>
        <CustomTextInput
          testID={TestIds.decimalInput}
          accessibilityLabel={AccessibilityLabels.decimalInput}
          inputType="other"
          keyboardType="numeric"
          autoCapitalize="none"
          autoCorrect={false}
          placeholder={formatNumber(2.34)}
          value={text}
          touched={isTouched}
          valid={value > 0}
          onChangeText={(typed) => {
            setTouched(true);
            setText(typed);
          }}
          style={styles.value}
        />
        <View style={styles.unit}>
          <UnitsDropdown type={type} value={answer?.unit_value} onChange={setUnit} />
        </View>
      </View>
    </AnswerForm>
  );
}

const styles = StyleSheet.create({
  // Its menu lies over what follows.
  row: { flexDirection: 'row', gap: 12, zIndex: 1 },
  value: { flex: 3, marginBottom: 0 },
  unit: { flex: 2 },
});
