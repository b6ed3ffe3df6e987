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

/**
 * A hotel's Wi-Fi answers everything with its own log-in page, and calls that a success. The type alone says nothing: some servers name it
 * wherever they name none, also for an empty answer.
 */
export function isWebPage(contentType: string | null | undefined, body: unknown): boolean {
  const isFile = typeof body === 'object' && body !== null && 'byteLength' in body;
  const beginning = isFile ? new TextDecoder().decode(new Uint8Array(body as ArrayBuffer).subarray(0, 200)) : body;
  return (
    !!contentType?.startsWith('text/html') &&
    typeof beginning === 'string' &&
    /^\s*<(!--|(!doctype|html|head|meta|title|script|body)\b)/i.test(beginning)
  );
}

/** Else the browser keeps a readable copy of its own on the disk, beyond the sign-out. */
const cache = 'no-store';

/** Resolves for every answer, and saves that of a success. Rejects when it broke off. Until it is whole, the file stays as it was. */
export async function downloadToFile({ url, toFile, headers }: Download): Promise<{ statusCode: number; headers: Record<string, string> }> {
  const response = await fetch(url, { headers, cache });
  const body = await response.arrayBuffer();
  if (!isWhole(response, body.byteLength)) {
    throw new Error('The download broke off');
  }
  if (response.status === 200) {
    if (isWebPage(response.headers.get('content-type'), body)) {
      throw new Error('A page came in place of the file');
    }
    await files.write(toFile, new Uint8Array(body));
  }
  return { statusCode: response.status, headers: Object.fromEntries(response.headers) };
}

/** Sends a file as it is. Resolves for every answer. */
export async function uploadFile({ url, method, file, headers }: Upload): Promise<{ statusCode: number; body: string }> {
  const body = (await files.readBytes(file)) as BodyInit;
  const response = await fetch(url, { method, headers, body, cache });
  return { statusCode: response.status, body: await response.text() };
}
