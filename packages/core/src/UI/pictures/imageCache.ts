import { caches, files } from '@kelvo/platform/files';
import { downloadToFile } from '@kelvo/platform/transfer';
import { v3 as uuid3 } from 'uuid';

import { isValidURL } from './isValidURL';

const imageTypes = ['png', 'jpg', 'jpeg', 'bmp', 'gif', 'webp', 'svg'];

/** A file name stands for its address for good. */
export function getCachedImagePathFromUri(uri: string): string {
  const ending = uri.slice(uri.lastIndexOf('.') + 1);
  const extension = imageTypes.some((type) => ending.includes(type)) ? ending : 'jpg';
  return `file://${caches}/${uuid3(uri, uuid3.URL)}.${extension}`;
}

/** Two views that ask for the same picture at the same time share one download. */
const downloads = new Map<string, Promise<void>>();

async function download(uri: string, path: string): Promise<void> {
  const { statusCode } = await downloadToFile({ url: uri, toFile: path });
  if (statusCode !== 200) {
    throw new Error(`The picture's server answered ${statusCode}`);
  }
}

/** The path of the picture's local copy, made now if there is none; the address itself where that fails or makes no sense. */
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
