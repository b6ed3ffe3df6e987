import { files } from '@kelvo/platform/files';
import { useEffect, useState } from 'react';

/** While the file is being opened, `url` and `error` are both undefined. */
export interface OpenedFile {
  /** The source for an image component. */
  url?: string;
  error?: Error;
}

/** Gets a URL for a file from `open`, and releases it when it is no longer used. `open` must be the same function in each render. */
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
        setOpened({}); // otherwise the same file, requested again, would be shown with the released URL
      }
    };
  }, [path, open]);
  return opened.path === path ? opened : {};
}
