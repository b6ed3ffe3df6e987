import { atOnce } from '../browserStore/completed';
import { partsOf } from '../browserStore/parts';
import { salvageContent } from './content';
import { change, type Change, newId, piecesOf, remove } from './disk';

/** Somebody else has the file by now. Nothing was written. */
export class FileTakenError extends Error {
  override name = 'FileTakenError';

  constructor(path: string, cause?: unknown) {
    super(`"${path}" belongs to somebody else by now`, { cause });
  }
}

/**
 * The end of a file that grows. While one has it open, the file belongs to him: who opens it next (another tab, if this
 * one sleeps), removes, moves or replaces it ends that, and later writes fail instead of spoiling what is there by then.
 */
export class FileEnd {
  private constructor(
    public path: string,
    private readonly id: number,
    private readonly writer: number,
  ) {}

  /** A new, empty file in place of any other. */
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

  /** Takes the file over with its content, in which lost parts read as zeros. Nothing if there is no such file. */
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
    // A power cut that undoes this ends the earlier writer too.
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
   * From `place` on the file holds these bytes and nothing more. Everything is in the browser's hands when the call
   * returns, so this is safe while the page closes. With `replaced` the file takes that one's path in the same step.
   */
  async write(place: number, bytes: Uint8Array, replaced?: FileEnd): Promise<void> {
    const path = replaced?.path ?? this.path;
    await change((step) =>
      atOnce(step, (ask) => {
        const pieces = step.objectStore('pieces');
        const lost = step.objectStore('lostWriters');
        for (const { writer } of replaced ? [this, replaced] : [this]) {
          // To add who is on the list already fails, and with it the whole step.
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

  /** Removes the file, unless it is somebody else's by now. */
  async discard(): Promise<void> {
    await change(async (step) => {
      const entry = await step.objectStore('entries').get(this.path);
      if (entry?.id === this.id) {
        await remove(step, entry);
      }
    });
  }
}
