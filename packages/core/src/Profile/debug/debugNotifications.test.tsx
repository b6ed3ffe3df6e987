/*
 * Runs the debug screen for notifications against a local database and the platform's notification
 * module, with two planned notifications and a network that always fails. It follows the screen
 * from its first error, through a refresh that finds both notifications, to a forced sync whose
 * failure is reported in an alert.
 */
import { openLocalDatabase } from '@kelvo/database';
import { AlertHost } from '@kelvo/platform/alerts';
import { notifications as phone } from '@kelvo/platform/notifications';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';

import { api } from '../../Api';
import { NotificationProvider } from '../../Notifications';
import { DebugNotificationsScreen } from './DebugNotificationsScreen';

const HOUR = 3_600_000;

async function plan(id: string, hours: number) {
  const notification = {
    id,
    title: id,
    body: 'Zeit für eine Pause',
    data: { notification_type: 'new_content' },
    android: { channelId: 'tips' },
  };
  // The extra 30 seconds absorb the time the test takes: the badge rounds down, so 1.5 hours would
  // otherwise read 1h 29m a moment later.
  await phone.createTriggerNotification(notification as never, { timestamp: Date.now() + hours * HOUR + 30_000 });
}

test('shows the scheduled notifications, and the reason when a sync fails', async () => {
  await openLocalDatabase();
  await Promise.all([plan('soon', 1.5), plan('later', 30)]);
  api.defaults.adapter = () => Promise.reject(new Error('Network Error'));
  render(
    <QueryClientProvider client={new QueryClient()}>
      <NotificationProvider>
        <DebugNotificationsScreen />
        <AlertHost />
      </NotificationProvider>
    </QueryClientProvider>,
  );
  // The first query runs before there is a notification system. It isn't retried by itself, so the
  // error stays until a reload.
  expect(await screen.findByText('Error: Notification system not initialized')).toBeTruthy();
  await waitFor(() => {
    fireEvent.click(screen.getByText('Refresh Data')); // the notification system loads after the screen
    expect(screen.getByText('Scheduled Notifications (2)')).toBeTruthy();
  });
  // 30 hours round down to 1d. Each text must occur exactly once, one per notification.
  expect(['1h 30m', '1d'].map((text) => screen.getAllByText(text).length)).toEqual([1, 1]);
  expect(screen.getByText('- tips: 2')).toBeTruthy();

  fireEvent.click(screen.getByText('Force Sync Notifications'));
  expect(await screen.findByText(/^Sync failed: Backend fetch failed/)).toBeTruthy();
});
