import { SentryUtil } from '@kelvo/app-config/crash-reporter';

/** Fetched when it is first needed: the launch screen doesn't wait for it. */
const loadCentre = () => import('./notificationCentre');

/** Nobody waits for it, and nobody can do anything about a failure. */
export async function inBackground(work: (centre: Awaited<ReturnType<typeof loadCentre>>) => Promise<void>): Promise<void> {
  try {
    await work(await loadCentre());
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step: 'notifications' } });
  }
}

/** Plans everything anew. To be called after each change of a reminder; without a network the reminders are placed all the same. */
export const setReminders = (): Promise<void> => inBackground(({ renewSchedule }) => renewSchedule());

/** The same, right after the user has changed this one himself. */
export const reminderChanged = ({ isActive }: { isActive?: boolean | null }): Promise<void> =>
  isActive ? inBackground(({ startReminder }) => startReminder()) : setReminders();
