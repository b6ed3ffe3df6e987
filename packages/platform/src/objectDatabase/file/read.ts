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
  /** The size of the part that was written as a whole. */
  wholeSize: number;
  /** Something is missing that had been written. */
  isDamaged: boolean;
  /** The file still holds what somebody deleted for good. */
  mustForget: boolean;
}

/**
 * Reads the records up to the first damaged one. A last one that was cut off is what a crash leaves, and no damage. In the
 * part that was written as a whole the records don't build on each other, so there only the damaged ones are left out.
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
