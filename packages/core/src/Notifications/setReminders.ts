import { SentryUtil } from '@kelvo/app-config/crash-reporter';

/** Loads the module on first use, so that the launch screen doesn't wait for it. */
const loadCentre = () => import('./notificationCentre');

/** Never rejects: failures are only reported, because neither the caller nor the user can do anything about them. */
export async function withNotificationCentre(work: (centre: Awaited<ReturnType<typeof loadCentre>>) => Promise<void>): Promise<void> {
  try {
    await work(await loadCentre());
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step: 'notifications' } });
  }
}

/** Renews the whole schedule. Call this after each change of a reminder. The reminders are placed even while offline. */
export const setReminders = (): Promise<void> => withNotificationCentre(({ renewSchedule }) => renewSchedule());

/** Call this instead of `setReminders` right after the user has changed a reminder: it may ask for the permission to notify them. */
export const applyReminderChange = ({ isActive }: { isActive?: boolean | null }): Promise<void> =>
  isActive ? withNotificationCentre(({ startReminder }) => startReminder()) : setReminders();
