export { AchievementNotifications as Notifications } from './alerts/AchievementNotifications';
export { localNotificationsEpics } from './localNotificationsEpics';
export { type ScheduledNotificationInfo } from './system/NotificationScheduler';
export { type NotificationSystem } from './system/NotificationSystem';
export { NotificationProvider, useNotificationSystemInstance } from './NotificationProvider';
export { notificationsBelongings } from './notificationsBelongings';
export { getNonDeletedReminders, Reminder, timeOfDay } from './reminders/Reminder';
export { inBackground, reminderChanged, setReminders } from './setReminders';
export { useAppState } from './useAppState';
