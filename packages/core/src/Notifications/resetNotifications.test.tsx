import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { notifications as phone } from '@kelvo/platform/notifications';

import { resetNotifications, scheduleReminders } from './notificationCentre';
import { getNonDeletedReminders, Reminder } from './reminders/Reminder';

test('cancels all notifications of the former user, and gives the next user the default reminders', async () => {
  await openLocalDatabase();
  const tea = Object.assign(new Reminder(), { hour: 16, minute: 0, isActive: true, activeOnWeekdays: 127, reminderName: 'Tee' });
  localDatabase.write(() => localDatabase.create('Reminder', tea));
  await scheduleReminders();
  expect(await phone.getTriggerNotifications()).toHaveLength(3);

  localDatabase.write(() => localDatabase.deleteAll('Reminder'));
  await resetNotifications();
  expect(await phone.getTriggerNotifications()).toEqual([]);
  expect(getNonDeletedReminders().map(({ hour, isActive }) => [hour, isActive])).toEqual([
    [10, false],
    [14, false],
    [21, false],
  ]);
});
