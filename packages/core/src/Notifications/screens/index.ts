export { NotificationPreferencesScreen } from './NotificationPreferencesScreen';
export { ReminderDetailScreen } from './ReminderDetailScreen';
export { RemindersListScreen } from './RemindersListScreen';
