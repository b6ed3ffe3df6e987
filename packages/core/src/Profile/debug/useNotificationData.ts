import { useQuery } from '@tanstack/react-query';

import { type NotificationSystem } from '../../Notifications';

/** What the notification system says of itself, and what waits on the phone. After a failure, the last that it said stays. */
export function useNotificationData(system: NotificationSystem | undefined) {
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['debugNotifications'],
    queryFn: async () => {
      if (!system) {
        throw new Error('Notification system not initialized');
      }
      const [status, pending] = await Promise.all([system.getSystemStatus(), system.components.scheduler.getScheduledNotifications()]);
      return { status, pending };
    },
    retry: false,
    gcTime: 0,
  });
  return { ...data, error, isFetching, reload: () => void refetch() };
}
