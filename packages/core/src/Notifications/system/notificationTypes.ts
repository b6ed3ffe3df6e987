import { type NotificationPlanItem, type NotificationTypeInfo } from '../../Api';

/** The types that the app knows. The server may send others. */
export const NOTIFICATION_TYPES = {
  STREAK_REMINDER: 'streak_reminder',
  QUESTIONNAIRE_REMINDER: 'questionnaire_reminder',
  NEW_CONTENT: 'new_content',
  END_OF_PROGRAM: 'end_of_program',
} as const;

const NOTIFICATION_CATEGORIES = {
  REMINDERS: 'reminders',
  CONTENT: 'content',
  ACHIEVEMENTS: 'achievements',
  PROGRAM: 'program',
} as const;

export const NOTIFICATION_CONFIG = {
  MAX_NOTIFICATIONS_PER_PLAN: 60,
  DEFAULT_CHANNEL_ID: 'kelvo-notifications',
  DEFAULT_CHANNEL_NAME: 'Kelvo Notifications',
} as const;

const { REMINDERS, CONTENT, PROGRAM } = NOTIFICATION_CATEGORIES;
const row = (type: string, name: string, description: string, category: string): NotificationTypeInfo => ({
  type,
  name,
  description,
  default_enabled: true,
  category,
});

/** The fallback while the server's list can't be loaded. */
export const DEFAULT_NOTIFICATION_TYPES: readonly NotificationTypeInfo[] = [
  row(NOTIFICATION_TYPES.STREAK_REMINDER, 'Streak Reminders', 'Daily reminders to maintain your tracking streak', REMINDERS),
  row(NOTIFICATION_TYPES.QUESTIONNAIRE_REMINDER, 'Questionnaire Reminders', 'Reminders for assigned health questionnaires', REMINDERS),
  row(NOTIFICATION_TYPES.NEW_CONTENT, 'New Content', 'Notifications about new program content and lessons', CONTENT),
  row(NOTIFICATION_TYPES.END_OF_PROGRAM, 'Program Milestones', 'Important program completion and milestone notifications', PROGRAM),
];

/** The type decides on the importance and on whether the user wants the notification. Some items carry it in `metadata`. */
export function getNotificationType({ type, metadata }: Pick<NotificationPlanItem, 'type' | 'metadata'>): string | undefined {
  const other = metadata?.type;
  return type || (typeof other === 'string' && other ? other : undefined);
}
