/*
 * Turns notification requests into timed triggers on the phone, and reads pending triggers back
 * for listings, counts and cancelling by type. Batches and plans end in `scheduleNotification`,
 * which creates the scheduler's channel, turns the data into strings and hands over the trigger.
 * An instance holds just its channel and a debug flag; the schedule lives on the phone, so reading
 * and cancelling also reach notifications planned by other code. A batch first clears the schedule
 * if asked, then creates the requested channel, then schedules one item after another.
 */
import { errorText } from '@kelvo/app-config/texts';
import { now, nowMs } from '@kelvo/platform/clock';
import { type LocalNotification, notifications as phone, type PlannedNotification } from '@kelvo/platform/notifications';

import { type NotificationPlan, type NotificationPlanItem } from '../../Api';
import { getNotificationType, NOTIFICATION_CONFIG, NOTIFICATION_TYPES } from './notificationTypes';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/**
 * In characters. A plan item's body of 51 or more is also passed as `bigText`; one of exactly 50
 * is not.
 */
const LONG_TEXT = 50;

type Importance = 'max' | 'high' | 'default';

export interface NotificationScheduleConfig {
  id: string;
  title: string;
  message: string;
  date: Date;
  channelId?: string;
  /** Passed to the tap handler when the user taps the notification. */
  data?: Readonly<Record<string, unknown>>;
  bigText?: string;
  importance?: Importance;
  playSound?: boolean;
  category?: string;
  soundName?: string;
  allowWhileIdle?: boolean;
}

export interface ScheduledNotificationInfo {
  id: string;
  title: string;
  message: string;
  date: Date;
  formattedDate: string;
  timeUntilFire: string;
  channelId?: string;
  data?: Readonly<Record<string, unknown>>;
}

interface ScheduleNotificationsRequest {
  notifications: readonly NotificationScheduleConfig[];
  clearExisting?: boolean;
  debugMode?: boolean;
  /** A channel to create. Notifications without a `channelId` still use the scheduler's own channel. */
  defaultChannelId?: string;
  defaultChannelName?: string;
}

interface ScheduleNotificationsResult {
  success: boolean;
  scheduledCount: number;
  failedCount: number;
  scheduledNotifications: ScheduledNotificationInfo[];
  errors: { id: string; error: string }[];
  debugInfo?: Record<string, unknown>;
}

/**
 * Types not listed here, including unknown ones from the server, get 'high' in
 * `getNotificationImportance`. 'default' therefore ranks new content below an unknown type.
 */
const importances: Partial<Record<string, Importance>> = {
  [NOTIFICATION_TYPES.QUESTIONNAIRE_REMINDER]: 'max',
  [NOTIFICATION_TYPES.END_OF_PROGRAM]: 'max',
  [NOTIFICATION_TYPES.NEW_CONTENT]: 'default',
};

function countBy<Item>(items: readonly Item[], keyOf: (item: Item) => string): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const item of items) {
    const key = keyOf(item);
    counts[key] = (counts[key] ?? 0) + 1;
  }
  return counts;
}

/** Schedules notifications on the phone. All instances share the phone's single schedule for the app. */
export class NotificationScheduler {
  readonly #channel: { id: string; name: string };
  /**
   * Overwritten by each `scheduleNotifications` call, and reset to false when the request leaves
   * `debugMode` out. `applyNotificationPlan` passes the current value along to keep it.
   */
  #debugMode = false;

  constructor(defaultChannelId = 'default-channel', defaultChannelName = 'Default Channel') {
    this.#channel = { id: defaultChannelId, name: defaultChannelName };
    this.createDefaultChannel().catch(() => undefined); // `scheduleNotification` creates it again
  }

  setDebugMode(debugMode: boolean): void {
    this.#debugMode = debugMode;
  }

  createDefaultChannel = () => this.#createChannel(this.#channel, 'Default notification channel');
  createCustomChannel = (id: string, name: string) => this.#createChannel({ id, name }, `Channel for ${name}`);

  /**
   * Channels get high importance whatever the `importance` of the notifications sent through them.
   */
  #createChannel = (channel: { id: string; name: string }, description: string) =>
    phone.createChannel({ ...channel, description, importance: 'high', vibration: true, sound: 'default' });

  /** If the phone refuses a notification, the others are still scheduled. */
  async scheduleNotifications(request: ScheduleNotificationsRequest): Promise<ScheduleNotificationsResult> {
    const { notifications, clearExisting = false, debugMode = false, defaultChannelId, defaultChannelName } = request;
    this.#debugMode = debugMode;
    // Clearing must come before the loop, or it would cancel the new notifications too. This step
    // and the channel creation are outside the `try`, so a failure in either rejects the whole
    // call instead of landing in `errors`.
    if (clearExisting) {
      await this.clearAllNotifications();
    }
    if (defaultChannelId && defaultChannelName) {
      await this.createCustomChannel(defaultChannelId, defaultChannelName);
    }
    const scheduled: ScheduledNotificationInfo[] = [];
    const errors: ScheduleNotificationsResult['errors'] = [];
    for (const notification of notifications) {
      try {
        scheduled.push(await this.scheduleNotification(notification));
      } catch (error) {
        errors.push({ id: notification.id, error: errorText(error) });
      }
    }
    // Returned only in debug mode; otherwise the result has no `debugInfo` key at all.
    const debugInfo = { totalRequested: notifications.length, clearedExisting: clearExisting, platform: 'android', timestamp: now() };
    return {
      success: errors.length === 0,
      scheduledCount: scheduled.length,
      failedCount: errors.length,
      scheduledNotifications: scheduled,
      errors,
      ...(debugMode && { debugInfo }),
    };
  }

  async scheduleNotification(config: NotificationScheduleConfig): Promise<ScheduledNotificationInfo> {
    const { id, title, message, date, data, bigText, importance, playSound, category, soundName = 'default' } = config;
    // Just the scheduler's own channel is created below. A caller that names another one has to
    // see to its creation, as a batch does through `defaultChannelId` and `defaultChannelName`.
    const channelId = config.channelId ?? this.#channel.id;
    // An unparsable date string yields a Date whose time is NaN. Throwing here, before the phone
    // is called, lets a batch record the item under `errors` and go on.
    if (Number.isNaN(date.getTime())) {
      throw new Error('Invalid date');
    }
    // Repeated for each notification, because the attempt in the constructor isn't awaited and its
    // failure is swallowed.
    await this.createDefaultChannel();
    // `importance` has an effect only on iOS, where 'max' marks the notification as critical.
    // Sound is on unless `playSound` is explicitly false, and an empty `bigText` adds no style.
    const notification: LocalNotification = {
      id,
      title,
      body: message,
      data: this.stringifyNotificationData(data ?? {}),
      android: { channelId, smallIcon: 'ic_notification', autoCancel: true, ...(bigText && { style: { bigText } }) },
      ios: { categoryId: category, critical: importance === 'max', ...(playSound !== false && { sound: soundName }) },
    };
    await phone.createTriggerNotification(notification, { timestamp: date.getTime(), allowWhileIdle: config.allowWhileIdle ?? true });
    // `data` is returned as the caller gave it, while `getScheduledNotifications` returns the
    // strings stored on the phone.
    return { id, title, message, date, ...this.#times(date), channelId, data };
  }

  clearAllNotifications = () => phone.cancelAllNotifications();
  cancelNotifications = (ids: readonly string[]) => phone.cancelNotifications(ids);

  /** Cancels all notifications of the type, or only those due before `before` (epoch milliseconds). */
  async cancelNotificationsByType(type: string, before = Infinity): Promise<void> {
    const pending = await phone.getTriggerNotifications();
    // Matches on the `notification_type` that plan items carry in their data, so notifications
    // without it are left alone. With the default `before` of Infinity the time check passes for
    // every finite timestamp; otherwise one due exactly at `before` stays.
    const ids = pending
      .filter(({ notification, trigger }) => notification.data?.notification_type === type && trigger.timestamp < before)
      .map(({ notification }) => notification.id);
    if (ids.length > 0) {
      await this.cancelNotifications(ids);
    }
  }

  async getScheduledNotifications(): Promise<ScheduledNotificationInfo[]> {
    // If the phone can't list its notifications, the result is an empty list, so the statistics
    // then show zeros instead of an error.
    const pending = await phone.getTriggerNotifications().catch((): PlannedNotification[] => []);
    return pending.map(({ notification: { id, title, body, data, android }, trigger }) => {
      const date = new Date(trigger.timestamp);
      return { id, title, message: body, date, ...this.#times(date), channelId: android?.channelId, data };
    });
  }

  async getNotificationStats() {
    const pending = await this.getScheduledNotifications();
    // Read once, so that all entries are compared with the same moment and none can be both
    // upcoming and past due.
    const present = nowMs();
    const isDue = ({ date }: ScheduledNotificationInfo) => date.getTime() <= present;
    // An entry due exactly now is past due, and one due in exactly 24 hours is still upcoming.
    // Later ones appear only in `total` and the two groupings.
    return {
      total: pending.length,
      byType: countBy(pending, ({ data }) => (typeof data?.notification_type === 'string' && data.notification_type) || 'unknown'),
      byChannel: countBy(pending, ({ channelId }) => channelId || 'default'),
      upcoming24h: pending.filter((entry) => !isDue(entry) && entry.date.getTime() <= present + DAY).length,
      pastDue: pending.filter(isDue).length,
    };
  }

  /** Logs the schedule to the console, without the texts: a reminder's name can reveal an illness. */
  async inspectScheduledNotifications(): Promise<void> {
    const pending = await this.getScheduledNotifications();
    console.info(pending.map(({ id, formattedDate, timeUntilFire, channelId }) => ({ id, formattedDate, timeUntilFire, channelId })));
  }

  scheduleTestNotification(title = 'Test Notification', message = 'This is a test notification'): Promise<ScheduledNotificationInfo> {
    // The same moment gives the id and the date, five seconds ahead. Calls in different
    // milliseconds get different ids, so one test doesn't replace another.
    const present = nowMs();
    const data = { test: 'true', timestamp: String(present) };
    return this.scheduleNotification({ id: `test-${present}`, title, message, date: new Date(present + 5 * SECOND), data });
  }

  /** Schedules the plan without checking the user's preferences. Unused: `NotificationSyncer` has its own version, which checks them. */
  async applyNotificationPlan(plan: NotificationPlan, clearExisting = true): Promise<ScheduleNotificationsResult> {
    const result = await this.scheduleNotifications({
      notifications: plan.notifications.map((item) => this.convertPlanItemToNotificationConfig(item)),
      clearExisting,
      debugMode: this.#debugMode,
      defaultChannelId: NOTIFICATION_CONFIG.DEFAULT_CHANNEL_ID,
      defaultChannelName: NOTIFICATION_CONFIG.DEFAULT_CHANNEL_NAME,
    });
    const { version: planVersion, generated_at: planGeneratedAt } = plan.plan_metadata ?? {};
    return result.debugInfo ? { ...result, debugInfo: { ...result.debugInfo, planVersion, planGeneratedAt } } : result;
  }

  convertPlanItemToNotificationConfig(item: NotificationPlanItem): NotificationScheduleConfig {
    // An item without a type gets an empty string, which `stringifyNotificationData` keeps, so
    // `notification_type` is present in the stored data either way.
    const type = getNotificationType(item) ?? '';
    return {
      id: item.id,
      title: item.title,
      message: item.body,
      date: new Date(item.schedule_at),
      channelId: item.channel_id || NOTIFICATION_CONFIG.DEFAULT_CHANNEL_ID,
      data: {
        deep_link: item.deep_link ?? '',
        metadata: item.metadata ? JSON.stringify(item.metadata) : '',
        plan_item_id: item.id,
        type,
        notification_type: type,
      },
      importance: this.getNotificationImportance(item),
      playSound: true,
      ...(item.body.length > LONG_TEXT && { bigText: item.body }),
    };
  }

  getNotificationImportance = (item: NotificationPlanItem): Importance => importances[getNotificationType(item) ?? ''] ?? 'high';

  /** The phone accepts only strings as data. */
  stringifyNotificationData(data: Readonly<Record<string, unknown>>): Record<string, string> {
    // Drops only null and undefined; 0, false and empty strings are kept. For example, { a: 1, b:
    // null, c: 'x' } becomes { a: '1', c: 'x' }. Strings skip `JSON.stringify`, which would wrap
    // them in quotes.
    const given = Object.entries(data).filter(([, value]) => value !== null && value !== undefined);
    return Object.fromEntries(given.map(([key, value]) => [key, typeof value === 'string' ? value : JSON.stringify(value)]));
  }

  #times = (date: Date) => ({ formattedDate: this.formatDate(date), timeUntilFire: this.getTimeUntilFire(date) });

  /**
   * The format is fixed to US English, but the time shown is in the phone's time zone.
   */
  formatDate = (date: Date): string =>
    date.toLocaleString('en-US', {
      month: 'short',
      day: 'numeric',
      year: 'numeric',
      hour: '2-digit',
      minute: '2-digit',
      second: '2-digit',
      hour12: true,
    });

  getTimeUntilFire(date: Date): string {
    const left = date.getTime() - nowMs();
    // Exactly zero is not yet fired here and gives '0s', although `getNotificationStats` already
    // counts that entry as past due.
    if (left < 0) {
      return 'Already fired';
    }
    // Each remainder strips the larger units. 93,784,000 ms is 1 day, 2 hours, 3 minutes and 4
    // seconds and gives '1d 2h 3m', as seconds are shown only below one day. 184,000 ms gives '3m
    // 4s'.
    const [days, hours, minutes] = [Math.floor(left / DAY), Math.floor((left % DAY) / HOUR), Math.floor((left % HOUR) / MINUTE)];
    const seconds = `${Math.floor((left % MINUTE) / SECOND)}s`;
    if (days > 0) {
      return `${days}d ${hours}h ${minutes}m`;
    }
    if (hours > 0) {
      return `${hours}h ${minutes}m ${seconds}`;
    }
    return minutes > 0 ? `${minutes}m ${seconds}` : seconds;
  }
}
