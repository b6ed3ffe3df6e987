/*
 * Wraps the operations of the notification system so that each one first checks that the system
 * exists and turns a rejection into an alert. A sync and a reset call reload after they succeed,
 * because they can change the list on the screen; an inspection doesn't.
 */
import { errorText } from '@kelvo/app-config/texts';
import { alert } from '@kelvo/platform/alerts';

import { type NotificationSystem } from '../../Notifications';

/** The actions on the debug screen for notifications. Each shows its result in an alert. */
export function useNotificationActions(system: NotificationSystem | undefined, reload: () => void) {
  // Returns a handler and doesn't start the work. The failure text becomes the prefix of the
  // alert, as in "Sync failed: timeout".
  const attempt = (failure: string, work: (present: NotificationSystem) => Promise<void>) => async () => {
    if (!system) {
      alert('Error', 'Notification service not available');
      return;
    }
    await work(system).catch((error: unknown) => alert('Error', `${failure}: ${errorText(error)}`));
  };
  const reset = attempt('Reset failed', async (present) => {
    await present.emergencyReset();
    alert('Success', 'Emergency reset completed');
    reload();
  });
  return {
    handleInspectNotifications: attempt('Failed to inspect notifications', async (present) => {
      await present.inspectNotifications();
      alert('Success', 'Notification inspection completed. Check console logs.');
    }),
    handleSyncNotifications: attempt('Sync failed', async (present) => {
      const { success, errors, scheduled_count = 0 } = await present.syncNotifications(true);
      // A sync can report failure without rejecting. Throwing here sends that case through the
      // same alert as a rejection and skips the reload.
      if (!success) {
        throw new Error(errors?.join(', '));
      }
      alert('Success', `Sync completed. Scheduled: ${scheduled_count}`);
      reload();
    }),
    // Only asks for confirmation; the reset itself starts from the destructive button.
    handleEmergencyReset: () =>
      alert('Emergency Reset', 'This will clear all scheduled notifications. Are you sure?', [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Reset', style: 'destructive', onPress: () => void reset() },
      ]),
  };
}
