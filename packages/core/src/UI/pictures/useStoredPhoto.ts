import { isFileEncrypted, readEncryptedFile } from '@kelvo/database/files';
import { files } from '@kelvo/platform/files';

import { useOpenedFile, type OpenedFile } from './useOpenedFile';

/** Returns a URL for the photo. An encrypted photo is decrypted only in memory, never on disk. */
async function open(path: string): Promise<string> {
  const file = path.replace('file://', '');
  if (!(await files.exists(file))) {
    throw new Error('Image file does not exist');
  }
  if (!(await isFileEncrypted(file))) {
    return files.url(file);
  }
  const jpeg = await readEncryptedFile(file);
  return URL.createObjectURL(new Blob([jpeg.slice()], { type: 'image/jpeg' }));
}

/** Opens a photo of the user, encrypted or not. A web address is returned as it is. */
export function useStoredPhoto(path: string): OpenedFile {
  const isFile = path !== '' && !/^https?:\/\//i.test(path);
  const opened = useOpenedFile(isFile ? path : undefined, open);
  return isFile || !path ? opened : { url: path };
}
