import { nowMs } from '@kelvo/platform/clock';
import { documents, files, temporary } from '@kelvo/platform/files';
import { downloadToFile } from '@kelvo/platform/transfer';

import { encryptFile, isFileEncrypted } from '../files';

const ending = '.jpg.encrypted';

export const isWebAddress = (path: string): boolean => /^https?:\/\//i.test(path);

const localPath = (path: string) => path.replace('file://', '');

/** All photos of meals lie here, encrypted. */
export const getImageDirectoryPath = (): string => `${documents}/mealItemImages/`;

export const getMealItemImageFullPath = (name: string): string => getImageDirectoryPath() + name + ending;

/** Whether the photo belongs in this folder but is missing, because the meal was recorded on another phone. */
export const isPhotoElsewhere = async (path: string): Promise<boolean> =>
  localPath(path).startsWith(getImageDirectoryPath()) && !(await files.exists(localPath(path)));

/** The address under which an image view loads the photo of a meal. */
export function getMealItemImageFullPathForReading(name: string | null | undefined): string {
  if (!name || isWebAddress(name)) {
    return name ?? '';
  }
  return `file://${getMealItemImageFullPath(name)}`;
}

/** Whether the user picked another photo than the one that is stored. */
export function isTempImageDifferentFromCurrentImage(storedName: string | null | undefined, pickedPath: string): boolean {
  const fileName = localPath(pickedPath).split('/').at(-1) ?? '';
  return !storedName || fileName.replace(/(\.jpg)?\.encrypted$|\.jpg$/, '') !== storedName;
}

export async function createMealItemImageDirectoryIfDoesntExist(): Promise<void> {
  if (!(await files.isDirectory(getImageDirectoryPath()))) {
    await files.mkdir(getImageDirectoryPath());
  }
}

/** Stores a photo encrypted. A photo that is already encrypted, such as that of a favourite meal, is copied unchanged. */
async function keep(source: string, name: string): Promise<void> {
  await createMealItemImageDirectoryIfDoesntExist();
  const target = getMealItemImageFullPath(name);
  await ((await isFileEncrypted(source)) ? files.copy(source, target) : encryptFile(source, target));
}

/** Moves a picked photo into the folder. A photo that is already there belongs to a favourite meal, so it is only copied. */
export async function saveMealItemImage(pickedPath: string, name: string): Promise<void> {
  const source = localPath(pickedPath);
  await keep(source, name);
  if (!source.startsWith(getImageDirectoryPath())) {
    // The photo is stored. If deleting the plain copy fails, the system clears the temporary folder eventually.
    await files.unlink(source).catch(() => undefined);
  }
}

async function download(url: string): Promise<string> {
  const toFile = `${temporary}/${nowMs()}.jpg`;
  const { statusCode } = await downloadToFile({ url, toFile });
  if (statusCode !== 200) {
    throw new Error(`The photo could not be downloaded: status ${statusCode}`);
  }
  return toFile;
}

/** Copies a photo from the device or from a web address into the folder. A source file on the device is kept. */
export async function copyImageToMealItemImageFolder(source: string, name: string): Promise<void> {
  if (!isWebAddress(source)) {
    await keep(localPath(source), name);
    return;
  }
  const downloaded = await download(source);
  try {
    await keep(downloaded, name);
  } finally {
    await files.unlink(downloaded);
  }
}
