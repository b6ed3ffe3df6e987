import { localDatabase } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { uses24HourClock } from '@kelvo/platform/device';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { closeScreen } from '../../Routes';
import { Button, TemplateTextButton } from '../../UI/buttons';
import { CustomDateTimePicker, type DateTimePickerHandle, Switch } from '../../UI/controls';
import { TextInput } from '../../UI/forms';
import { PrimaryStatusBar } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { WeekdayButtons } from '../components/WeekdayButtons';
import { mapRealmReminderToReminder, Reminder, timeOfDay } from '../reminders/Reminder';
import { applyReminderChange } from '../setReminders';
import { timeText } from './timeText';

const everyDay = Reminder.weekday_names.map(({ id }) => id);

function storedReminder(id?: string): Reminder | undefined {
  const stored = id ? localDatabase.objectForPrimaryKey('Reminder', id) : null;
  return stored ? mapRealmReminderToReminder(stored) : undefined;
}

function HeaderText({ title, isBold, onPress }: { title: string; isBold?: boolean; onPress: () => void }) {
  const { colors, fonts } = getTheme();
  return (
    <Button
      testID={isBold ? 'save_reminder_button' : 'back'}
      accessibilityLabel={title}
      hitSlop={8}
      style={styles.headerText}
      onPress={onPress}
    >
      <Text style={{ color: colors.white, fontSize: 16, fontFamily: isBold ? fonts.semibold : fonts.regular }}>{title}</Text>
    </Button>
  );
}

/** A new reminder, or an existing one to change or delete. */
export function ReminderDetailScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Record<string, { id?: string } | undefined>>>();
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const [present] = useState(() => storedReminder(params?.id));
  const [reminderName, setReminderName] = useState(() => {
    const name = present?.reminderName || present?.reminderDefaultNameKey ? present.getLocalisedName() : '';
    return typeof name === 'string' ? name : formatMessage(name);
  });
  const [isSmartReminder, setSmartReminder] = useState(present ? present.isSmartReminder === true : true);
  const [activeWeekdays, setActiveWeekdays] = useState<readonly string[]>(
    () => present?.activeOnWeekdayIntlObject().map(({ id }) => id) ?? everyDay,
  );
  const [time, setTime] = useState({ hour: present?.hour ?? 9, minute: present?.minute ?? 0 });
  const picker = useRef<DateTimePickerHandle>(null);

  const store = (reminder: Reminder) => {
    localDatabase.write(() => localDatabase.create('Reminder', reminder, 'all'));
    void applyReminderChange(reminder);
    closeScreen(navigation);
  };
  const save = () => {
    const key = present?.reminderDefaultNameKey;
    const reminder = Object.assign(present ?? new Reminder(), time, {
      reminderName: reminderName.trim() || (key ? formatMessage({ id: key, defaultMessage: '' }) : ''),
      isSmartReminder,
      isActive: true,
    });
    reminder.setActiveWeekdaysByIntlId(activeWeekdays);
    store(reminder);
  };
  const askToDelete = (reminder: Reminder) => {
    alert(formatMessage({ id: 'reminders.delete.title' }), formatMessage({ id: 'reminders.delete.text' }), [
      { text: formatMessage({ id: '_common.cancel' }), style: 'cancel' },
      {
        text: formatMessage({ id: '_common.delete.Normal' }),
        style: 'destructive',
        onPress: () => store(Object.assign(reminder, { isActive: false, isDeleted: true })),
      },
    ]);
  };

  useLayoutEffect(() => {
    navigation.setOptions({
      title: formatMessage({ id: 'reminders.remindersSettings' }),
      headerTitleAlign: 'center',
      headerTitleStyle: { fontSize: 16, color: colors.white, fontFamily: fonts.medium },
      headerStyle: { backgroundColor: colors.primary, boxShadow: 'none', borderBottomWidth: 0 },
      headerLeft: () => <HeaderText title={formatMessage({ id: '_common.goBack' })} onPress={() => navigation.goBack()} />,
      headerRight: () => <HeaderText isBold title={formatMessage({ id: '_common.save' })} onPress={save} />,
    });
  });

  return (
    <ScrollView style={{ backgroundColor: colors.white }} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <PrimaryStatusBar />
      <Button testID="reminder_time" style={styles.time} onPress={() => picker.current?.show()}>
        <Text style={[styles.clock, { color: colors.primary, fontFamily: fonts.medium }]}>
          {timeText(time.hour, time.minute, uses24HourClock())}
        </Text>
      </Button>
      <CustomDateTimePicker
        ref={picker}
        mode="time"
        date={timeOfDay(time.hour, time.minute)}
        onDateSelect={(date) => setTime({ hour: date.getHours(), minute: date.getMinutes() })}
      />
      <WeekdayButtons
        testID="reminder_day"
        days={activeWeekdays}
        onChange={setActiveWeekdays}
        textStyleOf={(isOn) => ({ fontSize: 16, fontFamily: fonts.medium, color: isOn ? colors.primary : colors.mediumGrey })}
        style={{ marginBottom: 16 }}
      />
      <TextInput
        testID="reminder_name"
        value={reminderName}
        onChangeText={setReminderName}
        accessibilityLabel={formatMessage({ id: 'reminders.reminderNamePlaceholder.Placeholder' })}
        placeholder={formatMessage({ id: 'reminders.reminderNamePlaceholder.Placeholder' })}
      />
      <View style={styles.smart}>
        <Text style={[styles.smartLabel, { color: colors.black, fontFamily: fonts.medium }]}>
          {formatMessage({ id: 'reminders.smartReminder' })}
        </Text>
        <Switch
          accessibilityLabel={formatMessage({ id: 'reminders.smartReminder' })}
          value={isSmartReminder}
          onValueChange={setSmartReminder}
        />
      </View>
      <Text style={{ color: colors.darkGrey, fontSize: 14, lineHeight: 20 }}>
        {formatMessage({ id: 'reminders.doNotRemindMeIfIHaveEnteredTrackingDataWithinTwoHoursOfTheReminderOccuring' })}
      </Text>
      {present && (
        <TemplateTextButton
          testID="delete_reminder_button"
          underline={false}
          title={formatMessage({ id: '_common.delete.Normal' })}
          style={styles.delete}
          textStyle={{ color: colors.destructiveRed }}
          onPress={() => askToDelete(present)}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  headerText: { paddingHorizontal: 12, paddingVertical: 10 },
  time: { alignSelf: 'center', paddingHorizontal: 24, paddingVertical: 12 },
  clock: { fontSize: 44, lineHeight: 54 },
  smart: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  smartLabel: { flex: 1, fontSize: 16, lineHeight: 22 },
  delete: { marginTop: 24, alignSelf: 'center' },
});
