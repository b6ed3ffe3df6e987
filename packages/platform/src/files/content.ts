import { isLostValue, type Part, partsOf, undefinedIfLost } from '../browserStore/parts';
import { type Change, type Entry, newId, type View, view } from './disk';
import { isSealed, sealAll, unseal } from './sealed';

/** A part of the file is missing. */
export class DamagedFileError extends Error {
  override name = 'DamagedFileError';
}

type Find = (seen: View) => Entry | Promise<Entry>;
type Key = [id: number, place: number];

interface Content {
  entry: Entry;
  /** Contains zeros where a part of the file is missing. */
  bytes: Uint8Array<ArrayBuffer>;
  isWhole: boolean;
}

/** The keys of the pieces that contain the bytes from `from` up to `to`. */
async function keysBetween(seen: View, { id, size }: Entry, from: number, to: number): Promise<Key[]> {
  const pieces = seen.objectStore('pieces');
  const end = Math.min(to, size);
  if (end <= from) {
    return [];
  }
  const first = await pieces.openKeyCursor(IDBKeyRange.bound([id, 0], [id, from]), 'prev');
  return pieces.getAllKeys(IDBKeyRange.bound([id, first?.key[1] ?? from], [id, end], false, true));
}

/**
 * Reads the pieces in up to 16 requests, because thousands of pieces arrive faster that way than in a single one. `isOneByOne` reads each
 * piece by itself, so that lost pieces between them aren't touched.
 */
async function valuesOf(seen: View, keys: Key[], isOneByOne: boolean): Promise<Uint8Array[]> {
  const count = isOneByOne ? 1 : Math.ceil(keys.length / 16);
  const answers = keys.flatMap((first, index) =>
    index % count ? [] : [seen.objectStore('pieces').getAll(IDBKeyRange.bound(first, keys[Math.min(index + count, keys.length) - 1]))],
  );
  return (await Promise.all(answers)).flat();
}

/** Reads a part of a file. Where two pieces overlap, the one that begins later counts. */
async function read(find: Find, from: number, to: number, lost = new Set<number>()): Promise<Content> {
  const { entry, keys, stored } = await view(async (seen) => {
    const found = await find(seen);
    const whole = (await keysBetween(seen, found, from, to)).filter(([, place]) => !lost.has(place));
    return { entry: found, keys: whole, stored: await valuesOf(seen, whole, lost.size > 0) };
  });
  const values = isSealed(entry.path) ? await Promise.all(stored.map(unseal)) : stored;
  const end = Math.max(from, Math.min(to, entry.size));
  const bytes = new Uint8Array(end - from);
  let covered = from;
  keys.forEach(([, place], index) => {
    const piece = values[index] ?? new Uint8Array();
    if (place <= covered) {
      covered = Math.max(covered, place + piece.length);
    }
    bytes.set(piece.subarray(Math.max(0, from - place), Math.max(0, end - place)), Math.max(0, place - from));
  });
  return { entry, bytes, isWhole: covered >= end };
}

/**
 * Finds the positions of the pieces that the browser has lost. Reads each piece in its own transaction, because a lost one makes everything
 * fail that is read in the same transaction.
 */
async function findLost(find: Find, from: number, to: number): Promise<Set<number>> {
  const lost = new Set<number>();
  for (const key of await view(async (seen) => keysBetween(seen, await find(seen), from, to))) {
    if (!(await view((seen) => seen.objectStore('pieces').get(key)).catch(undefinedIfLost))) {
      lost.add(key[1]);
    }
  }
  return lost;
}

/** Reads the file that `find` returns, even if parts of it are lost. */
export async function salvageContent(find: Find, from = 0, to = Infinity): Promise<Content> {
  try {
    return await read(find, from, to);
  } catch (error) {
    if (!isLostValue(error)) {
      throw error;
    }
    return read(find, from, to, await findLost(find, from, to));
  }
}

export async function readContent(find: Find, from?: number, to?: number): Promise<Uint8Array<ArrayBuffer>> {
  const { entry, bytes, isWhole } = await salvageContent(find, from, to);
  if (!isWhole) {
    throw new DamagedFileError(`"${entry.path}" is damaged`);
  }
  return bytes;
}

/** Content in the form in which it is stored on disk. */
export interface Pieces {
  size: number;
  parts: Part[];
}

export async function piecesFor(path: string, bytes: Uint8Array): Promise<Pieces> {
  const parts = bytes.length ? partsOf(bytes) : [];
  return { size: bytes.length, parts: isSealed(path) ? await sealAll(parts) : parts };
}

export async function addPieces(change: Change, id: number, from: number, { parts }: Pieces): Promise<void> {
  await Promise.all(parts.map((part) => change.objectStore('pieces').put(part.bytes, [id, from + part.place])));
}

/** Writes a new file. The caller must have removed any other file at this path. */
export async function writeContent(change: Change, path: string, pieces: Pieces): Promise<void> {
  const id = newId();
  const entry = { path, id, size: pieces.size, mtime: Date.now() };
  await Promise.all([addPieces(change, id, 0, pieces), change.objectStore('entries').put(entry)]);
}
