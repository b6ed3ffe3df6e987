import { didPrefillReminders } from '@kelvo/app-config/constants';
import { localDatabase } from '@kelvo/database';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { notifications as phone } from '@kelvo/platform/notifications';

import { api, getRefreshToken } from '../Api';
import { CHANNEL_ID, scheduleReminders } from './reminders/scheduleReminders';
import { Reminder } from './reminders/Reminder';
import { NotificationSystem } from './system/NotificationSystem';
import { configurePushNotifications } from './taps/configurePushNotifications';

export { CHANNEL_ID, scheduleReminders } from './reminders/scheduleReminders';

/** The app's only notification system. */
export const mainNotificationSystem = new NotificationSystem(api);

async function syncPlan(): Promise<void> {
  if (!getRefreshToken()) {
    return; // the server has a plan only for signed-in users
  }
  await (mainNotificationSystem.initialized
    ? mainNotificationSystem.syncNotifications(true)
    : mainNotificationSystem.initialize({ debugMode: false }));
}

/** Places the reminders first: they need no server, and the user may leave the app before the server answers. */
export async function renewSchedule(): Promise<void> {
  await scheduleReminders();
  await syncPlan();
}

async function prefillReminders(): Promise<void> {
  const isPrefilled = await plainStore.get(didPrefillReminders).catch(() => null);
  if (!isPrefilled) {
    Reminder.createDefaultReminders();
    await plainStore.set(didPrefillReminders, 'true').catch(() => undefined); // harmless: `createDefaultReminders` skips existing reminders
  }
}

/** Cancels the planned notifications of a type. Waits for a running sync, which may still schedule notifications of that type. */
export const cancelNotificationsOfType = (type: string, before?: number): Promise<void> =>
  phone.undisturbed(() => mainNotificationSystem.components.scheduler.cancelNotificationsByType(type, before));

/** Shows notifications that came due while the app was closed, and starts listening to taps. */
export async function startNotifications(): Promise<void> {
  await prefillReminders();
  await phone.createChannel({ id: CHANNEL_ID, name: 'Kelvo EU', importance: 'high', vibration: true, sound: 'default' });
  await phone.getTriggerNotifications();
  await configurePushNotifications();
}

/** May never resolve: browsers show the permission request only after the user's next touch, and the user may never answer it. */
export async function startForUser(): Promise<void> {
  await renewSchedule();
  const before = await phone.checkPermission();
  if (before !== 'granted' && (await mainNotificationSystem.components.syncer.requestPermissions()).can_schedule) {
    await renewSchedule();
  }
}

/**
 * Call this right after the user has switched a reminder on. If the user has never answered the permission request, it is shown again,
 * before anything that takes time: browsers show it only right after a touch.
 */
export async function startReminder(): Promise<void> {
  const isUnanswered = (await phone.checkPermission()) === 'denied';
  const answer = isUnanswered ? phone.requestPermission({ isTouched: true }) : undefined;
  await renewSchedule();
  if ((await answer) === 'granted') {
    await renewSchedule();
  }
}

/** Removes the former user's notifications, adds the default reminders that the next user lacks, and schedules that user's reminders. */
export async function resetNotifications(): Promise<void> {
  await phone.undisturbed(() => phone.forgetAllNotifications());
  Reminder.createDefaultReminders();
  await localDatabase.flush();
  await scheduleReminders();
}
