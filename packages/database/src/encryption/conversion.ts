import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { now } from '@kelvo/platform/clock';
import { files } from '@kelvo/platform/files';
import { claimOwnership } from '@kelvo/platform/ownership';
import { DatabaseOpenError, type ObjectDatabase, openObjectDatabase } from '@kelvo/platform/objectDatabase';

import { encryptFile, getEncryptedFilePath } from '../files';
import { reporting } from '../reporting';
import { backupPath, cleanupOldBackups, listBackups, removeUnfinishedBackups } from './backups';
import { getEncryptionKey } from './databaseKey';
import { conversionPath, databaseLockName, REALM_PATH } from './paths';

// Old versions of the app stored the database unencrypted. An encrypted copy replaces that file in a single step, so there is a complete
// file whenever the app crashes.

const report = (error: unknown, step: string) => SentryUtil.captureException(error, { extra: { step } });

async function open(path: string, encryptionKey?: Uint8Array): Promise<ObjectDatabase | undefined> {
  try {
    return await openObjectDatabase({ path, encryptionKey });
  } catch (error) {
    if (error instanceof DatabaseOpenError) {
      return undefined;
    }
    throw error;
  }
}

async function opens(path: string, encryptionKey?: Uint8Array): Promise<boolean> {
  const database = await open(path, encryptionKey);
  await database?.close();
  return !!database;
}

export const isPlainFile = (path: string): Promise<boolean> => opens(path);

const sizesOf = (database: ObjectDatabase) => database.schema.map(({ name }) => `${name} ${database.objects(name).length}`).join();

/**
 * Writes an encrypted copy of an unencrypted database, and checks that the copy opens and holds as many records. Returns false if the
 * file at `path` is not an unencrypted database.
 */
async function writeEncryptedCopy(path: string, copyPath: string, encryptionKey: Uint8Array): Promise<boolean> {
  const plain = await open(path);
  if (!plain) {
    return false;
  }
  try {
    if (plain.damagedFile) {
      // Keep the damaged file, but only encrypted.
      await encryptFile(plain.damagedFile, getEncryptedFilePath(plain.damagedFile));
      await files.unlink(plain.damagedFile);
    }
    await plain.writeCopyTo({ path: copyPath, encryptionKey });
    const copy = await openObjectDatabase({ path: copyPath, encryptionKey });
    const isComplete = sizesOf(copy) === sizesOf(plain);
    await copy.close();
    if (!isComplete) {
      throw new Error('The encrypted copy of the database is not complete');
    }
    return true;
  } catch (error) {
    await removeIfThere(copyPath);
    throw error;
  } finally {
    await plain.close();
  }
}

async function removeIfThere(path: string): Promise<void> {
  if (await files.exists(path)) {
    await files.unlink(path);
  }
}

/** Oldest first: each file gets a new modification time, and the newest backup must keep the latest one. */
async function encryptOldBackups(key: Uint8Array): Promise<void> {
  for (const { path } of (await listBackups()).reverse()) {
    try {
      if (await writeEncryptedCopy(path, conversionPath, key)) {
        await files.move(conversionPath, path);
      }
    } catch (error) {
      report(error, 'encryptOldBackups');
    }
  }
}

async function convert(key: Uint8Array): Promise<void> {
  const backup = backupPath(now());
  if (!(await writeEncryptedCopy(REALM_PATH, backup, key))) {
    return;
  }
  try {
    await files.copy(backup, conversionPath);
    await files.move(conversionPath, REALM_PATH);
  } catch (error) {
    report(error, 'migrateIfNeeded');
    await removeIfThere(conversionPath);
    await removeIfThere(backup);
    return;
  }
  await cleanupOldBackups();
}

/** Files left by an interrupted conversion that can replace the missing database, best candidate first. */
const leftovers = async () => [
  ...((await files.exists(conversionPath)) ? [conversionPath] : []),
  ...(await listBackups()).map(({ path }) => path),
];

/** True if the database file is missing although it existed before, so this is not a fresh install. */
export const isDatabaseLost = async (): Promise<boolean> => !(await files.exists(REALM_PATH)) && (await leftovers()).length > 0;

/**
 * Restores the missing database from a leftover file. Earlier versions of the app deleted the unencrypted file before the encrypted one
 * had replaced it.
 */
async function finishInterruptedConversion(): Promise<void> {
  const key = await getEncryptionKey();
  for (const path of await leftovers()) {
    if ((await opens(path, key)) || (await isPlainFile(path))) {
      await files.copy(path, REALM_PATH);
      return;
    }
  }
  throw new Error('No copy of the lost database opens');
}

async function encryptFiles(): Promise<void> {
  if (await isDatabaseLost()) {
    await finishInterruptedConversion();
  }
  if (!(await files.exists(REALM_PATH))) {
    return;
  }
  await removeIfThere(conversionPath);
  await removeUnfinishedBackups();
  const key = await getEncryptionKey();
  await encryptOldBackups(key);
  await convert(key);
}

/** Makes sure that the database file and its backups are encrypted. */
export async function migrateIfNeeded(): Promise<void> {
  const ownership = await claimOwnership(databaseLockName, { onLost: () => undefined });
  if (!ownership) {
    // Another tab has the database open, so it has already encrypted the files.
    return;
  }
  await reporting('migrateIfNeeded', {}, encryptFiles).finally(ownership.release);
}

/** Like `migrateIfNeeded`, but never rejects: resolves with false after a failure. */
export async function initializeEncryption(): Promise<boolean> {
  try {
    await migrateIfNeeded();
    return true;
  } catch (error) {
    report(error, 'initializeEncryption');
    return false;
  }
}
