import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { Reminder } from '../reminders/Reminder';

interface WeekdayButtonsProps {
  /** The selected days, as ids from `Reminder.weekday_names`. */
  days: readonly string[];
  onChange: (days: readonly string[]) => void;
  textStyleOf: (isOn: boolean) => TextStyle;
  /** The prefix of the buttons' test ids. */
  testID: string;
  style?: ViewStyle;
}

/** Buttons to choose the weekdays of a reminder. */
export function WeekdayButtons({ days, onChange, textStyleOf, testID, style }: WeekdayButtonsProps) {
  const formatMessage = useFormatMessage();
  return (
    <View style={[styles.days, style]}>
      {Reminder.weekday_names.map((day) => {
        const isOn = days.includes(day.id);
        const pressed: object = { 'aria-pressed': isOn };
        return (
          <Button
            key={day.id}
            {...pressed}
            testID={`${testID}_${day.id}`}
            style={styles.day}
            onPress={() => onChange(isOn ? days.filter((id) => id !== day.id) : [...days, day.id])}
          >
            <Text style={textStyleOf(isOn)}>{formatMessage(day)}</Text>
          </Button>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ days: { flexDirection: 'row', justifyContent: 'space-between' }, day: { flex: 1, minHeight: 44 } });
