import { launchParameter } from '../environment/launchParameters';
import { permission, requestPermission } from './permission';
import { inOneStep, schedule } from './schedule';
import { type LocalNotification, type NotificationChannel } from './types';

export { type LocalNotification, type NotificationChannel, type PermissionAnswer, type PlannedNotification } from './types';

let last: Promise<unknown> = Promise.resolve();
let launchId = launchParameter('notification');

/**
 * The phone's notifications, with one schedule for the whole app. While the app runs, even in the background, they are shown on time. Those
 * that became due while it was closed are shown when it is opened, unless that was more than a day ago.
 */
export const notifications = {
  /**
   * Runs `work` after all earlier `undisturbed` calls have ended. Use it to replace notifications, so that no other caller does the same in
   * between. Don't nest calls: the inner one would never start.
   */
  undisturbed<Result>(work: () => Promise<Result>): Promise<Result> {
    const result = last.then(() => inOneStep(work));
    last = result.catch(() => undefined);
    return result;
  },

  /** Groups notifications in a phone's settings. A browser has no such groups. */
  async createChannel(_channel: NotificationChannel): Promise<void> {},

  /** Plans a notification. If it is due already, it is shown at once. */
  createTriggerNotification: (notification: LocalNotification, trigger: { timestamp: number; allowWhileIdle?: boolean }): Promise<void> =>
    schedule.add({ notification, trigger }),
  /** The planned notifications that are not due yet. */
  getTriggerNotifications: schedule.list,
  cancelNotifications: schedule.remove,
  /** Cancels all planned notifications and removes the shown ones, except those of the last hour. */
  cancelAllNotifications: schedule.clear,
  /** Cancels and removes all notifications. For when another user gets the device. */
  forgetAllNotifications: schedule.forget,

  checkPermission: async () => permission(),
  /** Asks the user for permission. May never resolve, because browsers ask only at the user's next touch. */
  requestPermission,

  /** Calls `listener` when the user taps a notification while the app runs. */
  onPress(listener: (notification: LocalNotification) => void): () => void {
    const worker = globalThis.navigator?.serviceWorker;
    const heard = ({ data }: MessageEvent<{ type?: string; id?: string } | null>) => {
      if (data?.type === 'notificationPressed' && data.id) {
        void schedule.take(data.id).then(listener);
      }
    };
    worker?.addEventListener('message', heard);
    return () => worker?.removeEventListener('message', heard);
  },

  /** The notification whose tap started the app. Null if there is none, and from the second call on. */
  async getInitialNotification(): Promise<LocalNotification | null> {
    const id = launchId;
    launchId = undefined;
    return id ? schedule.take(id) : null;
  },
};
