import { writeDate } from '@kelvo/app-config/dates';
import { getTheme } from '@kelvo/theme';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../../../Language';
import { Touchable } from '../../buttons/Touchable';
import { Picture, type PictureSource } from '../../icons';
import { Text } from '../../text';
import { CustomDateTimePicker, type CustomDateTimePickerProps, type DateTimePickerHandle } from './CustomDateTimePicker';

export interface DatePickerRowProps {
  /** The initial date. Later changes of this prop are ignored. */
  defaultValue?: Date;
  maximum?: Date;
  minimum?: Date;
  mode: CustomDateTimePickerProps['mode'];
  placeholder?: string;
  /** The icon of the button that clears the date. There is no such button when this is omitted. */
  deleteButtonImage?: PictureSource;
  /** Called when the user clears the date. When omitted, the parent is not informed and keeps the last date. */
  onClear?: () => void;
  displayFormat?: string;
  onSelectDate: (date: Date) => void;
}

export function DatePickerRow({
  defaultValue,
  maximum,
  minimum,
  mode,
  placeholder,
  deleteButtonImage,
  onClear,
  displayFormat = 'DD. MMMM YYYY',
  onSelectDate,
}: DatePickerRowProps) {
  const { colors, fonts } = getTheme();
  const { formatMessage, locale } = useIntl();
  const [date, setDate] = useState(defaultValue);
  const picker = useRef<DateTimePickerHandle>(null);
  const empty = placeholder ?? formatMessage({ id: '_common.selectDate', defaultMessage: 'Select a Date' });
  return (
    <View>
      <View style={styles.row}>
        <Touchable
          activeOpacity={0.6}
          onPress={() => {
            picker.current?.show();
          }}
          style={[styles.date, { borderColor: colors.dusk }]}
        >
          <Text style={[{ fontFamily: fonts.medium, color: colors.dusk }, !date && styles.empty]}>
            {date ? writeDate(date, displayFormat, locale) : empty}
          </Text>
        </Touchable>
        {deleteButtonImage != null && (
          <Touchable
            hitSlop={14}
            accessibilityLabel={formatMessage({ id: '_common.reset', defaultMessage: 'Reset' })}
            onPress={() => {
              setDate(undefined);
              onClear?.();
            }}
          >
            <Picture source={deleteButtonImage} style={styles.clear} />
          </Touchable>
        )}
      </View>
      <CustomDateTimePicker
        ref={picker}
        date={defaultValue}
        mode={mode}
        maximumDate={maximum}
        minimumDate={minimum}
        onDateSelect={(picked) => {
          onSelectDate(picked);
          setDate(picked);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  date: { flex: 1, minHeight: 44, justifyContent: 'center', borderTopWidth: 1, borderBottomWidth: 1 },
  empty: { opacity: 0.4 },
  clear: { width: 16, height: 16 },
});
