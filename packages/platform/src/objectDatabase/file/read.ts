import { utf8Text } from '../../cryptography';
import { type FileEnd } from '../../files';
import { DatabaseOpenError } from '../openError';
import { Store } from '../store/store';
import { type ObjectSchema } from '../types';
import { type Content } from '../upgrade';
import { framesOf } from './frames';
import { type Bytes, headerSize, type Seal } from './seal';
import { Replay } from './step';
import { Tail } from './tail';

export interface Reading {
  content: Content;
  tail: Tail;
  /** The size of the initial content, with which the file was created, in bytes. */
  wholeSize: number;
  /** True when something that had been written is missing. */
  isDamaged: boolean;
  /** True when the file still contains deleted data and must be rewritten. */
  mustForget: boolean;
}

/**
 * Reads the records up to the first damaged one. A last record that was cut off is the normal result of a crash and doesn't count as
 * damage. The records of the initial content, with which the file was created, don't build on each other, so only the damaged ones among
 * them are skipped.
 */
export async function readDatabase(end: FileEnd, file: Bytes, seal: Seal): Promise<Reading> {
  const { records, ends, rest } = framesOf(file, headerSize);
  const [first, ...steps] = await Promise.all(records.map((record, number) => seal.open(number, record)));
  if (!first) {
    throw new DatabaseOpenError('damaged');
  }
  const { schema, schemaVersion } = JSON.parse(utf8Text(first)) as { schema: ObjectSchema[]; schemaVersion: number };
  const store = new Store(schema);
  const replay = new Replay(store);
  let isDamaged = rest === 'damaged';
  let wholeSize = file.length;
  for (const [index, step] of steps.entries()) {
    if (step) {
      const wasComplete = replay.isComplete;
      replay.take(utf8Text(step));
      wholeSize = wasComplete ? wholeSize : (ends[index + 1] ?? 0);
    } else {
      isDamaged = true;
      if (replay.isComplete && !replay.isRepeated) {
        break;
      }
      replay.isRepeated = false;
    }
  }
  isDamaged ||= !replay.isComplete;
  replay.finish(isDamaged);
  const tail = new Tail(end, seal, ends.at(-1) ?? headerSize, records.length, true);
  return { content: { store, schema, schemaVersion }, tail, wholeSize, isDamaged, mustForget: replay.mustForget };
}
