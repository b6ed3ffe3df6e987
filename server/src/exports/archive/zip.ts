import { type Zippable, zipSync } from 'fflate';

/** A file that is already compressed, such as a photo. */
export interface StoredFile {
  name: string;
  size: number;
  read: () => Promise<Uint8Array>;
}

export interface Zip {
  size: number;
  /** Reads the stored files one by one, each when the previous one has been sent. */
  content: ReadableStream<Uint8Array>;
}

/** A zip consists of its files, a directory of them, and an end record of this length, which has the number of files and two positions. */
const END = 22;
/** Where an entry of the directory has the position of its file. */
const FILE_POSITION = 42;

const viewOf = (bytes: Uint8Array, at = 0) => new DataView(bytes.buffer, bytes.byteOffset + at);

function partsOf(zip: Uint8Array) {
  const end = zip.slice(-END);
  const directoryPosition = viewOf(end).getUint32(16, true);
  // The directory is copied: a part of `zip` would keep all of it in memory.
  return { files: zip.subarray(0, directoryPosition), directory: zip.slice(directoryPosition, -END), end };
}

/** A zip with these files, then the stored ones. It is created while it is sent: a thousand photos would fill the memory. */
export function createZip(first: Zippable, stored: readonly StoredFile[], mtime: Date): Zip {
  const zipOf = (name: string, content: Uint8Array) => zipSync({ [name]: [content, { level: 0 }] }, { mtime });
  const start = zipSync(first, { mtime });

  async function* write(): AsyncGenerator<Uint8Array, undefined> {
    const { files, directory, end } = partsOf(start);
    yield files;
    let position = files.length;
    const directories = [directory];
    for (const { name, size, read } of stored) {
      const file = await read();
      if (file.length !== size) {
        throw new Error('A file has changed during the export'); // breaks the download off, which has already promised a size
      }
      const added = partsOf(zipOf(name, file));
      viewOf(added.directory).setUint32(FILE_POSITION, position, true);
      directories.push(added.directory);
      position += added.files.length;
      yield added.files;
    }
    const count = viewOf(end).getUint16(8, true) + stored.length;
    viewOf(end).setUint16(8, count, true);
    viewOf(end).setUint16(10, count, true);
    viewOf(end).setUint32(
      12,
      directories.reduce((sum, { length }) => sum + length, 0),
      true,
    );
    viewOf(end).setUint32(16, position, true);
    yield Buffer.concat([...directories, end]);
    return undefined;
  }

  const sizes = stored.map(({ name, size }) => zipOf(name, new Uint8Array()).length - END + size);
  const parts = write();
  const content = new ReadableStream<Uint8Array>(
    {
      async pull(controller) {
        const { value } = await parts.next();
        if (value) {
          controller.enqueue(value);
        } else {
          controller.close();
        }
      },
    },
    { highWaterMark: 0 },
  );
  return { size: sizes.reduce((sum, size) => sum + size, start.length), content };
}
