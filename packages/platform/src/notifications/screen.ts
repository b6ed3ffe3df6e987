import { nowMs, within } from '../clock';
import { finishBeforeRestart } from '../restart';
import { type LocalNotification } from './types';

// `show` and `takeAway` return before the browser has answered. A busy browser may answer late or never, and if callers waited for it, no
// other notification could be planned in the meantime.

/**
 * On phones, only a service worker may show notifications. After the first visit it takes a while to get ready, and due notifications wait
 * for it. The development server has no service worker, so it shows no notifications.
 */
async function worker(): Promise<ServiceWorkerRegistration | undefined> {
  return globalThis.Notification?.permission === 'granted' ? navigator.serviceWorker?.ready : undefined;
}

const LONGEST_ANSWER_MS = 10_000;
let last: Promise<unknown> = Promise.resolve();

/** Runs one task after the other: Chromium loses a notification that is about to be shown while `getNotifications` runs. */
function inBackground(work: (screen: ServiceWorkerRegistration) => Promise<void>): Promise<unknown> {
  const step = async () => {
    const screen = await worker();
    await (screen && within(LONGEST_ANSWER_MS, work(screen)));
  };
  last = last.then(step).catch(() => undefined); // the browser didn't answer, or the user has just withdrawn the permission
  return last;
}

/** How long a restart waits for notifications that aren't shown yet. They would be lost, because the schedule no longer contains them. */
const RESTART_WAITS_MS = 2000;

/** @param saved resolves once the schedule without this notification is on disk. Only then may the notification be shown. */
export function show({ id, title, body }: LocalNotification, saved: Promise<void>): void {
  // Don't add `data` of the notification: the browser stores these options unencrypted on the disk.
  const options = { body, tag: id, icon: '/icon-192.png', data: { shownAt: nowMs() } };
  const shown = inBackground(async (screen) => {
    await saved;
    await screen.showNotification(title, options);
  });
  finishBeforeRestart(within(RESTART_WAITS_MS, shown)).catch(() => undefined);
}

/** Removes shown notifications for which `isMeant` returns true. */
export function takeAway(isMeant: (shown: { id: string; shownAt: number }) => boolean): void {
  void inBackground(async (screen) => {
    for (const notification of await screen.getNotifications()) {
      const { shownAt = 0 } = (notification.data ?? {}) as { shownAt?: number };
      if (isMeant({ id: notification.tag, shownAt })) {
        notification.close();
      }
    }
  });
}
