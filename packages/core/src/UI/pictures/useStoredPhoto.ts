import { isFileEncrypted, readEncryptedFile } from '@kelvo/database/files';
import { files } from '@kelvo/platform/files';
import { useEffect, useState } from 'react';

interface StoredPhoto {
  /** What an image draws. */
  url?: string;
  error?: Error;
}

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

/** Keeps a photo open for as long as it is shown. As long as there is neither address nor error, it is still being opened. */
export function useStoredPhoto(path: string): StoredPhoto {
  const isFile = path !== '' && !/^https?:\/\//i.test(path);
  const [opened, setOpened] = useState<StoredPhoto & { path: string }>();
  useEffect(() => {
    if (!isFile) {
      return undefined;
    }
    let isWanted = true;
    let url: string | undefined;
    open(path).then(
      (made) => {
        if (isWanted) {
          url = made;
          setOpened({ path, url });
        } else {
          files.releaseUrl(made);
        }
      },
      (error: unknown) => {
        if (isWanted) {
          setOpened({ path, error: error instanceof Error ? error : new Error('Failed to load encrypted image') });
        }
      },
    );
    return () => {
      isWanted = false;
      if (url) {
        files.releaseUrl(url);
      }
    };
  }, [path, isFile]);
  if (!isFile) {
    return path ? { url: path } : {};
  }
  return opened?.path === path ? opened : {};
}
