import { files } from '@kelvo/platform/files';
import { useEffect, useState } from 'react';

/** Browsers draw no "file://" paths: such a path becomes an address that they do. Everything else comes back as it is. */
export function useFileUrl(source?: string): string | undefined {
  const isFile = source?.startsWith('file://') ?? false;
  const [opened, setOpened] = useState<{ path: string; url: string }>();
  useEffect(() => {
    if (!source || !isFile) {
      return undefined;
    }
    let isCurrent = true;
    let url: string | undefined;
    const open = async () => {
      const made = await files.url(source);
      if (isCurrent) {
        url = made;
        setOpened({ path: source, url });
      } else {
        files.releaseUrl(made);
      }
    };
    // A file that can't be read draws as an empty picture.
    open().catch(() => undefined);
    return () => {
      isCurrent = false;
      if (url) {
        files.releaseUrl(url);
      }
    };
  }, [source, isFile]);
  if (!isFile) {
    return source;
  }
  return opened?.path === source ? opened?.url : undefined;
}
