import { now } from '@kelvo/platform/clock';
import { files } from '@kelvo/platform/files';

import { listBackups } from './backups';
import { replaceUnusableKey } from './databaseKey';
import { asidePrefix, conversionPath, REALM_PATH, timeForFileName } from './paths';

/**
 * Renames the files of a database that doesn't open, so that the app can start with a new one. Nothing is deleted. The database file must
 * be moved last: if a crash left only its backups in place, the next start would restore one of them.
 */
export async function setDatabaseFilesAside(): Promise<void> {
  await replaceUnusableKey();
  const prefix = asidePrefix + timeForFileName(now());
  const backups = await listBackups();
  for (const path of [...backups.map((backup) => backup.path), conversionPath, REALM_PATH]) {
    if (await files.exists(path)) {
      await files.move(path, prefix + path.slice(REALM_PATH.length));
    }
  }
}
