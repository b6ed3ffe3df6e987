import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';

import { api } from '../clients/api';

/**
 * Downloads a file that only its owner may read, and returns the path of a temporary copy. The caller must delete the copy; the next start
 * of the app deletes copies that a crash has left behind.
 */
export async function downloadPrivate(url: string, headers?: Record<string, string>): Promise<string> {
  const { data } = await api.get<ArrayBuffer>(url, { headers, responseType: 'arraybuffer' });
  if (data.byteLength === 0) {
    throw new Error('The download is empty');
  }
  const path = `${temporary}/${uuid4()}`;
  await files.write(path, new Uint8Array(data));
  return path;
}
