/**
 * The largest part, in bytes. The browser keeps values above 64 kB in separate files. A closing page can't hand those over, and when such a
 * file gets lost, its value can never be read again.
 */
const largest = 60_000;

export interface Part {
  place: number;
  bytes: Uint8Array<ArrayBuffer>;
}

/** Splits the bytes into parts. Empty input gives one empty part. */
export function partsOf(bytes: Uint8Array): Part[] {
  return Array.from({ length: Math.max(1, Math.ceil(bytes.length / largest)) }, (_, index) => {
    const place = index * largest;
    // A view of a larger buffer would be stored with all of it.
    return { place, bytes: new Uint8Array(bytes.subarray(place, place + largest)) };
  });
}

/** Whether a value can't be read because the browser has lost its file. Older versions of Chromium report this as a `DataError`. */
export const isLostValue = (error: unknown): boolean =>
  error instanceof DOMException && (error.name === 'NotReadableError' || error.name === 'DataError');

/** For `catch`: turns a lost value into `undefined` and rethrows every other error. */
export function undefinedIfLost(error: unknown): undefined {
  if (!isLostValue(error)) {
    throw error;
  }
}
