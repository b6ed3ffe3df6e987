import { v1, v4 } from 'uuid';

/** The browser hands out at most this many random bytes at a time. */
const portion = 65_536;

export function randomBytes(length: number): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(length);
  for (let start = 0; start < length; start += portion) {
    crypto.getRandomValues(bytes.subarray(start, start + portion));
  }
  return bytes;
}

/** Time-based, for the keys of database records. */
export function uuid1(): string {
  return v1();
}

export function uuid4(): string {
  return v4();
}
