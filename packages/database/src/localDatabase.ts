import { setLanguageSource } from '@kelvo/app-config/locale';
import {
  DatabaseOpenError,
  type Key,
  type LiveList,
  type ObjectDatabase,
  openObjectDatabase,
  type StoredRecord,
} from '@kelvo/platform/objectDatabase';

import { databaseSchema, schemaVersion } from './databaseSchema';
import { clearEncryptionKey, getEncryptionKey, REALM_PATH } from './encryption';
import { isDatabaseLost, isPlainFile } from './encryption/conversion';
import { setDatabaseFilesAside } from './encryption/setAside';
import { onMigration } from './migrations';
import { type RecordName, type RecordTypes, type Stored } from './recordTypes';

/** The database with the types of its records. The second form of each method is for those who name a type of their own. */
export interface LocalDatabase {
  objects<Name extends RecordName>(type: Name): LiveList<RecordTypes[Name]>;
  objects<Values>(type: RecordName): LiveList<Values>;
  objectForPrimaryKey<Name extends RecordName>(type: Name, key: Key): Stored<Name> | null;
  objectForPrimaryKey<Values>(type: RecordName, key: Key): StoredRecord<Values> | null;
  /** One transaction: if the function throws, nothing of it stays. They do not nest. */
  write<Result>(change: () => Result): Result;
  create<Name extends RecordName>(type: Name, values: object, mode?: 'never' | 'all'): Stored<Name>;
  create<Values>(type: RecordName, values: object, mode?: 'never' | 'all'): StoredRecord<Values>;
  delete(records: StoredRecord<object> | Iterable<StoredRecord<object>>): void;
  deleteAll(type?: RecordName): void;
  /** Resolves when everything written so far is on the disk. */
  flush(): Promise<void>;
}

let present: ObjectDatabase | undefined;

function opened(): ObjectDatabase {
  if (!present) {
    throw new Error('The database is not open');
  }
  return present;
}

/** The app's one database: the journal, the program, reminders and settings. */
export const localDatabase: LocalDatabase = {
  objects: (type: string) => opened().objects<never>(type),
  objectForPrimaryKey: (type: string, key: Key) => opened().objectForPrimaryKey<never>(type, key),
  write: (change) => opened().write(change),
  create: (type: string, values: object, mode?: 'never' | 'all') => opened().create<never>(type, values, mode),
  delete: (records) => opened().delete(records),
  deleteAll: (type) => opened().deleteAll(type),
  flush: () => opened().flush(),
};

export const isDatabaseOpen = (): boolean => !!present && !present.isClosed;

async function open(): Promise<ObjectDatabase> {
  if (await isDatabaseLost()) {
    throw new DatabaseOpenError('damaged');
  }
  const encryptionKey = await getEncryptionKey();
  try {
    return await openObjectDatabase({ path: REALM_PATH, encryptionKey, schema: databaseSchema, schemaVersion, onMigration });
  } catch (error) {
    // An old file that could not be encrypted is whole: it needs another try, not a fresh start.
    const isOldFile = error instanceof DatabaseOpenError && error.problem === 'wrong-key' && (await isPlainFile(REALM_PATH));
    throw isOldFile ? new DatabaseOpenError('unreadable', error) : error;
  }
}

let opening: Promise<void> | undefined;

/**
 * Opens the database with its key, which must have been set up. Rejects when the key or the file can't be read, with a
 * `problem` that says why; then nothing was changed, and a later call tries again.
 */
export function openLocalDatabase(_options: { takeOver?: boolean } = {}): Promise<void> {
  if (isDatabaseOpen()) {
    return Promise.resolve();
  }
  opening ??= open()
    .then((database) => {
      present = database;
      clearEncryptionKey();
      setLanguageSource(() => (isDatabaseOpen() ? (localDatabase.objects('UserSetting')[0]?.language ?? undefined) : undefined));
    })
    .finally(() => {
      opening = undefined;
    });
  return opening;
}

/** Renames a database that doesn't open, so that the next `openLocalDatabase` makes a new one. */
export async function setDatabaseAside(): Promise<void> {
  if (isDatabaseOpen()) {
    throw new Error('An open database can’t be set aside');
  }
  await setDatabaseFilesAside();
}
