import { joinBytes, utf8Bytes } from '../../cryptography';
import { FileEnd, files } from '../../files';
import { type Row } from '../store/table';
import { type Content } from '../upgrade';
import { framed } from './frames';
import { type Bytes, Seal } from './seal';
import { stepText } from './step';

/** Large enough that a long journal is few records, small enough that the app does not stutter while one is made. */
const wholePart = 128 * 1024;

/** Where the next record of a file goes. */
export class Tail {
  /** Records on their way, those that a newer one made superfluous included. */
  unanswered = 0;

  constructor(
    readonly end: FileEnd,
    private readonly seal: Seal,
    public place: number,
    public number: number,
    public isComplete: boolean,
  ) {}

  /** Of all records only the one that completes the file tells what was deleted while the others were written: it stands there twice. */
  record(rows: Iterable<Row>, mustForget?: true): Bytes {
    const about = { isComplete: true, mustForget } as const;
    const texts = [...(this.isComplete ? [] : [stepText(rows, { ...about, isRepeated: true })]), stepText(rows, about)];
    return joinBytes(...texts.map((text, index) => framed(this.seal.close(this.number + index, utf8Bytes(text)))));
  }

  /** After what `record` gave was written. */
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

/** On a full device the half of a new file would take the room that the next entry needs. */
async function orDiscard<Result>(end: FileEnd, work: () => Promise<Result>): Promise<Result> {
  try {
    return await work();
  } catch (error) {
    await end.discard().catch(() => undefined);
    throw error;
  }
}

/**
 * Writes a new file with everything, bit by bit, while the app goes on. It becomes complete with one more record, which
 * must hold whatever changed since the beginning. Until then it lies beside the path that it is for.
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

/** The file takes its place in one step; whoever goes on writing opens it anew. `keepAs`: where the file goes that was there. */
export async function complete(tail: Tail, changed: Iterable<Row>, path: string, keepAs?: string): Promise<void> {
  await orDiscard(tail.end, async () => {
    await tail.end.write(tail.place, tail.record(changed));
    await files.move(tail.end.path, path, keepAs);
  });
}

/** What a crash left of a file that was being written. */
export async function removeUnfinished(path: string): Promise<void> {
  if (await files.exists(unfinished(path))) {
    await files.unlink(unfinished(path));
  }
}
