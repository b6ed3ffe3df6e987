import { nowMs } from '../clock';
import { type LocalNotification } from './types';

/** Only a service worker may show notifications on a phone. The development server has none, so nothing shows there. */
async function worker(): Promise<ServiceWorkerRegistration | undefined> {
  return globalThis.Notification?.permission === 'granted' ? navigator.serviceWorker?.getRegistration() : undefined;
}

export async function show({ id, title, body }: LocalNotification): Promise<void> {
  // Nothing else goes along: the browser keeps it readable on the disk.
  await (await worker())?.showNotification(title, { body, tag: id, icon: '/icon-192.png', data: { shownAt: nowMs() } });
}

/** Takes away what the user has not touched yet. */
export async function takeAway(isMeant: (shown: { id: string; shownAt: number }) => boolean): Promise<void> {
  const shown = (await (await worker())?.getNotifications()) ?? [];
  for (const notification of shown) {
    const { shownAt = 0 } = (notification.data ?? {}) as { shownAt?: number };
    if (isMeant({ id: notification.tag, shownAt })) {
      notification.close();
    }
  }
}
