import { useQuery } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { useLayoutEffect } from 'react';
import { ScrollView } from 'react-native';

import { useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { PrimaryStatusBar } from '../../UI/layouts';
import { ReminderRow } from '../components/ReminderRow';
import { SilenceNotice } from '../components/SilenceNotice';
import { mapRealmReminderToReminder } from '../reminders/Reminder';
import { applyReminderChange } from '../setReminders';

type Routes = Record<string, object | undefined>;

function AddButton() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<StackNavigationProp<Routes>>();
  return (
    <Button
      testID="Add Reminder"
      accessibilityLabel={formatMessage({ id: 'reminders.add' })}
      hitSlop={8}
      style={{ padding: 8, marginRight: 8 }}
      onPress={() => navigation.push(ScreenNames.ReminderDetails)}
    >
      <Icon name="add" size={26} color={getTheme().colors.white} />
    </Button>
  );
}

/** The user's reminders, each with its switch. */
export function RemindersListScreen() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { colors } = getTheme();
  const reminders = useQuery('Reminder', 'isDeleted == false').map(mapRealmReminderToReminder);
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <AddButton /> });
  }, [navigation]);
  return (
    <ScrollView testID="reminders_list" style={{ backgroundColor: colors.greyBg }}>
      <PrimaryStatusBar />
      <SilenceNotice otherwise="notifications.onlyWhileOpen" />
      {reminders.map((reminder) => (
        <ReminderRow
          key={reminder.realmIdString}
          data={reminder}
          openReminderDetailViews={({ realmIdString: id }) => navigation.navigate(ScreenNames.ReminderDetails, { id })}
          refreshReminderArrayFromChild={(change) => void applyReminderChange(change)}
        />
      ))}
    </ScrollView>
  );
}
