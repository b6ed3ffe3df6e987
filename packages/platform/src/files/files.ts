import { fromBase64, joinBytes, toBase64, utf8Bytes, utf8Text } from '../cryptography';
import { addPieces, type Pieces, piecesFor, readContent, writeContent } from './content';
import { contentType } from './contentType';
import { change, type Change, type Entry, makeFolders, newId, remove, type View, view } from './disk';
import { caches, cleanPath, documents, folderOf, inside, nameOf, temporary } from './paths';
import { isSealed } from './sealed';

export type Encoding = 'utf8' | 'base64';

export interface FileInfo {
  name: string;
  path: string;
  size: number;
  /** Milliseconds since 1970. */
  mtime: number;
  isDirectory: boolean;
}

const encoded = (data: string | Uint8Array, encoding: Encoding = 'utf8') =>
  typeof data !== 'string' ? data : encoding === 'base64' ? fromBase64(data) : utf8Bytes(data);

async function entryAt(seen: View, path: string): Promise<Entry> {
  const entry = await seen.objectStore('entries').get(path);
  if (!entry) {
    throw new Error(`There is no file "${path}"`);
  }
  return entry;
}

async function fileAt(seen: View, path: string): Promise<Entry> {
  const entry = await entryAt(seen, path);
  if (!entry.id) {
    throw new Error(`"${path}" is a folder`);
  }
  return entry;
}

const find = (path: string) => view((seen) => seen.objectStore('entries').get(cleanPath(path)));

/** Prepares a path for a new file: removes the old file or creates the missing folders. */
async function clear(step: Change, path: string): Promise<void> {
  const old = await step.objectStore('entries').get(path);
  if (old?.id === 0) {
    throw new Error(`"${path}" is a folder`);
  }
  await (old ? remove(step, old) : makeFolders(step, folderOf(path)));
}

/** Gives a file or folder another path. If a `FileEnd` has the file open, its later writes fail. */
async function rename(step: Change, { writer, ...entry }: Entry, path: string): Promise<void> {
  await remove(step, { ...entry, id: 0, writer });
  await step.objectStore('entries').put({ ...entry, path });
}

async function grow(step: Change, entry: Entry, pieces: Pieces): Promise<void> {
  await Promise.all([
    addPieces(step, entry.id, entry.size, pieces),
    step.objectStore('entries').put({ ...entry, size: entry.size + pieces.size, mtime: Date.now() }),
  ]);
}

async function readBytes(path: string, from?: number, to?: number): Promise<Uint8Array<ArrayBuffer>> {
  const target = cleanPath(path);
  return readContent((seen) => fileAt(seen, target), from, to);
}

async function write(path: string, data: string | Uint8Array, encoding?: Encoding): Promise<void> {
  const target = cleanPath(path);
  const pieces = await piecesFor(target, encoded(data, encoding));
  await change(async (step) => {
    await clear(step, target);
    await writeContent(step, target, pieces);
  });
}

/** Long files are written and read in portions of about this many bytes, so that a file may be larger than the page's memory. */
const portion = 2_000_000;

/**
 * Writes content that arrives little by little, such as a download. Until all of it has arrived, an existing file stays as it was. If
 * `content` throws or the device is full, nothing else is left behind.
 */
async function writeStream(path: string, content: AsyncIterable<Uint8Array>): Promise<void> {
  const target = cleanPath(path);
  // The next start deletes the temporary folder, and with it what is left after a crash.
  const unfinished = `${temporary}/${newId()}`;
  let isBegun = false;
  let waiting: Uint8Array[] = [];
  const store = async () => {
    const pieces = await piecesFor(target, joinBytes(...waiting)); // encrypted only if the finished file is
    waiting = [];
    await change(async (step) => {
      if (isBegun) {
        await grow(step, await fileAt(step, unfinished), pieces);
      } else {
        await clear(step, unfinished);
        await writeContent(step, unfinished, pieces);
      }
    });
    isBegun = true;
  };
  try {
    let size = 0;
    for await (const bytes of content) {
      waiting.push(bytes);
      size += bytes.length;
      if (size >= portion) {
        await store();
        size = 0;
      }
    }
    if (!isBegun) {
      await write(target, joinBytes(...waiting));
      return;
    }
    await store();
    await change(async (step) => {
      await clear(step, target);
      await rename(step, await fileAt(step, unfinished), target);
    });
  } catch (error) {
    await files.unlink(unfinished).catch(() => undefined);
    throw error;
  }
}

/** Reads a file into a blob, which the browser keeps outside of the page's memory. */
async function blob(path: string): Promise<Blob> {
  const target = cleanPath(path);
  let entry: Entry | undefined;
  // If the file is replaced meanwhile, this rejects instead of mixing both contents.
  const find = async (seen: View) => (entry ??= await fileAt(seen, target));
  const portions: Blob[] = [];
  let length: number;
  do {
    const from = portions.length * portion;
    const bytes = await readContent(find, from, from + portion);
    portions.push(new Blob([bytes]));
    length = bytes.length;
  } while (length === portion);
  return new Blob(portions, { type: contentType(path) });
}

/** A file system like that of a phone, stored in the browser. An operation that isn't possible rejects and changes nothing. */
export const files = {
  exists: async (path: string) => (await find(path)) !== undefined,
  isDirectory: async (path: string) => (await find(path))?.id === 0,

  async stat(path: string): Promise<{ size: number; mtime: number }> {
    const { size, mtime } = await view((seen) => entryAt(seen, cleanPath(path)));
    return { size, mtime };
  },

  async list(folder: string): Promise<FileInfo[]> {
    const parent = cleanPath(folder);
    const entries = await view(async (seen) => {
      if ((await entryAt(seen, parent)).id) {
        throw new Error(`"${parent}" is no folder`);
      }
      return seen.objectStore('entries').getAll(inside(parent));
    });
    return entries
      .filter(({ path }) => folderOf(path) === parent)
      .map(({ path, id, size, mtime }) => ({ name: nameOf(path), path, size, mtime, isDirectory: id === 0 }));
  },

  readBytes: (path: string) => readBytes(path),

  async read(path: string, encoding: Encoding): Promise<string> {
    const bytes = await readBytes(path);
    return encoding === 'base64' ? toBase64(bytes) : utf8Text(bytes);
  },

  /** The result is shorter than `length` if the file ends before. */
  readRange: (path: string, length: number, offset: number) => readBytes(path, offset, offset + length),
  readRangeBase64: async (path: string, length: number, offset: number) => toBase64(await readBytes(path, offset, offset + length)),

  blob,

  /** Creates missing folders. Simultaneous readers see either the old or the new content. */
  write,
  writeStream,

  async append(path: string, data: string | Uint8Array, encoding?: Encoding): Promise<void> {
    const target = cleanPath(path);
    const pieces = await piecesFor(target, encoded(data, encoding));
    await change(async (step) => {
      const entry = await step.objectStore('entries').get(target);
      if (!entry) {
        await clear(step, target);
        await writeContent(step, target, pieces);
        return;
      }
      await grow(step, await fileAt(step, target), pieces);
    });
  },

  async copy(from: string, to: string): Promise<void> {
    const bytes = await readBytes(from);
    if (cleanPath(from) !== cleanPath(to)) {
      await write(to, bytes);
    }
  },

  /**
   * Moves a file or a folder. Only single files can be moved into or out of the temporary folder, not folders.
   * @param keepAs the new path of a file that already exists at `to`; when omitted, that file is removed
   */
  async move(from: string, to: string, keepAs?: string): Promise<void> {
    const [source, target] = [cleanPath(from), cleanPath(to)];
    if (target.startsWith(`${source}/`)) {
      throw new Error(`"${source}" can’t be moved into itself`);
    }
    const resealed = isSealed(source) === isSealed(target) ? undefined : await piecesFor(target, await readBytes(source));
    await change(async (step) => {
      const entries = step.objectStore('entries');
      const entry = await entryAt(step, source);
      if (source === target) {
        return;
      }
      if (keepAs) {
        await rename(step, await fileAt(step, target), cleanPath(keepAs));
      }
      await clear(step, target);
      if (resealed) {
        await Promise.all([remove(step, entry), writeContent(step, target, resealed)]);
        return;
      }
      const content = entry.id ? [] : await entries.getAll(inside(source));
      for (const moved of [entry, ...content]) {
        await rename(step, moved, target + moved.path.slice(source.length));
      }
    });
  },

  /** Removes a file, or a folder with its content. */
  async unlink(path: string): Promise<void> {
    await change(async (step) => {
      const entry = await entryAt(step, cleanPath(path));
      const content = entry.id ? [] : await step.objectStore('entries').getAll(inside(entry.path));
      await Promise.all([entry, ...content].map((each) => remove(step, each)));
    });
  },

  async mkdir(path: string): Promise<void> {
    await change((step) => makeFolders(step, cleanPath(path)));
  },

  /** Copies a file that is served with the app, such as "medication_units.json". */
  async copyAsset(name: string, to: string): Promise<void> {
    const answer = await fetch(`/assets-app/${name.split('/').map(encodeURIComponent).join('/')}`);
    if (!answer.ok) {
      throw new Error(`The app has no file "${name}"`);
    }
    await write(to, new Uint8Array(await answer.arrayBuffer()));
  },

  /** Creates a URL for pictures and media players. The browser keeps the content until `releaseUrl` is called. */
  url: async (path: string) => URL.createObjectURL(await blob(path)),
  releaseUrl: (url: string) => URL.revokeObjectURL(url),

  /** Removes all files, including that of the database. */
  async clearAll(): Promise<void> {
    await change(async (step) => {
      for (const entry of await step.objectStore('entries').getAll()) {
        await remove(step, entry);
      }
      await Promise.all([documents, caches, temporary].map((folder) => makeFolders(step, folder)));
    });
  },
};
