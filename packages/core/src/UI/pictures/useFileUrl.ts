import { files } from '@kelvo/platform/files';

import { useOpenedFile } from './useOpenedFile';

/** Browsers draw no "file://" paths: such a path becomes an address that they do. Everything else comes back as it is. */
export function useFileUrl(source?: string): string | undefined {
  const isFile = source?.startsWith('file://') ?? false;
  // A file that can't be read draws as an empty picture.
  const { url } = useOpenedFile(isFile ? source : undefined, files.url);
  return isFile ? url : source;
}
