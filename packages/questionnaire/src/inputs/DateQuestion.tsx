/*
 * Shows the chosen day on a button and opens the date picker on a tap. The picked date goes to the
 * parent as text, comes back as answerValue and is parsed again for both the button and the
 * picker, so the component keeps no date of its own.
 */
import { useIntl } from '@kelvo/core/Language';
import { Button } from '@kelvo/core/UI/buttons';
import { CustomDateTimePicker, type DateTimePickerHandle } from '@kelvo/core/UI/controls';
import { Text } from '@kelvo/core/UI/text';
import { dayFrom, formatDate } from '@kelvo/app-config/dates';
import { getTheme } from '@kelvo/theme';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { type InputProps } from './types';

interface DateQuestionProps extends Omit<InputProps, 'answer'> {
  answerValue: string | null;
}

export function DateQuestion({ question, answerValue, disabled, setAnswerValue }: DateQuestionProps) {
  const { colors, fonts } = getTheme();
  // Renamed because formatDate from the app's dates is used below as well: that one writes the
  // answer to be stored, this one the text on the button.
  const { formatDate: writeDay } = useIntl();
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
          {answerValue ? writeDay(dayFrom(answerValue), { dateStyle: 'long' }) : question.placeholder || '##/##/####'}
        </Text>
      </Button>
      <CustomDateTimePicker
        ref={picker}
        mode="date"
        date={answerValue ? dayFrom(answerValue) : undefined}
        onDateSelect={(date) => setAnswerValue(formatDate(date))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 56, paddingHorizontal: 16, borderWidth: 1, borderRadius: 6, alignItems: 'flex-start' },
});
