import { getWaitingFiles } from '@kelvo/database';
import { type FileInfo, files } from '@kelvo/platform/files';

import { belongings } from './belongings';

const personalFiles = belongings.flatMap((own) => own.files ?? []);

const withoutEndings = (name: string) => name.split('.')[0] ?? '';

/** Returns a filter for the files that are kept on this device until their owner signs in again. */
export function createWaitingFileFilter(): (file: FileInfo) => boolean {
  const names = new Set(getWaitingFiles());
  return ({ name }) => names.has(withoutEndings(name));
}

const listed = async (folder: string) => ((await files.isDirectory(folder)) ? files.list(folder) : []);

/** The names, without extension, of the current user's files that exist only on this device. */
export async function ownFiles(): Promise<string[]> {
  const isWaiting = createWaitingFileFilter();
  const names = personalFiles.map(async ({ folder, name = /^/, onlyHere }) =>
    onlyHere
      ? onlyHere()
      : (await listed(folder)).filter((file) => name.test(file.name) && !isWaiting(file)).map((file) => withoutEndings(file.name)),
  );
  return (await Promise.all(names)).flat();
}

/** Deletes all personal files, except those that are kept until their owner signs in again. */
export async function removePersonalFiles(): Promise<void> {
  const isWaiting = createWaitingFileFilter();
  await Promise.all(
    personalFiles.map(async ({ folder, name }) => {
      const found = await listed(folder);
      const unwanted = found.filter((file) => (name?.test(file.name) ?? true) && !isWaiting(file));
      const isFolderUnwanted = !name && unwanted.length === found.length && (await files.exists(folder));
      await (isFolderUnwanted ? files.unlink(folder) : Promise.all(unwanted.map(({ path }) => files.unlink(path))));
    }),
  );
}
