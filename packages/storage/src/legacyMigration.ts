import { ACCOUNT_RESTORATION_TOKEN, persistStoreKey, PREV_EMAIL, PREV_NICKNAME } from '@kelvo/app-config/constants';
import { type EncryptedStore, olderEncryptedStore, plainStore } from '@kelvo/platform/keyValueStore';

const MARKER = '@kelvo/storage/migration-completed';

export const legacyKeys: readonly string[] = [...Object.values(persistStoreKey), ACCOUNT_RESTORATION_TOKEN, PREV_EMAIL, PREV_NICKNAME];

export async function isMigrationMarked(): Promise<boolean> {
  const marker = await plainStore.get(MARKER);
  return marker === 'true' || marker === '2';
}

export const markMigration = (): Promise<void> => plainStore.set(MARKER, '2');

/**
 * Moves values from the old store to the new one. A value is removed from the old store only when it can be read from the new one. A
 * value that the new store already has is newer, so it is kept.
 */
export async function moveLegacyValues(store: EncryptedStore, keys: readonly string[]): Promise<void> {
  const failures: string[] = [];
  for (const key of keys) {
    try {
      const value = await olderEncryptedStore.get(key);
      if (value === null) {
        continue;
      }
      if (store.getString(key) === undefined) {
        store.set(key, value);
        await store.flush();
      }
      if (store.getString(key) !== undefined) {
        await olderEncryptedStore.remove(key);
      }
    } catch (error) {
      failures.push(`${key}: ${error instanceof Error ? error.message : 'failed'}`);
    }
  }
  if (failures.length > 0) {
    throw new Error(failures.join('\n'));
  }
}
