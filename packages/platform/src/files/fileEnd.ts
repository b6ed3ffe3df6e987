import { atOnce } from '../browserStore/completed';
import { partsOf } from '../browserStore/parts';
import { salvageContent } from './content';
import { change, type Change, newId, piecesOf, remove } from './disk';

/** Another writer has the file by now. Nothing was written. */
export class FileTakenError extends Error {
  override name = 'FileTakenError';

  constructor(path: string, cause?: unknown) {
    super(`"${path}" belongs to somebody else by now`, { cause });
  }
}

/**
 * Writes the end of a growing file. The file belongs to the `FileEnd` that opened it last. When another one opens the file (in another tab,
 * while this one is suspended), or the file is removed, moved or replaced, later writes of the former owner fail. Otherwise they would
 * damage the newer content.
 */
export class FileEnd {
  private constructor(
    public path: string,
    private readonly id: number,
    private readonly writer: number,
  ) {}

  /** Creates an empty file and replaces any other at this path. */
  static async create(path: string): Promise<FileEnd> {
    const end = new FileEnd(path, newId(), newId());
    await change(async (step) => {
      const old = await step.objectStore('entries').get(path);
      if (old) {
        await remove(step, old);
      }
    });
    await end.write(0, new Uint8Array());
    return end;
  }

  /** Takes over a file and reads it, with zeros in place of lost parts. Resolves with `undefined` if there is no such file. */
  static async open(path: string): Promise<{ end: FileEnd; content: Uint8Array<ArrayBuffer> } | undefined> {
    const writer = newId();
    const take = async (step: Change) => {
      const entry = await step.objectStore('entries').get(path);
      if (!entry?.id) {
        return false;
      }
      if (entry.writer) {
        await step.objectStore('lostWriters').put(true, entry.writer);
      }
      await step.objectStore('entries').put({ ...entry, writer });
      return true;
    };
    // This change need not be on disk yet ('relaxed'): a power cut that undoes it also ends the earlier writer.
    if (!(await change(take, 'relaxed'))) {
      return undefined;
    }
    const { entry, bytes } = await salvageContent(async (seen) => {
      const taken = await seen.objectStore('entries').get(path);
      if (taken?.writer !== writer) {
        throw new FileTakenError(path);
      }
      return taken;
    });
    return { end: new FileEnd(path, entry.id, writer), content: bytes };
  }

  /**
   * Replaces everything in the file from `place` on with these bytes. The browser has all the data when this call returns, so it is safe
   * while the page closes. If `replaced` is given, this file takes its path in the same transaction.
   */
  async write(place: number, bytes: Uint8Array, replaced?: FileEnd): Promise<void> {
    const path = replaced?.path ?? this.path;
    await change((step) =>
      atOnce(step, (ask) => {
        const pieces = step.objectStore('pieces');
        const lost = step.objectStore('lostWriters');
        for (const { writer } of replaced ? [this, replaced] : [this]) {
          // A writer that has lost its file is listed in `lostWriters`. Adding it again then fails, and with it the whole transaction.
          ask(lost.add(true, writer));
          ask(lost.delete(writer));
        }
        ask(pieces.delete(piecesOf(this.id, place)));
        for (const part of bytes.length ? partsOf(bytes) : []) {
          ask(pieces.put(part.bytes, [this.id, place + part.place]));
        }
        if (replaced && path !== this.path) {
          ask(pieces.delete(piecesOf(replaced.id)));
          ask(step.objectStore('entries').delete(this.path));
        }
        ask(step.objectStore('entries').put({ path, id: this.id, size: place + bytes.length, mtime: Date.now(), writer: this.writer }));
      }),
    ).catch((error: unknown) => {
      throw error instanceof DOMException && error.name === 'ConstraintError' ? new FileTakenError(path, error) : error;
    });
    this.path = path;
  }

  /** Removes the file, unless another one has replaced it by now. */
  async discard(): Promise<void> {
    await change(async (step) => {
      const entry = await step.objectStore('entries').get(this.path);
      if (entry?.id === this.id) {
        await remove(step, entry);
      }
    });
  }
}
