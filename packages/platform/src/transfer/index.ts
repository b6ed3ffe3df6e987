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

/**
 * Whether the response is as long as its header `content-length` says. Always true when this can't be checked: for another server's
 * response, a compressed one, or one without that header.
 */
function isWhole({ headers, type }: Response, length: number): boolean {
  const announced = headers.get('content-length');
  return type === 'cors' || headers.has('content-encoding') || announced === null || Number(announced) === length;
}

/**
 * Whether the response is a web page instead of the requested file: a hotel's Wi-Fi answers every request with its login page and a
 * successful status. The content type alone doesn't prove it, because some servers send `text/html` by default, even for an empty response.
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

/** Otherwise the browser would keep an unencrypted copy on disk, even after the sign-out. */
const cache = 'no-store';

/**
 * Resolves for every status code, but saves the response only for status 200. Rejects when the download was interrupted or a web page came
 * instead. Until the download is complete, an existing file stays as it was.
 */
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

/** A hanging upload would prevent every later one of the same file. */
const LONGEST_UPLOAD_MS = 120_000;

/** Uploads a file unchanged. Resolves for every status code. */
export async function uploadFile({ url, method, file, headers }: Upload): Promise<{ statusCode: number; body: string }> {
  const body = (await files.readBytes(file)) as BodyInit;
  const response = await fetch(url, { method, headers, body, cache, signal: AbortSignal.timeout(LONGEST_UPLOAD_MS) });
  return { statusCode: response.status, body: await response.text() };
}
