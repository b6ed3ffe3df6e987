import { type EncryptedStore, openEncryptedStore } from '@kelvo/platform/keyValueStore';

import { isMigrationMarked, legacyKeys, markMigration, moveLegacyValues } from './legacyMigration';
import { getStoreKey } from './storeKey';

export interface StorageOptions {
  id?: string;
  encryptionKey?: string;
  enableAutoMigration?: boolean;
}

const DEFAULT_ID = 'kelvo.secure.storage.android';

interface Opened {
  store: EncryptedStore;
  didMigrate: boolean;
  migrationError?: unknown;
}

let opening: Promise<Opened> | undefined;

async function openStore({ id = DEFAULT_ID, encryptionKey }: StorageOptions): Promise<Opened> {
  const store = await openEncryptedStore({ id, encryptionKey: encryptionKey ?? (await getStoreKey()) });
  if (await isMigrationMarked().catch(() => false)) {
    return { store, didMigrate: false };
  }
  try {
    await moveLegacyValues(store, legacyKeys);
    await markMigration();
    return { store, didMigrate: true };
  } catch (migrationError) {
    return { store, didMigrate: false, migrationError };
  }
}

/**
 * The first call opens the store and moves the old values before anything is read; later calls get the same result. If opening fails, the
 * next call tries again.
 */
function open(options: StorageOptions = {}): Promise<Opened> {
  opening ??= openStore(options).catch((error: unknown) => {
    opening = undefined;
    throw error;
  });
  return opening;
}

export const migrateFromLegacyStorage = async (keys: readonly string[]): Promise<void> => moveLegacyValues((await open()).store, keys);

/** Session data and small secrets, encrypted on the device. Reads and writes never reject: see `getSecureItem`. */
export class Storage {
  /** With `enableAutoMigration`, resolves with true if this call has migrated the old store, and rejects if the migration failed. */
  static async initialize(options: StorageOptions = {}): Promise<true | undefined> {
    if (opening) {
      await opening;
      return undefined;
    }
    const { didMigrate, migrationError } = await open(options);
    if (options.enableAutoMigration && migrationError) {
      throw migrationError;
    }
    return options.enableAutoMigration && didMigrate ? true : undefined;
  }

  /** Resolves with null if the key is missing or can't be read: callers continue as if there were no value. */
  static async getSecureItem(key: string): Promise<string | null> {
    try {
      return (await open()).store.getString(key) ?? null;
    } catch {
      return null;
    }
  }

  /** Removes the key if the value is null or `undefined`. */
  static async setSecureItem(key: string, value: string | null | undefined): Promise<void> {
    try {
      const { store } = await open();
      if (value === null || value === undefined) {
        store.delete(key);
      } else {
        store.set(key, value);
      }
      await store.flush();
    } catch {
      // Ignored: the caller continues with the value that it has in memory.
    }
  }

  static removeSecureItem(key: string): Promise<void> {
    return Storage.setSecureItem(key, null);
  }

  static async isMigrationCompleted(): Promise<boolean> {
    try {
      return await isMigrationMarked();
    } catch {
      return false;
    }
  }
}

/** The interface that all features use. */
export class PersistedStoreUtil {
  static getSecureItem = (key: string): Promise<string | null> => Storage.getSecureItem(key);
  static setSecureItem = (key: string, value: string | null | undefined): Promise<void> => Storage.setSecureItem(key, value);
  static removeSecureItem = (key: string): Promise<void> => Storage.removeSecureItem(key);
}
