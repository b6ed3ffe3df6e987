import { type Client } from '../clients/createClient';

export const NOTIFICATION_API_ENDPOINTS = {
  PLAN: '/v1/notifications/plan/',
  TYPES: '/v1/notifications/types/',
  PREFERENCES: '/v1/notifications/preferences/',
} as const;

/** One of the notifications that the server plans for the user. */
export interface NotificationPlanItem {
  id: string;
  /** An ISO 8601 timestamp. Without a time zone, it is in the user's local time. */
  schedule_at: string;
  title: string;
  body: string;
  deep_link?: string;
  channel_id?: string;
  type?: string;
  /** `metadata.type` is used when `type` is missing. */
  metadata?: Readonly<Record<string, unknown>>;
}

export interface NotificationPlan {
  notifications: NotificationPlanItem[];
  plan_metadata?: { version?: string | number; generated_at?: string };
}

export interface NotificationTypeInfo {
  type: string;
  /** Shown to the user as received. */
  name: string;
  description: string;
  default_enabled: boolean;
  category: string;
}

export type NotificationPreferences = Record<string, boolean>;

interface NotificationTypes {
  types?: NotificationTypeInfo[];
  /** What the user has chosen. */
  user_preferences?: NotificationPreferences;
}

export async function fetchNotificationPlan(client: Client, deviceId?: string): Promise<unknown> {
  const query = deviceId ? `?${new URLSearchParams({ device_id: deviceId }).toString()}` : '';
  return (await client.get(`${NOTIFICATION_API_ENDPOINTS.PLAN}${query}`)).data;
}

export const getNotificationTypes = async (client: Client): Promise<NotificationTypes> =>
  (await client.get<NotificationTypes>(NOTIFICATION_API_ENDPOINTS.TYPES)).data;

/** `preferences` must contain all notification types, not only the changed ones. */
export async function updateNotificationPreferences(client: Client, preferences: NotificationPreferences): Promise<void> {
  await client.post(NOTIFICATION_API_ENDPOINTS.PREFERENCES, { preferences });
}
