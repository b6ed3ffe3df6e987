import { nowMs, within } from '../clock';
import { finishBeforeRestart } from '../restart';
import { type LocalNotification } from './types';

// Nobody waits for the screen: a browser that is busy may take its time to answer, or never do so, and meanwhile no other
// notification could be planned.

/**
 * Only a service worker may show notifications on a phone, and after a first visit it takes a while to come: what is due waits for
 * it. The development server has none, so nothing shows there.
 */
async function worker(): Promise<ServiceWorkerRegistration | undefined> {
  return globalThis.Notification?.permission === 'granted' ? navigator.serviceWorker?.ready : undefined;
}

const LONGEST_ANSWER_MS = 10_000;
let last: Promise<unknown> = Promise.resolve();

/** One after the other: Chromium forgets a notification that is on its way while somebody asks for the list. */
function inBackground(work: (screen: ServiceWorkerRegistration) => Promise<void>): Promise<unknown> {
  const step = async () => {
    const screen = await worker();
    await (screen && within(LONGEST_ANSWER_MS, work(screen)));
  };
  last = last.then(step).catch(() => undefined); // no answer, or the permission was just taken back
  return last;
}

/** What the browser has not shown when the page ends is lost, since the schedule has it no more. So a restart waits, but not for ever. */
const RESTART_WAITS_MS = 2000;

/** @param saved the schedule without it, on the disk: until then it must not show */
export function show({ id, title, body }: LocalNotification, saved: Promise<void>): void {
  // Nothing else goes along: the browser keeps it readable on the disk.
  const options = { body, tag: id, icon: '/icon-192.png', data: { shownAt: nowMs() } };
  const shown = inBackground(async (screen) => {
    await saved;
    await screen.showNotification(title, options);
  });
  finishBeforeRestart(within(RESTART_WAITS_MS, shown)).catch(() => undefined);
}

/** Takes away what the user has not touched yet. */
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
