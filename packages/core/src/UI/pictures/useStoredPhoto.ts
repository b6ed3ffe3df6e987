import { isFileEncrypted, readEncryptedFile } from '@kelvo/database/files';
import { files } from '@kelvo/platform/files';

import { useOpenedFile, type OpenedFile } from './useOpenedFile';

/** An address of the plain picture in memory: nothing decrypted is written. */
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

/** The user's photo, encrypted or plain; a web address is drawn as it is. */
export function useStoredPhoto(path: string): OpenedFile {
  const isFile = path !== '' && !/^https?:\/\//i.test(path);
  const opened = useOpenedFile(isFile ? path : undefined, open);
  return isFile || !path ? opened : { url: path };
}
