import { nowMs } from '@kelvo/platform/clock';
import { notifications as phone } from '@kelvo/platform/notifications';

import { currentFormatter } from '../../Language';
import { trackingDataFromDate } from '../../Tracking';
import { getNonDeletedActiveReminders, SILENCE_MS } from './Reminder';

export const CHANNEL_ID = 'kelvo-eu';
/** The same in every language. */
const REMINDER_TITLE = 'Kelvo Erinnerung';

/** The time of the latest entry that can silence a smart reminder. `SILENCE_MS` may reach back into yesterday, so both days are read. */
function lastTracking(): Date | undefined {
  const days = [new Date(nowMs() - SILENCE_MS), new Date(nowMs())];
  const times = days.flatMap((day) => trackingDataFromDate(day).map(({ timestamptracking }) => timestamptracking?.getTime() ?? 0));
  return times.length > 0 ? new Date(Math.max(...times)) : undefined;
}

/** Call this only inside `phone.undisturbed`, which can't be nested. Everywhere else, call `scheduleReminders`. */
export async function replaceReminders(): Promise<void> {
  const formatMessage = await currentFormatter();
  const pending = await phone.getTriggerNotifications();
  await phone.cancelNotifications(
    pending.filter(({ notification }) => notification.android?.channelId === CHANNEL_ID).map(({ notification }) => notification.id),
  );
  const last = lastTracking();
  const firings = getNonDeletedActiveReminders().flatMap((reminder) => {
    const name = reminder.getLocalisedName();
    const body = typeof name === 'string' ? name : formatMessage(name);
    return reminder.nextTimesActive(last).map((date) => ({ body, timestamp: date.getTime() }));
  });
  const present = nowMs();
  await Promise.all(
    firings.map(({ body, timestamp }, position) =>
      phone
        .createTriggerNotification(
          {
            id: `notification-${present}-${position}`,
            title: REMINDER_TITLE,
            body,
            android: { channelId: CHANNEL_ID, smallIcon: 'ic_notification' },
          },
          { timestamp, allowWhileIdle: true },
        )
        .catch(() => undefined),
    ),
  );
}

/** Schedules the next notifications of all active reminders in the database, replacing the earlier ones. Other notifications stay. */
export const scheduleReminders = (): Promise<void> => phone.undisturbed(replaceReminders);
