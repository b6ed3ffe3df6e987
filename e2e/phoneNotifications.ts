import { type Page } from '@playwright/test';

import { chromium } from '../scripts/chromium';
import { DEMO_PASSWORD } from '../server/src/accounts';
import { expect } from './kelvo';

/** For `test.use`: the user has allowed notifications. */
export const withNotifications = {
  serviceWorkers: 'allow' as const,
  permissions: ['notifications'],
  // The headless shell refuses all notifications.
  launchOptions: { executablePath: chromium({ isWhole: true }) },
};

/** The texts of the notifications that the phone shows. */
export const shown = (page: Page) =>
  page.evaluate(async () => {
    const worker = await navigator.serviceWorker.ready;
    return (await worker.getNotifications()).map(({ body }) => body);
  });

export const dismissNotifications = (page: Page) =>
  page.evaluate(async () => {
    const worker = await navigator.serviceWorker.ready;
    (await worker.getNotifications()).forEach((notification) => notification.close());
  });

/**
 * Keeps notifications on the screen: a desktop browser would remove them after some seconds. The lock keeps `getNotifications` from
 * running while a notification is being shown, because Chromium would lose that notification.
 */
export const keepNotifications = (page: Page) =>
  page.addInitScript(() => {
    const { showNotification, getNotifications } = ServiceWorkerRegistration.prototype;
    Object.assign(ServiceWorkerRegistration.prototype, {
      showNotification(this: ServiceWorkerRegistration, title: string, options?: NotificationOptions) {
        return navigator.locks.request('screen', () => showNotification.call(this, title, { ...options, requireInteraction: true }));
      },
      getNotifications(this: ServiceWorkerRegistration) {
        return navigator.locks.request('screen', () => getNotifications.call(this));
      },
    });
  });

/** Simulates a tap on a notification, which a test can't do itself: sends the service worker the event that the browser would send. */
export async function tapNotification(page: Page, text: string): Promise<void> {
  await expect.poll(() => shown(page)).toContain(text);
  const [worker] = page.context().serviceWorkers();
  await worker?.evaluate(async (body) => {
    const scope = globalThis as unknown as { registration: ServiceWorkerRegistration; NotificationEvent: typeof Event };
    const all = await navigator.locks.request('screen', () => scope.registration.getNotifications());
    const notification = all.find((candidate) => candidate.body === body);
    dispatchEvent(new scope.NotificationEvent('notificationclick', { notification } as EventInit));
  }, text);
}

/** Like `tapNotification`, but after the phone has ended the app: the user has to sign in first. */
export async function tapNotificationAndSignIn(page: Page, text: string): Promise<void> {
  await page.reload();
  const password = page.getByTestId('loginScreen_passwordTextInput');
  await password.waitFor();
  await tapNotification(page, text);
  await password.fill(DEMO_PASSWORD);
  await page.getByTestId('loginScreen_loginButton').tap();
}
