import { now } from '@kelvo/platform/clock';
import { files } from '@kelvo/platform/files';

import { listBackups } from './backups';
import { replaceUnusableKey } from './databaseKey';
import { asidePrefix, conversionPath, REALM_PATH, timeForFileName } from './paths';

/**
 * Lets the app start anew beside a database that doesn't open. Nothing is deleted: the files keep their content under other
 * names. The database goes last, so that an interrupted move never looks like a fresh install.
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
