import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';

import { api } from '../clients/api';

/**
 * Fetches a file that only its owner may read. Like any other call it renews the session by itself. The file is for a moment: who asks
 * for it deletes it, and the next start what a crash has left.
 */
export async function downloadPrivate(url: string, headers?: Record<string, string>): Promise<string> {
  const { data } = await api.get<ArrayBuffer>(url, { headers, responseType: 'arraybuffer' });
  const path = `${temporary}/${uuid4()}`;
  await files.write(path, new Uint8Array(data));
  return path;
}
