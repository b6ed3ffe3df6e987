import { uuid4 } from '@kelvo/platform/cryptography';
import { temporary } from '@kelvo/platform/files';

import { checkIfTokenExpired, getAccessToken, getLatestHealthData, renewSession } from '../../Api';

/** Renews an expired token first: creating the archive may take longer than a token lasts, and a plain download doesn't renew it. */
async function usableToken(): Promise<string> {
  const held = getAccessToken();
  const token = held && checkIfTokenExpired(held) ? await renewSession().newToken : held;
  if (!token) {
    throw new Error('Invalid access token');
  }
  return token;
}

/** Resolves to the path of the archive, or to `null` while the server is still creating it. The caller must delete the file. */
export async function downloadArchive(signal?: AbortSignal): Promise<string | null> {
  const accessToken = await usableToken();
  const filePath = `${temporary}/${uuid4()}.zip`;
  const { statusCode } = await getLatestHealthData({ accessToken, filePath, signal });
  if (statusCode === 200) {
    return filePath;
  }
  if (statusCode === 204) {
    return null;
  }
  if (statusCode === 401) {
    await renewSession().newToken;
  }
  throw new Error('Failed to fetch health data');
}
