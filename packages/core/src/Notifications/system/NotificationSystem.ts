import { appState } from '@kelvo/platform/appState';

import { type Client, type NotificationPreferences } from '../../Api';
import { NotificationDeepLinkHandler } from '../../Routes';
import { NotificationEvents } from './NotificationEvents';
import { NotificationPermissionService } from './NotificationPermissionService';
import { NotificationPreferencesManager } from './NotificationPreferencesManager';
import { NotificationScheduler } from './NotificationScheduler';
import { type NotificationSyncResult, NotificationSyncer } from './NotificationSyncer';

const FOREGROUND_PAUSE_MS = 2000;

export interface NotificationSystemConfig {
  debugMode: boolean;
  deviceId?: string;
  appVersion?: string;
  timezone?: string;
}

/** The entry point to planned notifications for the rest of the app. */
export class NotificationSystem {
  readonly components;
  #config: NotificationSystemConfig | null = null;
  #initializing?: Promise<void>;
  #isInitialized = false;
  #stopListening?: () => void;
  #foregroundTimer?: ReturnType<typeof setTimeout>;

  constructor(client: Client) {
    const scheduler = new NotificationScheduler();
    const preferencesManager = new NotificationPreferencesManager(client);
    const permissionService = new NotificationPermissionService();
    const events = new NotificationEvents();
    const syncer = new NotificationSyncer(client, scheduler);
    const deepLinkHandler = new NotificationDeepLinkHandler();
    preferencesManager.setSyncer(syncer);
    // Loaded from the server each time, because a cached copy would be stale: the settings page saves through a manager of its own.
    syncer.configure({ getUserPreferences: () => preferencesManager.getCurrentPreferences() });
    this.components = { scheduler, syncer, preferencesManager, deepLinkHandler, permissionService, events };
  }

  /**
   * Resolves after the first sync. From then on each return to the app brings the plan up to date. A call during the first sync repeats it,
   * because the sync may have loaded the plan or the user's choices before they changed.
   */
  async initialize(config: NotificationSystemConfig): Promise<void> {
    if (this.#initializing) {
      await Promise.all([this.#initializing, this.syncNotifications(true)]);
    } else if (!this.#isInitialized) {
      this.#initializing = this.#start(config).finally(() => {
        this.#initializing = undefined;
      });
      await this.#initializing;
    }
  }

  async #start(config: NotificationSystemConfig): Promise<void> {
    const { scheduler, syncer, events } = this.components;
    this.#config = config;
    scheduler.setDebugMode(config.debugMode);
    events.setDeviceId(config.deviceId);
    syncer.configure(config);
    await syncer.initialize();
    this.#stopListening = appState.onChange((state) => {
      if (state === 'active') {
        clearTimeout(this.#foregroundTimer);
        this.#foregroundTimer = setTimeout(() => {
          this.syncNotifications().catch(() => undefined); // retried at the next return to the app
        }, FOREGROUND_PAUSE_MS);
      }
    });
    this.#isInitialized = true;
  }

  syncNotifications = (isForced = false): Promise<NotificationSyncResult> => this.components.syncer.syncNotifications(isForced);
  requestPermissions = () => this.components.permissionService.request();
  updatePreferences = (preferences: NotificationPreferences) => this.components.preferencesManager.updatePreferences(preferences);
  getUserPreferences = () => this.components.preferencesManager.getUserPreferences();
  getNotificationTypes = () => this.components.preferencesManager.getNotificationTypes();
  getNotificationTypesByCategory = () => this.components.preferencesManager.getNotificationTypesByCategory();
  inspectNotifications = () => this.components.scheduler.inspectScheduledNotifications();
  testDeepLink = (link: string) => this.components.deepLinkHandler.testDeepLink(link);
  /** Cancels everything, reminders and chat notices included. */
  emergencyReset = () => this.components.scheduler.clearAllNotifications();

  async getSystemStatus() {
    const { scheduler, syncer, preferencesManager } = this.components;
    const [sync, notifications] = await Promise.all([syncer.getSyncStatus(), scheduler.getNotificationStats()]);
    const { deviceId, debugMode = false } = this.#config ?? {};
    return {
      initialized: this.#isInitialized,
      config: this.#config && { deviceId, debugMode },
      sync,
      notifications,
      preferences: preferencesManager.getPreferenceStats(),
    };
  }

  cleanup(): void {
    if (this.#isInitialized) {
      this.#stopListening?.();
      clearTimeout(this.#foregroundTimer);
      this.components.syncer.cleanup();
      this.#isInitialized = false;
      this.#config = null;
    }
  }

  get initialized(): boolean {
    return this.#isInitialized;
  }

  get currentConfig(): NotificationSystemConfig | null {
    return this.#config && { ...this.#config };
  }
}
