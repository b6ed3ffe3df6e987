import { localDatabase } from '@kelvo/database';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { notifications as phone } from '@kelvo/platform/notifications';

import { api, getRefreshToken } from '../Api';
import { CHANNEL_ID, placeReminders } from './reminders/placeReminders';
import { Reminder } from './reminders/Reminder';
import { NotificationSystem } from './system/NotificationSystem';
import { configurePushNotifications } from './taps/configurePushNotifications';

export { CHANNEL_ID, placeReminders } from './reminders/placeReminders';

const PREFILLED_KEY = 'didPrefillReminders';

/** The one that the app runs. Others that need a scheduler of their own share its schedule. */
export const mainNotificationSystem = new NotificationSystem(api);

async function syncPlan(): Promise<void> {
  if (!getRefreshToken()) {
    return; // the server plans for nobody
  }
  await (mainNotificationSystem.initialized
    ? mainNotificationSystem.syncNotifications(true)
    : mainNotificationSystem.initialize({ debugMode: false }));
}

/** The reminders first: they need no server, and the user may be gone before it answers. */
export async function renewSchedule(): Promise<void> {
  await placeReminders();
  await syncPlan();
}

async function prefillReminders(): Promise<void> {
  const isPrefilled = await plainStore.get(PREFILLED_KEY).catch(() => null);
  if (!isPrefilled) {
    Reminder.createDefaultReminders();
    await plainStore.set(PREFILLED_KEY, 'true').catch(() => undefined); // those that are there are not made twice
  }
}

/** After any sync that is under way: it may still know the kind as wanted. */
export const cancelKind = (type: string, before?: number): Promise<void> =>
  phone.undisturbed(() => mainNotificationSystem.components.scheduler.cancelNotificationsByType(type, before));

/** Shows what came due while the app was closed, and listens to taps. */
export async function startNotifications(): Promise<void> {
  await prefillReminders();
  await phone.createChannel({ id: CHANNEL_ID, name: 'Kelvo EU', importance: 'high', vibration: true, sound: 'default' });
  await phone.getTriggerNotifications();
  await configurePushNotifications();
}

/** Nobody waits for the answer, which comes with a touch or never. */
export async function startForUser(): Promise<void> {
  await renewSchedule();
  const before = await phone.checkPermission();
  if (before !== 'granted' && (await mainNotificationSystem.components.syncer.requestPermissions()).can_schedule) {
    await renewSchedule();
  }
}

/**
 * The user has switched a reminder on, which rings only where he allows it. Who has closed that question without an answer gets it again,
 * before anything that takes time: browsers ask only right after a touch.
 */
export async function startReminder(): Promise<void> {
  const isUnanswered = (await phone.checkPermission()) === 'denied';
  const answer = isUnanswered ? phone.requestPermission({ isTouched: true }) : undefined;
  await renewSchedule();
  if ((await answer) === 'granted') {
    await renewSchedule();
  }
}

/** Nothing of the former user is left. The next one finds his own reminders, or the usual ones. */
export async function changeHands(): Promise<void> {
  await phone.undisturbed(() => phone.forgetAllNotifications());
  Reminder.createDefaultReminders();
  await localDatabase.flush();
  await placeReminders();
}
