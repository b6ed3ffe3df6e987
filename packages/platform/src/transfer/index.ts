import { joinBytes } from '../cryptography';
import { files } from '../files';

export interface Download {
  url: string;
  toFile: string;
  headers?: Record<string, string>;
  /** Aborts the download. */
  signal?: AbortSignal;
}

export interface Upload {
  url: string;
  method: 'PUT';
  file: string;
  headers?: Record<string, string>;
}

/**
 * Throws if the response is not as long as its header `content-length` says. This can't be checked for another server's response, a
 * compressed one, or one without that header.
 */
function checkLength({ headers, type }: Response, length: number): void {
  const announced = headers.get('content-length');
  if (type !== 'cors' && !headers.has('content-encoding') && announced !== null && Number(announced) !== length) {
    throw new Error('The download broke off');
  }
}

/** The number of bytes that show whether a file is a web page. */
const BEGINNING = 200;

/**
 * Whether the response is a web page instead of the requested file: a hotel's Wi-Fi answers every request with its login page and a
 * successful status. The content type alone doesn't prove it, because some servers send `text/html` by default, even for an empty response.
 */
export function isWebPage(contentType: string | null | undefined, body: unknown): boolean {
  const isFile = typeof body === 'object' && body !== null && 'byteLength' in body;
  const beginning = isFile ? new TextDecoder().decode(new Uint8Array(body as ArrayBuffer).subarray(0, BEGINNING)) : body;
  return (
    !!contentType?.startsWith('text/html') &&
    typeof beginning === 'string' &&
    /^\s*<(!--|(!doctype|html|head|meta|title|script|body)\b)/i.test(beginning)
  );
}

/** The body of a response as it arrives. Throws at its end if the download was interrupted, or if nothing or a web page came instead. */
async function* contentOf(response: Response): AsyncGenerator<Uint8Array> {
  const reader = response.body?.getReader(); // WebKit can't iterate over the body itself
  let length = 0;
  let beginning = new Uint8Array();
  try {
    for (let next = await reader?.read(); next?.value; next = await reader?.read()) {
      length += next.value.length;
      if (beginning.length < BEGINNING) {
        beginning = joinBytes(beginning, next.value.subarray(0, BEGINNING));
      }
      yield next.value;
    }
  } finally {
    reader?.cancel().catch(() => undefined); // stops the download if the file can't be written
  }
  checkLength(response, length);
  if (length === 0) {
    throw new Error('The download is empty');
  }
  if (isWebPage(response.headers.get('content-type'), beginning)) {
    throw new Error('A page came in place of the file');
  }
}

/** Otherwise the browser would keep an unencrypted copy on disk, even after the sign-out. */
const cache = 'no-store';

/**
 * Resolves for every status code, but saves the response only for status 200. Rejects when the download was interrupted, or when nothing or
 * a web page came instead. Until the download is complete, an existing file stays as it was.
 */
export async function downloadToFile({
  url,
  toFile,
  headers,
  signal,
}: Download): Promise<{ statusCode: number; headers: Record<string, string> }> {
  const response = await fetch(url, { headers, cache, signal });
  if (response.status === 200) {
    await files.writeStream(toFile, contentOf(response));
  } else {
    checkLength(response, (await response.arrayBuffer()).byteLength);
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
