import { files } from '@kelvo/platform/files';

import { useOpenedFile } from './useOpenedFile';

/** Turns a "file://" path, which browsers can't show, into a URL that they can. Returns any other source unchanged. */
export function useFileUrl(source?: string): string | undefined {
  const isFile = source?.startsWith('file://') ?? false;
  // `url` stays undefined when the file can't be read, so no picture is shown.
  const { url } = useOpenedFile(isFile ? source : undefined, files.url);
  return isFile ? url : source;
}
