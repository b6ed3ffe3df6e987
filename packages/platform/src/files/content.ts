import { type Change, type Entry, newId, piecesOf, type View } from './disk';

/** Small enough that reading from the middle is quick, large enough that a film is not thousands of pieces. */
const pieceSize = 256 * 1024;

/** A part of the file is missing. */
export class DamagedFileError extends Error {
  override name = 'DamagedFileError';
}

/** The bytes between two places. A later piece counts where two lie over each other. */
async function gather(view: View, { id, size }: Entry, from: number, to: number) {
  const end = Math.min(to, size);
  if (end <= from) {
    return { bytes: new Uint8Array(), isWhole: true };
  }
  const bytes = new Uint8Array(end - from);
  const pieces = view.objectStore('pieces');
  const first = await pieces.openKeyCursor(IDBKeyRange.bound([id, 0], [id, from]), 'prev');
  const range = IDBKeyRange.bound([id, first?.key[1] ?? from], [id, end], false, true);
  const [keys, values] = await Promise.all([pieces.getAllKeys(range), pieces.getAll(range)]);
  let covered = from;
  keys.forEach(([, place], index) => {
    const piece = values[index] ?? new Uint8Array();
    if (place <= covered) {
      covered = Math.max(covered, place + piece.length);
    }
    const part = piece.subarray(Math.max(0, from - place), Math.max(0, end - place));
    bytes.set(part, Math.max(0, place - from));
  });
  return { bytes, isWhole: covered >= end };
}

export async function readContent(view: View, entry: Entry, from = 0, to = Infinity): Promise<Uint8Array<ArrayBuffer>> {
  const { bytes, isWhole } = await gather(view, entry, from, to);
  if (!isWhole) {
    throw new DamagedFileError(`"${entry.path}" is damaged`);
  }
  return bytes;
}

/** With zeros where something is lost. */
export async function salvageContent(view: View, entry: Entry): Promise<Uint8Array<ArrayBuffer>> {
  return (await gather(view, entry, 0, Infinity)).bytes;
}

/** Writes a new file and leaves it to the caller to clear the path before. */
export async function writeContent(change: Change, path: string, bytes: Uint8Array): Promise<void> {
  const id = newId();
  const writes: Promise<unknown>[] = [];
  for (let place = 0; place < bytes.length; place += pieceSize) {
    // A view of a larger buffer would be stored with all of it.
    writes.push(change.objectStore('pieces').put(bytes.slice(place, place + pieceSize), [id, place]));
  }
  writes.push(change.objectStore('entries').put({ path, id, size: bytes.length, mtime: Date.now() }));
  await Promise.all(writes);
}

/** Piece by piece, so that a damaged file has a faithful copy. */
export async function copyContent(change: Change, { id, size }: Entry, path: string): Promise<void> {
  const pieces = change.objectStore('pieces');
  const [keys, values] = await Promise.all([pieces.getAllKeys(piecesOf(id)), pieces.getAll(piecesOf(id))]);
  const copy = newId();
  await Promise.all([
    ...keys.map(([, place], index) => pieces.put(values[index] ?? new Uint8Array(), [copy, place])),
    change.objectStore('entries').put({ path, id: copy, size, mtime: Date.now() }),
  ]);
}
