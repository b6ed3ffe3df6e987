import { getWaitingFiles } from '@kelvo/database';
import { type FileInfo, files } from '@kelvo/platform/files';

import { belongings } from './belongings';

const personalFiles = belongings.flatMap((own) => own.files ?? []);

const withoutEndings = (name: string) => name.split('.')[0] ?? '';

/** Tells the files that wait for a user who is not signed in. */
export function waitingFiles(): (file: FileInfo) => boolean {
  const names = new Set(getWaitingFiles());
  return ({ name }) => names.has(withoutEndings(name));
}

const listed = async (folder: string) => ((await files.isDirectory(folder)) ? files.list(folder) : []);

/** The names of those that only this device has of the present user. */
export async function ownFiles(): Promise<string[]> {
  const isWaiting = waitingFiles();
  const names = personalFiles.map(async ({ folder, name = /^/, onlyHere }) =>
    onlyHere
      ? onlyHere()
      : (await listed(folder)).filter((file) => name.test(file.name) && !isWaiting(file)).map((file) => withoutEndings(file.name)),
  );
  return (await Promise.all(names)).flat();
}

/** Leaves only those that wait for somebody. */
export async function removePersonalFiles(): Promise<void> {
  const isWaiting = waitingFiles();
  await Promise.all(
    personalFiles.map(async ({ folder, name }) => {
      const found = await listed(folder);
      const unwanted = found.filter((file) => (name?.test(file.name) ?? true) && !isWaiting(file));
      const isFolderUnwanted = !name && unwanted.length === found.length && (await files.exists(folder));
      await (isFolderUnwanted ? files.unlink(folder) : Promise.all(unwanted.map(({ path }) => files.unlink(path))));
    }),
  );
}
