import { now, nowMs } from '@kelvo/platform/clock';
import { notifications as phone } from '@kelvo/platform/notifications';

import { type Client, type NotificationPlan, type NotificationPlanItem, type NotificationPreferences } from '../../Api';
import { replaceReminders } from '../reminders/scheduleReminders';
import { NotificationEvents } from './NotificationEvents';
import { NotificationPermissionService, type PermissionRequestResult } from './NotificationPermissionService';
import { getNotificationPlan } from './notificationPlan';
import { type NotificationScheduleConfig, type NotificationScheduler } from './NotificationScheduler';
import { getNotificationType, NOTIFICATION_CONFIG } from './notificationTypes';
import { detectTimezone, parseScheduleAt } from './scheduleTime';

const MIN_SYNC_INTERVAL_MS = 15 * 60_000;

interface NotificationSyncerConfig {
  deviceId?: string;
  appVersion?: string;
  /** The time zone for planned times that name none. Defaults to the phone's time zone. */
  timezone?: string;
  debugMode?: boolean;
  /** Called before each plan is applied. Rejects while the user's choices can't be loaded; the plan is not applied then. */
  getUserPreferences?: () => Promise<NotificationPreferences>;
  minSyncIntervalMs?: number;
}

export interface NotificationSyncResult {
  success: boolean;
  plan?: NotificationPlan;
  scheduled_count?: number;
  errors?: string[];
  sync_timestamp: string;
}

/** Keeps the phone's notifications in line with the server's plan. */
export class NotificationSyncer {
  readonly #client: Client;
  readonly #scheduler: NotificationScheduler;
  readonly #permission = new NotificationPermissionService();
  readonly #events = new NotificationEvents();
  #config: NotificationSyncerConfig = {};
  #isInitialized = false;
  #isSyncing = false;
  /** Whether a forced sync was requested while another one was running, which may have loaded the user's choices before they changed. */
  #mustRepeat = false;
  #lastSyncTime?: number;

  constructor(client: Client, scheduler: NotificationScheduler) {
    this.#client = client;
    this.#scheduler = scheduler;
  }

  configure(config: NotificationSyncerConfig): void {
    this.#config = {
      ...this.#config,
      ...config,
      timezone: config.timezone,
      minSyncIntervalMs: config.minSyncIntervalMs,
    };
    if (config.deviceId) {
      this.#events.setDeviceId(config.deviceId);
    }
  }

  get #interval(): number {
    return this.#config.minSyncIntervalMs || MIN_SYNC_INTERVAL_MS;
  }

  async initialize(): Promise<void> {
    if (!this.#isInitialized) {
      await this.syncNotifications();
      this.#isInitialized = true;
    }
  }

  /**
   * Runs only one sync at a time, and by default at most one every 15 minutes unless `isForced`. When a forced sync is requested during
   * another one, the call returns at once, and the running sync starts again at its end.
   */
  async syncNotifications(isForced = false): Promise<NotificationSyncResult> {
    const sync_timestamp = now().toISOString();
    if (this.#isSyncing) {
      this.#mustRepeat ||= isForced;
      return { success: true, errors: ['Sync already in progress'], sync_timestamp };
    }
    if (!isForced && this.#lastSyncTime !== undefined && nowMs() - this.#lastSyncTime < this.#interval) {
      return { success: true, sync_timestamp };
    }
    this.#isSyncing = true;
    try {
      let result: NotificationSyncResult;
      do {
        this.#mustRepeat = false;
        result = await this.performSync();
        if (result.success) {
          this.#lastSyncTime = nowMs();
        }
        const { success, scheduled_count } = result;
        await this.#events.planFetched(result.plan?.plan_metadata?.version, { success, scheduled_count });
      } while (this.#mustRepeat);
      return result;
    } finally {
      this.#isSyncing = false;
    }
  }

  /** Keeps the previous schedule when no new plan can be loaded. */
  async performSync(): Promise<NotificationSyncResult> {
    const sync_timestamp = now().toISOString();
    let plan: NotificationPlan;
    let preferences: NotificationPreferences | undefined;
    try {
      plan = await getNotificationPlan(this.#client, this.#config.deviceId);
      if ((await this.#permission.getStatus()) !== 'granted') {
        return { success: true, plan, scheduled_count: 0, sync_timestamp };
      }
      // Loaded last, so that a type that the user switches off during the sync stays off.
      preferences = await this.#config.getUserPreferences?.();
    } catch (error) {
      const errors = [`Backend fetch failed: ${String(error)}`, 'Backend fetch failed and no cache available'];
      return { success: false, errors, sync_timestamp };
    }
    return { success: true, plan, scheduled_count: await this.applyNotificationPlan(plan, preferences), sync_timestamp };
  }

  async applyNotificationPlan(plan: NotificationPlan, preferences?: NotificationPreferences): Promise<number> {
    const wanted = plan.notifications.filter((item) => this.shouldScheduleNotification(item, preferences));
    const result = await phone.undisturbed(async () => {
      await this.#scheduler.clearAllNotifications();
      const scheduled = await this.#scheduler.scheduleNotifications({
        notifications: wanted.map((item) => this.convertPlanItemToSchedulerConfig(item)),
        debugMode: this.#config.debugMode,
        defaultChannelId: NOTIFICATION_CONFIG.DEFAULT_CHANNEL_ID,
        defaultChannelName: NOTIFICATION_CONFIG.DEFAULT_CHANNEL_NAME,
      });
      await replaceReminders();
      return scheduled;
    });
    if (wanted.length > 0) {
      const { scheduledCount: scheduled_count, failedCount: failed_count } = result;
      await this.#events.planApplied(plan.plan_metadata?.version, {
        scheduled_count,
        failed_count,
        total_in_plan: plan.notifications.length,
      });
    }
    return result.scheduledCount;
  }

  /** A type for which the user has made no choice is on. */
  shouldScheduleNotification(item: NotificationPlanItem, preferences: NotificationPreferences = {}): boolean {
    const type = getNotificationType(item);
    return type && Object.hasOwn(preferences, type) ? preferences[type] === true : true;
  }

  convertPlanItemToSchedulerConfig(item: NotificationPlanItem): NotificationScheduleConfig {
    const type = getNotificationType(item);
    const { deep_link, metadata } = item;
    return {
      id: item.id,
      title: item.title,
      message: item.body,
      date: parseScheduleAt(item.schedule_at, this.#config.timezone ?? detectTimezone()),
      channelId: item.channel_id || NOTIFICATION_CONFIG.DEFAULT_CHANNEL_ID,
      data: { deep_link, metadata, plan_item_id: item.id, type, notification_type: type },
      importance: 'high',
      playSound: true,
    };
  }

  async requestPermissions(): Promise<PermissionRequestResult> {
    await this.#events.permissionRequested();
    const result = await this.#permission.request();
    await this.#events.permissionResult(result.can_schedule, result.status);
    return result;
  }

  async getSyncStatus() {
    return {
      isInitialized: this.#isInitialized,
      isSyncing: this.#isSyncing,
      lastSyncTime: this.#lastSyncTime === undefined ? null : new Date(this.#lastSyncTime).toISOString(),
      permissionStatus: await this.#permission.getStatus(),
      minSyncIntervalMs: this.#interval,
    };
  }

  cleanup(): void {
    this.#isInitialized = false;
    this.#isSyncing = false;
    this.#mustRepeat = false;
  }
}
