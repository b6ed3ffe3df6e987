import { files } from '../files';

export interface Download {
  url: string;
  toFile: string;
  headers?: Record<string, string>;
}

export interface Upload {
  url: string;
  method: 'PUT';
  file: string;
  headers?: Record<string, string>;
}

/** Where the browser tells all headers and the answer is not compressed, its length must be the one announced. */
function isWhole({ headers, type }: Response, length: number): boolean {
  const announced = headers.get('content-length');
  return type === 'cors' || headers.has('content-encoding') || announced === null || Number(announced) === length;
}

/** Else the browser keeps a readable copy of its own on the disk, beyond the sign-out. */
const cache = 'no-store';

/** Resolves for every answer, and saves that of a success. Rejects when it broke off. Until it is whole, the file stays as it was. */
export async function downloadToFile({ url, toFile, headers }: Download): Promise<{ statusCode: number; headers: Record<string, string> }> {
  const response = await fetch(url, { headers, cache });
  const body = new Uint8Array(await response.arrayBuffer());
  if (!isWhole(response, body.length)) {
    throw new Error('The download broke off');
  }
  if (response.status === 200) {
    if (response.headers.get('content-type')?.startsWith('text/html')) {
      throw new Error('A page came in place of the file'); // the log-in of a hotel's Wi-Fi, which calls that a success
    }
    await files.write(toFile, body);
  }
  return { statusCode: response.status, headers: Object.fromEntries(response.headers) };
}

/** Sends a file as it is. Resolves for every answer. */
export async function uploadFile({ url, method, file, headers }: Upload): Promise<{ statusCode: number; body: string }> {
  const body = (await files.readBytes(file)) as BodyInit;
  const response = await fetch(url, { method, headers, body, cache });
  return { statusCode: response.status, body: await response.text() };
}
