import { files } from '@kelvo/platform/files';

import { backupPrefix, timeForFileName } from './paths';

const keptBackups = 3;

export const backupPath = (moment: Date): string => backupPrefix + timeForFileName(moment);

/** Newest first. The names hold the time, which decides between files of the same moment. */
export async function listBackups(): Promise<{ name: string; path: string }[]> {
  const end = backupPrefix.lastIndexOf('/');
  const entries = await files.list(backupPrefix.slice(0, end));
  return entries
    .filter(({ name }) => name.startsWith(backupPrefix.slice(end + 1)))
    .sort((a, b) => b.mtime - a.mtime || (a.name < b.name ? 1 : -1));
}

/** What can't be deleted now goes another time. */
export async function cleanupOldBackups(): Promise<void> {
  const backups = await listBackups().catch(() => []);
  for (const { path } of backups.slice(keptBackups)) {
    await files.unlink(path).catch(() => undefined);
  }
}
