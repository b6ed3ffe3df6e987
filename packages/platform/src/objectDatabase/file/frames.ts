import { joinBytes } from '../../cryptography';
import { type Bytes } from './seal';

/**
 * The size of the frame before each record, in bytes. It holds the record's length twice: otherwise a record with a damaged length could be
 * mistaken for one that a crash has cut off.
 */
const frameSize = 8;

export function framed(record: Uint8Array): Bytes {
  const frame = new DataView(new ArrayBuffer(frameSize));
  frame.setUint32(0, record.length);
  frame.setUint32(4, ~record.length >>> 0);
  return joinBytes(new Uint8Array(frame.buffer), record);
}

export interface Frames {
  /** A record whose length is damaged is empty here. */
  records: Bytes[];
  /** The positions in the file at which the records end. */
  ends: number[];
  /** What follows the last complete record: nothing, a record that was cut off, or damaged data. */
  rest: 'nothing' | 'torn' | 'damaged';
}

export function framesOf(file: Bytes, start: number): Frames {
  const view = new DataView(file.buffer, file.byteOffset, file.byteLength);
  const isFrame = (place: number) => view.getUint32(place + 4) === ~view.getUint32(place) >>> 0;
  const endOf = (place: number) => place + frameSize + view.getUint32(place);
  const records: Bytes[] = [];
  const ends: number[] = [];
  const add = (from: number, end: number) => {
    records.push(file.subarray(from, end));
    ends.push(end);
  };
  let place = start;
  while (place < file.length) {
    if (place + frameSize > file.length) {
      return { records, ends, rest: 'torn' };
    }
    if (isFrame(place)) {
      if (endOf(place) > file.length) {
        return { records, ends, rest: 'torn' };
      }
      add(place + frameSize, endOf(place));
    } else {
      let next = place + 1;
      while (next + frameSize <= file.length && !(isFrame(next) && endOf(next) <= file.length)) {
        next += 1;
      }
      if (next + frameSize > file.length) {
        return { records, ends, rest: 'damaged' };
      }
      add(next, next);
    }
    place = ends.at(-1) ?? file.length;
  }
  return { records, ends, rest: 'nothing' };
}
