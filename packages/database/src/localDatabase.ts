import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { setLanguageSource } from '@kelvo/app-config/locale';
import { requestPersistentStorageIfInstalled } from '@kelvo/platform/browserStore';
import { createEvent } from '@kelvo/platform/events';
import { files } from '@kelvo/platform/files';
import {
  DatabaseOpenError,
  type Key,
  type LiveList,
  type ObjectDatabase,
  openErrorOf,
  openObjectDatabase,
  type Span,
  type StoredRecord,
} from '@kelvo/platform/objectDatabase';
import { claimOwnership, type Ownership, takeOwnership } from '@kelvo/platform/ownership';
import { restartWithoutSaving } from '@kelvo/platform/restart';

import { databaseSchema, schemaVersion } from './databaseSchema';
import { clearEncryptionKey, DatabaseKeyError, getEncryptionKey, REALM_PATH } from './encryption';
import { isDatabaseLost, isPlainFile } from './encryption/conversion';
import { databaseLockName } from './encryption/paths';
import { setDatabaseFilesAside } from './encryption/setAside';
import { forgetLostJournal, markJournal, handleMissingDatabase } from './journalMark';
import { onMigration } from './migrations';
import { type RecordName, type RecordTypes, type Stored } from './recordTypes';

/** The object database with typed records. */
export interface LocalDatabase {
  objects<Name extends RecordName>(type: Name): LiveList<RecordTypes[Name]>;
  objectForPrimaryKey<Name extends RecordName>(type: Name, key: Key): Stored<Name> | null;
  /**
   * The result of `summarize` for the records whose date lies in the span. It is cached until a write changes one of these records.
   * Always pass the same function; it must use nothing but the records' own properties.
   */
  summary<Name extends RecordName, Result>(
    type: Name,
    span: Span<keyof RecordTypes[Name] & string>,
    summarize: (records: LiveList<RecordTypes[Name]>) => Result,
  ): Result;
  /** Runs the function in a transaction, which is rolled back if the function throws. Transactions can't be nested. */
  write<Result>(change: () => Result): Result;
  create<Name extends RecordName>(type: Name, values: object, mode?: 'never' | 'all'): Stored<Name>;
  delete(records: StoredRecord<object> | Iterable<StoredRecord<object>>): void;
  deleteAll(type?: RecordName): void;
  /** Resolves when everything written so far is on the disk. */
  flush(): Promise<void>;
  /** Rewrites the file without the deleted data. Call it right after the write that deletes them; a restart waits for it. */
  forgetDeleted(): Promise<void>;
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
  objects: (type) => opened().objects(type),
  objectForPrimaryKey: (type, key) => opened().objectForPrimaryKey(type, key),
  summary: (type, span, summarize) => opened().summary(type, span, summarize),
  write: (change) => opened().write(change),
  create: (type, values, mode) => opened().create(type, values, mode),
  delete: (records) => opened().delete(records),
  deleteAll: (type) => opened().deleteAll(type),
  flush: () => opened().flush(),
  forgetDeleted: () => opened().forgetDeleted(),
};

const [emitWriteFailed, useWriteFailed] = createEvent<{ isRepeated: boolean }>('databaseWriteFailed');

/**
 * Calls the handler when changes could not be written to disk, for example because the device is full. `isRepeated` is false for the first
 * failure after a successful write.
 */
export const useDatabaseWriteFailed = useWriteFailed;

/** The path to which a damaged file was moved when the database opened, or null. If there is one, the latest changes may be missing. */
export const getDamagedDatabaseFile = (): string | null => present?.damagedFile ?? null;

export const isDatabaseOpen = (): boolean => !!present && !present.isClosed;

/** The changes stay in memory, and the database retries the write. */
function onWriteFailed(error: unknown, isRepeated: boolean): void {
  SentryUtil.captureException(error, { extra: { step: 'writeDatabase' } });
  emitWriteFailed({ isRepeated });
}

async function openFile(): Promise<ObjectDatabase> {
  if (await isDatabaseLost()) {
    throw new DatabaseOpenError('damaged');
  }
  if (!(await files.exists(REALM_PATH))) {
    handleMissingDatabase();
  }
  const encryptionKey = await getEncryptionKey();
  try {
    return await openObjectDatabase({
      path: REALM_PATH,
      encryptionKey,
      schema: databaseSchema,
      schemaVersion,
      onMigration,
      onWriteFailed,
    });
  } catch (error) {
    // An old file that could not be encrypted yet is intact. It needs another try, not a new database.
    const isOldFile = error instanceof DatabaseOpenError && error.problem === 'wrong-key' && (await isPlainFile(REALM_PATH));
    throw isOldFile ? new DatabaseOpenError('unreadable', error) : error;
  }
}

/** Only one tab may use the file. When another tab takes over, this tab reloads. */
async function own(takeOver: boolean): Promise<Ownership> {
  const owner = { onLost: restartWithoutSaving };
  const ownership = await (takeOver ? takeOwnership(databaseLockName, owner) : claimOwnership(databaseLockName, owner));
  if (!ownership) {
    throw new DatabaseOpenError('in-use');
  }
  return ownership;
}

async function open(takeOver: boolean): Promise<void> {
  const ownership = await own(takeOver);
  try {
    present = await openFile();
    present
      .objects<RecordTypes['AccountInfo']>('AccountInfo')
      .addListener((users) => markJournal(users.some(({ username }) => !!username)));
  } catch (cause) {
    await ownership.release();
    const error = cause instanceof DatabaseKeyError ? cause : openErrorOf(cause);
    SentryUtil.captureException(error, { extra: { step: 'openLocalDatabase' } });
    throw error;
  } finally {
    // The next attempt must read the key from the credential store again.
    clearEncryptionKey();
  }
  void requestPersistentStorageIfInstalled();
  setLanguageSource(() => (isDatabaseOpen() ? (localDatabase.objects('UserSetting')[0]?.language ?? undefined) : undefined));
}

let opening: Promise<void> | undefined;

/**
 * Rejects when the key or the file can't be read; the `problem` of the error says why. Nothing is changed in that case, and a later call
 * tries again.
 */
export function openLocalDatabase({ takeOver = false }: { takeOver?: boolean } = {}): Promise<void> {
  if (isDatabaseOpen()) {
    return Promise.resolve();
  }
  opening ??= open(takeOver).finally(() => {
    opening = undefined;
  });
  return opening;
}

/** Renames a database that doesn't open, so that the next `openLocalDatabase` makes a new one. */
export async function setDatabaseAside(): Promise<void> {
  if (isDatabaseOpen()) {
    throw new Error('An open database can’t be set aside');
  }
  const ownership = await own(false);
  forgetLostJournal();
  await setDatabaseFilesAside().finally(ownership.release);
}
