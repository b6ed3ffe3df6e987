import { caches, files } from '@kelvo/platform/files';
import { downloadToFile } from '@kelvo/platform/transfer';
import { v3 as uuid3 } from 'uuid';

import { isValidURL } from './isValidURL';

const imageTypes = ['png', 'jpg', 'jpeg', 'bmp', 'gif', 'webp', 'svg'];

/** The path of a picture's cached copy. It depends only on the URL, so a changed picture needs a new URL. */
export function getCachedImagePathFromUri(uri: string): string {
  const ending = uri.slice(uri.lastIndexOf('.') + 1);
  const extension = imageTypes.some((type) => ending.includes(type)) ? ending : 'jpg';
  return `file://${caches}/${uuid3(uri, uuid3.URL)}.${extension}`;
}

/** The running downloads by path. Views that request the same picture at the same time share one download. */
const downloads = new Map<string, Promise<void>>();

async function download(uri: string, path: string): Promise<void> {
  const { statusCode } = await downloadToFile({ url: uri, toFile: path });
  if (statusCode !== 200) {
    throw new Error(`The picture's server answered ${statusCode}`);
  }
}

/** The path of the cached copy, which is downloaded if necessary. Returns `uri` itself if that fails or if `uri` is no web address. */
export async function cachedImage(uri: string): Promise<string> {
  if (!isValidURL(uri)) {
    return uri;
  }
  const path = getCachedImagePathFromUri(uri);
  try {
    if (!(await files.exists(path))) {
      const running = downloads.get(path) ?? download(uri, path).finally(() => downloads.delete(path));
      downloads.set(path, running);
      await running;
    }
    return path;
  } catch {
    return uri;
  }
}
