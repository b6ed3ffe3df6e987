import { Button } from '@kelvo/core/UI/buttons';
import { CustomDateTimePicker, type DateTimePickerHandle } from '@kelvo/core/UI/controls';
import { Text } from '@kelvo/core/UI/text';
import { formatDate } from '@kelvo/app-config/dates';
import { getTheme } from '@kelvo/theme';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { type InputProps } from './types';

interface DateQuestionProps extends Omit<InputProps, 'answer'> {
  answerValue: string | null;
}

/** The local day that the text names. Read as it stands, it would be the day before in the west. */
const dayIn = (text: string | null) => (text ? new Date(`${text}T12:00`) : undefined);

export function DateQuestion({ question, answerValue, disabled, setAnswerValue }: DateQuestionProps) {
  const { colors, fonts } = getTheme();
  const picker = useRef<DateTimePickerHandle>(null);
  return (
    <>
      <Button
        testID="dateTimePicker"
        disabled={disabled}
        style={[styles.field, { borderColor: colors.mediumGrey }]}
        onPress={() => picker.current?.show()}
      >
        <Text style={{ color: answerValue ? colors.eggPlant : colors.darkGrey, fontFamily: fonts.medium }}>
          {answerValue || question.placeholder || '##/##/####'}
        </Text>
      </Button>
      <CustomDateTimePicker ref={picker} mode="date" date={dayIn(answerValue)} onDateSelect={(date) => setAnswerValue(formatDate(date))} />
    </>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 56, paddingHorizontal: 16, borderWidth: 1, borderRadius: 6, alignItems: 'flex-start' },
});
