import { files } from '@kelvo/platform/files';

import { backupPrefix, timeForFileName } from './paths';

const keptBackups = 3;

export const backupPath = (moment: Date): string => backupPrefix + timeForFileName(moment);

/** Whether the file is left over from a backup that a crash interrupted. */
const isUnfinished = ({ name }: { name: string }) => name.endsWith('.new');

async function listAll() {
  const end = backupPrefix.lastIndexOf('/');
  const entries = await files.list(backupPrefix.slice(0, end));
  return entries.filter(({ name }) => name.startsWith(backupPrefix.slice(end + 1)) && !name.includes('.damaged.'));
}

/** Newest first. Files with the same modification time are sorted by the time in their names. */
export async function listBackups(): Promise<{ name: string; path: string }[]> {
  const backups = (await listAll()).filter((entry) => !isUnfinished(entry));
  return backups.sort((a, b) => b.mtime - a.mtime || (a.name < b.name ? 1 : -1));
}

export async function removeUnfinishedBackups(): Promise<void> {
  for (const { path } of (await listAll()).filter(isUnfinished)) {
    await files.unlink(path);
  }
}

/** Deletes all but the newest backups. A file that can't be deleted now is tried again at the next cleanup. */
export async function cleanupOldBackups(): Promise<void> {
  const backups = await listBackups().catch(() => []);
  for (const { path } of backups.slice(keptBackups)) {
    await files.unlink(path).catch(() => undefined);
  }
}
