import { launchParameter } from '../environment/launchParameters';
import { permission, requestPermission } from './permission';
import { inOneStep, schedule } from './schedule';
import { type LocalNotification, type NotificationChannel } from './types';

export { type LocalNotification, type NotificationChannel, type PermissionAnswer, type PlannedNotification } from './types';

let last: Promise<unknown> = Promise.resolve();
let launchId = launchParameter('notification');

/**
 * The phone's notifications, one schedule for the whole app. While the app runs, also in the background, they show in time; what
 * came due while it was closed, at most a day ago, shows when it is opened.
 */
export const notifications = {
  /** Whoever cancels notifications to place others does it in here, so that nobody else does the same in between. Doesn't nest. */
  undisturbed<Result>(work: () => Promise<Result>): Promise<Result> {
    const result = last.then(() => inOneStep(work));
    last = result.catch(() => undefined);
    return result;
  },

  /** Groups notifications in a phone's settings. A browser has no such groups. */
  async createChannel(_channel: NotificationChannel): Promise<void> {},

  /** One that is due already shows at once. */
  createTriggerNotification: (notification: LocalNotification, trigger: { timestamp: number; allowWhileIdle?: boolean }): Promise<void> =>
    schedule.add({ notification, trigger }),
  /** Those that have not come due yet. */
  getTriggerNotifications: schedule.list,
  cancelNotifications: schedule.remove,
  /** But for what showed within the last hour. */
  cancelAllNotifications: schedule.clear,
  /** When the device changes hands. */
  forgetAllNotifications: schedule.forget,

  checkPermission: async () => permission(),
  /** The answer may never come: a browser puts the question with the user's next touch. */
  requestPermission,

  /** Taps while the app runs. */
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

  /** The one whose tap started the app, once. */
  async getInitialNotification(): Promise<LocalNotification | null> {
    const id = launchId;
    launchId = undefined;
    return id ? schedule.take(id) : null;
  },
};
