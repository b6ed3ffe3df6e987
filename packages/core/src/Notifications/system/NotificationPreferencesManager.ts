import {
  type Client,
  getNotificationTypes,
  type NotificationPreferences,
  type NotificationTypeInfo,
  updateNotificationPreferences,
} from '../../Api';
import { DEFAULT_NOTIFICATION_TYPES } from './notificationTypes';

export type NotificationTypeChoice = NotificationTypeInfo & { enabled: boolean };

export interface PreferenceChange {
  type: string;
  enabled: boolean;
  category: string;
  previousValue: boolean;
}

interface Syncer {
  syncNotifications(isForced: boolean): Promise<unknown>;
}

/** The types of planned notifications, and which of them the user wants. The server stores the user's choices. */
export class NotificationPreferencesManager {
  readonly #client: Client;
  readonly #listeners = new Set<{ listener: (change: PreferenceChange) => void }>();
  #preferences: NotificationPreferences = {};
  #types: readonly NotificationTypeInfo[] = [];
  #isInitialized = false;
  #syncer?: Syncer;

  constructor(client: Client) {
    this.#client = client;
  }

  setSyncer(syncer: Syncer): void {
    this.#syncer = syncer;
  }

  async initialize(): Promise<void> {
    if (!this.#isInitialized) {
      await this.refresh();
    }
  }

  /** Never rejects: if the server doesn't answer, the types loaded earlier stay, or the built-in ones are used. */
  async refresh(): Promise<void> {
    await this.#load().catch(() => {
      this.#types = this.#types.length > 0 ? this.#types : DEFAULT_NOTIFICATION_TYPES;
    });
    this.#isInitialized = true;
  }

  async #load(): Promise<void> {
    const { types, user_preferences } = await getNotificationTypes(this.#client);
    this.#types = types ?? DEFAULT_NOTIFICATION_TYPES;
    this.#preferences = { ...this.#preferences, ...user_preferences };
  }

  /** Loads the current choices from the server. Rejects when the server can't be reached. */
  async getCurrentPreferences(): Promise<NotificationPreferences> {
    await this.#load();
    this.#isInitialized = true;
    return this.getUserPreferences();
  }

  #isOn({ type, default_enabled }: NotificationTypeInfo): boolean {
    return Object.hasOwn(this.#preferences, type) ? this.#preferences[type] === true : default_enabled;
  }

  getNotificationTypes(): NotificationTypeChoice[] {
    return this.#types.map((info) => ({ ...info, enabled: this.#isOn(info) }));
  }

  getNotificationTypesByCategory(): Map<string, NotificationTypeChoice[]> {
    const types = this.getNotificationTypes();
    return new Map(types.map(({ category }) => [category, types.filter((info) => info.category === category)]));
  }

  /** The choices for all known types, and for types that only the server knows. */
  getUserPreferences(): NotificationPreferences {
    return { ...Object.fromEntries(this.#types.map((info) => [info.type, this.#isOn(info)])), ...this.#preferences };
  }

  async updatePreference(type: string, isEnabled: boolean): Promise<void> {
    await this.initialize();
    if (!this.#types.some((info) => info.type === type)) {
      throw new Error(`Unknown notification type: ${type}`);
    }
    await this.#change({ [type]: isEnabled });
  }

  async updatePreferences(preferences: NotificationPreferences): Promise<void> {
    await this.initialize();
    const { errors, sanitizedPreferences } = this.validatePreferences(preferences);
    if (!sanitizedPreferences) {
      throw new Error(`Invalid preferences: ${errors.join(', ')}`);
    }
    await this.#change(sanitizedPreferences);
  }

  async resetToDefaults(): Promise<void> {
    await this.initialize();
    await this.#changeAll(({ default_enabled }) => default_enabled);
  }

  enableAll = () => this.#changeAll(() => true);
  disableAll = () => this.#changeAll(() => false);

  async updateCategoryPreferences(category: string, isEnabled: boolean): Promise<void> {
    const types = this.#types.filter((info) => info.category === category);
    if (types.length === 0) {
      throw new Error(`Unknown category: ${category}`);
    }
    await this.updatePreferences(Object.fromEntries(types.map(({ type }) => [type, isEnabled])));
  }

  #changeAll = (valueOf: (info: NotificationTypeInfo) => boolean) =>
    this.updatePreferences(Object.fromEntries(this.#types.map((info) => [info.type, valueOf(info)])));

  /** Applies the change to the server's current choices and sends the result: stale choices or defaults must not overwrite them. */
  async #change(wanted: NotificationPreferences): Promise<void> {
    await this.#load();
    const previous = this.#preferences;
    const changes = this.getNotificationTypes()
      .filter(({ type, enabled }) => (wanted[type] ?? enabled) !== enabled)
      .map(({ type, category, enabled }): PreferenceChange => ({ type, category, enabled: !enabled, previousValue: enabled }));
    if (changes.length === 0) {
      return;
    }
    this.#preferences = { ...this.getUserPreferences(), ...Object.fromEntries(changes.map(({ type, enabled }) => [type, enabled])) };
    try {
      await updateNotificationPreferences(this.#client, this.#preferences);
      await this.#syncer?.syncNotifications(true);
    } catch (error) {
      this.#preferences = previous;
      throw error;
    }
    changes.forEach((change) => this.#tell(change));
  }

  #tell(change: PreferenceChange): void {
    for (const { listener } of this.#listeners) {
      try {
        listener(change);
      } catch {
        // The choice is already saved, and one failing listener must not stop the others.
      }
    }
  }

  addChangeListener(listener: (change: PreferenceChange) => void): () => void {
    const entry = { listener };
    this.#listeners.add(entry);
    return () => {
      this.#listeners.delete(entry);
    };
  }

  isTypeEnabled = (type: string): boolean => this.getNotificationTypes().some((info) => info.type === type && info.enabled);

  getPreferenceStats() {
    const count = (types: readonly NotificationTypeChoice[]) => {
      const enabled = types.filter((info) => info.enabled).length;
      return { total: types.length, enabled, disabled: types.length - enabled };
    };
    const { total, enabled, disabled } = count(this.getNotificationTypes());
    const byCategory = Object.fromEntries([...this.getNotificationTypesByCategory()].map(([category, types]) => [category, count(types)]));
    return { totalTypes: total, enabledTypes: enabled, disabledTypes: disabled, byCategory };
  }

  validatePreferences(preferences: Readonly<Record<string, unknown>>) {
    const errors = Object.entries(preferences).flatMap(([type, value]) => {
      if (!this.#types.some((info) => info.type === type)) {
        return [`Unknown notification type: ${type}`];
      }
      return typeof value === 'boolean' ? [] : [`Invalid value for ${type}: must be boolean`];
    });
    const isValid = errors.length === 0;
    return { isValid, errors, ...(isValid && { sanitizedPreferences: preferences as NotificationPreferences }) };
  }
}
