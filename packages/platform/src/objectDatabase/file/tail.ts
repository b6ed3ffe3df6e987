import { joinBytes, utf8Bytes } from '../../cryptography';
import { FileEnd, files } from '../../files';
import { type Row } from '../store/table';
import { type Content } from '../upgrade';
import { framed } from './frames';
import { type Bytes, Seal } from './seal';
import { stepText } from './step';

/**
 * The approximate length of a record, in characters, when a whole file is written. Large enough to keep the number of records small, and
 * small enough to create a record without making the app stutter.
 */
const wholePart = 128 * 1024;

/** The end of a database file, where the next record is written. */
export class Tail {
  /** The number of writes that are still running, including those that a newer one has replaced. */
  unanswered = 0;

  constructor(
    readonly end: FileEnd,
    private readonly seal: Seal,
    public place: number,
    public number: number,
    public isComplete: boolean,
  ) {}

  /**
   * Returns the encrypted record for the changed rows. The record that completes a new file is written twice, in case one of the two gets
   * damaged: no other record tells which rows were deleted while the file was being written.
   */
  record(rows: Iterable<Row>, mustForget?: true): Bytes {
    const about = { isComplete: true, mustForget } as const;
    const texts = [...(this.isComplete ? [] : [stepText(rows, { ...about, isRepeated: true })]), stepText(rows, about)];
    return joinBytes(...texts.map((text, index) => framed(this.seal.close(this.number + index, utf8Bytes(text)))));
  }

  /** Must be called after the bytes from `record` were written. */
  recorded(length: number): void {
    this.place += length;
    this.number += this.isComplete ? 1 : 2;
    this.isComplete = true;
  }

  async add(text: string, header: Uint8Array = new Uint8Array()): Promise<void> {
    const bytes = joinBytes(header, framed(await this.seal.closeSoon(this.number, utf8Bytes(text))));
    await this.end.write(this.place, bytes);
    this.place += bytes.length;
    this.number += 1;
  }
}

function* parts({ store }: Content): Iterable<string> {
  let count = 100;
  for (const table of store.tables.values()) {
    const rows = table.all();
    for (let from = 0; from < rows.length;) {
      const text = stepText(rows.slice(from, from + count), {});
      yield text;
      from += count;
      count = Math.max(1, Math.round((count * wholePart) / text.length));
    }
  }
}

const unfinished = (path: string) => `${path}.new`;

/** Deletes the new file if `work` fails. On a full device, an incomplete file would take the room that the next entry needs. */
async function orDiscard<Result>(end: FileEnd, work: () => Promise<Result>): Promise<Result> {
  try {
    return await work();
  } catch (error) {
    await end.discard().catch(() => undefined);
    throw error;
  }
}

/**
 * Writes all content to a new file, in small steps, while the app goes on. The file isn't complete until one more record is written with
 * everything that has changed since the beginning. Until then it is stored beside `path`.
 */
export async function writeWhole(path: string, key: CryptoKey, content: Content): Promise<Tail> {
  const seal = await Seal.create(key);
  const tail = new Tail(await FileEnd.create(unfinished(path)), seal, 0, 0, false);
  const { schema, schemaVersion } = content;
  return orDiscard(tail.end, async () => {
    await tail.add(JSON.stringify({ schema, schemaVersion }), seal.header);
    for (const part of parts(content)) {
      await tail.add(part);
    }
    return tail;
  });
}

/**
 * Completes a new file and moves it to `path`. To write to the file afterwards, open it again.
 * @param keepAs the new path of the old file; when omitted, the old file is removed
 */
export async function complete(tail: Tail, changed: Iterable<Row>, path: string, keepAs?: string): Promise<void> {
  await orDiscard(tail.end, async () => {
    await tail.end.write(tail.place, tail.record(changed));
    await files.move(tail.end.path, path, keepAs);
  });
}

/** Removes an incomplete file that a crash has left. */
export async function removeUnfinished(path: string): Promise<void> {
  if (await files.exists(unfinished(path))) {
    await files.unlink(unfinished(path));
  }
}
