/*
 * Fetches a notification plan, refuses it if it is malformed and trims it to what can still be
 * scheduled. The check must run before the trimming, which reads `notifications` and `schedule_at`
 * without guarding against missing values.
 */
import { nowMs } from '@kelvo/platform/clock';

import { type Client, fetchNotificationPlan, type NotificationPlan, type NotificationPlanItem } from '../../Api';
import { NOTIFICATION_CONFIG } from './notificationTypes';

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Throws if a single item is invalid: the whole plan is then refused, and the previous schedule stays. */
function validateNotificationPlan(body: unknown): asserts body is NotificationPlan {
  // Each call throws, so nothing after a failed check runs. TypeScript doesn't narrow the types on
  // it, hence the casts below.
  const fail = (reason: string) => {
    throw new Error(reason);
  };
  if (typeof body !== 'object' || body === null) {
    fail('Invalid notification plan: not an object');
  }
  const { notifications } = body as { notifications?: unknown };
  if (!Array.isArray(notifications)) {
    fail('Invalid notification plan: notifications must be an array');
  }
  // A null entry has no fields, so `item?.` makes it fail on `id` with its index in the message.
  (notifications as (Partial<Record<string, unknown>> | null)[]).forEach((item, index) => {
    for (const field of ['id', 'schedule_at', 'title', 'body']) {
      if (!isText(item?.[field])) {
        fail(`Invalid notification at index ${index}: missing or invalid ${field}`);
      }
    }
    if (Number.isNaN(Date.parse(item?.schedule_at as string))) {
      fail(`Invalid notification at index ${index}: invalid schedule_at date format`);
    }
  });
}

function sanitizeNotificationPlan(plan: NotificationPlan): NotificationPlan {
  const now = nowMs();
  const sanitize = ({ deep_link, channel_id, ...item }: NotificationPlanItem): NotificationPlanItem => ({
    ...item,
    ...(deep_link && { deep_link: String(deep_link) }),
    ...(channel_id && { channel_id: String(channel_id) }),
  });
  // Filtering before the cut keeps past items from using up places: of 70 items with 15 past, the
  // other 55 all stay. The cut keeps the first ones in the server's order, without sorting by
  // time.
  const notifications = plan.notifications
    .filter(({ schedule_at }) => Date.parse(schedule_at) > now)
    .slice(0, NOTIFICATION_CONFIG.MAX_NOTIFICATIONS_PER_PLAN)
    .map(sanitize);
  return { ...plan, notifications };
}

/** Loads the server's plan for the user, without notifications that are already past. */
export async function getNotificationPlan(client: Client, deviceId?: string): Promise<NotificationPlan> {
  const body = await fetchNotificationPlan(client, deviceId);
  validateNotificationPlan(body);
  return sanitizeNotificationPlan(body);
}
