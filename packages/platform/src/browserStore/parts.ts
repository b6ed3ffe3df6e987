/**
 * Values above 64 kB the browser keeps in files of their own. A closing page can't hand those over, and when one gets lost,
 * reading it fails for ever.
 */
const largest = 60_000;

export interface Part {
  place: number;
  bytes: Uint8Array<ArrayBuffer>;
}

/** Nothing has one empty part. */
export function partsOf(bytes: Uint8Array): Part[] {
  return Array.from({ length: Math.max(1, Math.ceil(bytes.length / largest)) }, (_, index) => {
    const place = index * largest;
    // A view of a larger buffer would be stored with all of it.
    return { place, bytes: new Uint8Array(bytes.subarray(place, place + largest)) };
  });
}

/** The value is there, but the browser has lost its file. Older versions of Chromium give this the second name. */
export const isLostValue = (error: unknown): boolean =>
  error instanceof DOMException && (error.name === 'NotReadableError' || error.name === 'DataError');

/** For `catch`, where a lost value is no reason to stop. */
export function undefinedIfLost(error: unknown): undefined {
  if (!isLostValue(error)) {
    throw error;
  }
}
