import { useQuery } from '@tanstack/react-query';

import { type NotificationSystem } from '../../Notifications';

/** The status of the notification system and the scheduled notifications. If a reload fails, the previous data stays. */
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
