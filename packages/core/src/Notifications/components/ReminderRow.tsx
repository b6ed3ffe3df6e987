import { capitalize } from '@kelvo/app-config/texts';
import { localDatabase } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../../Language';
import { Button } from '../../UI/buttons';
import { Switch } from '../../UI/controls';
import { Icon } from '../../UI/icons';
import { Text } from '../../UI/text';
import { type Reminder, timeOfDay } from '../reminders/Reminder';

const EVERY_DAY = 127;
const WEEKDAYS = 31;

function useReminderTexts(reminder: Reminder): { name: string; times: string } {
  const { formatMessage, formatTime } = useIntl();
  const localised = reminder.getLocalisedName();
  const name = typeof localised === 'string' ? localised : formatMessage(localised);
  const { hour, minute, activeOnWeekdays } = reminder;
  const timeDescription = formatTime(typeof hour === 'number' && typeof minute === 'number' ? timeOfDay(hour, minute) : now());
  const onDays = () => {
    const days = reminder.activeOnWeekdayIntlObject().map((day) => formatMessage(day));
    return `${days.join(', ')} ${formatMessage({ id: 'reminders.at' })} ${timeDescription}`;
  };
  const times =
    activeOnWeekdays === EVERY_DAY
      ? formatMessage({ id: 'reminders.everyDatAt%@' }, { timeDescription })
      : activeOnWeekdays === WEEKDAYS
        ? formatMessage({ id: 'reminders.weekdaysAt%@' }, { timeDescription })
        : onDays();
  return { name: capitalize(name), times };
}

interface ReminderRowProps {
  data: Reminder;
  openReminderDetailViews: (reminder: Reminder) => void;
  /** Called after the user has flipped the switch and the change is stored. */
  refreshReminderArrayFromChild: (change: { isActive: boolean }) => void;
}

export function ReminderRow({ data, openReminderDetailViews, refreshReminderArrayFromChild }: ReminderRowProps) {
  const { colors, fonts } = getTheme();
  const { name, times } = useReminderTexts(data);
  const flip = (isActive: boolean) => {
    localDatabase.write(() => localDatabase.create('Reminder', { ...data, isActive }, 'all'));
    refreshReminderArrayFromChild({ isActive });
  };
  return (
    <View style={[styles.row, { backgroundColor: colors.white, borderBottomColor: colors.lightGrey }]}>
      <Button testID="reminder_row" style={styles.texts} onPress={() => openReminderDetailViews(data)}>
        <Text numberOfLines={2} style={[styles.name, { color: colors.black, fontFamily: fonts.medium }]}>
          {name}
        </Text>
        <View style={styles.times}>
          <Icon name="clock" size={16} color={colors.darkGrey} />
          <Text style={[styles.time, { color: colors.darkGrey }]}>{times}</Text>
        </View>
      </Button>
      <Switch accessibilityLabel={name} value={data.isActive === true} onValueChange={flip} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, borderBottomWidth: 1 },
  texts: { flex: 1, alignItems: 'flex-start', paddingVertical: 14, gap: 4 },
  name: { fontSize: 16, lineHeight: 22 },
  times: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  time: { flexShrink: 1, fontSize: 14, lineHeight: 20 },
});
