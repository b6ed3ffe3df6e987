import { files } from '@kelvo/platform/files';
import { useEffect, useState } from 'react';

/** With neither address nor error, the file is still being opened. */
export interface OpenedFile {
  /** What an image draws. */
  url?: string;
  error?: Error;
}

/** Keeps a file open for as long as it is shown. `open` makes an address of its content; keep it the same between drawings. */
export function useOpenedFile(path: string | undefined, open: (path: string) => Promise<string>): OpenedFile {
  const [opened, setOpened] = useState<OpenedFile & { path?: string }>({});
  useEffect(() => {
    if (!path) {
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
        setOpened({}); // else the same file, asked for again, would be drawn from the address that is gone
      }
    };
  }, [path, open]);
  return opened.path === path ? opened : {};
}
