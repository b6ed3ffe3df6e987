import { joinBytes } from '../../cryptography';
import { type Bytes } from './seal';

/** Before each record stands its length, twice: a damaged length must not pass for a record that a crash cut off. */
const frameSize = 8;

export function framed(record: Uint8Array): Bytes {
  const frame = new DataView(new ArrayBuffer(frameSize));
  frame.setUint32(0, record.length);
  frame.setUint32(4, ~record.length >>> 0);
  return joinBytes(new Uint8Array(frame.buffer), record);
}

export interface Frames {
  records: Bytes[];
  /** Where each record's frame ends. */
  ends: number[];
  /** What lies behind the last whole record: nothing, a record that was cut off, or something else. */
  rest: 'nothing' | 'torn' | 'damaged';
}

export function framesOf(file: Bytes, start: number): Frames {
  const view = new DataView(file.buffer, file.byteOffset, file.byteLength);
  const records: Bytes[] = [];
  const ends: number[] = [];
  let place = start;
  while (place < file.length) {
    if (place + frameSize > file.length) {
      return { records, ends, rest: 'torn' };
    }
    const length = view.getUint32(place);
    if (view.getUint32(place + 4) !== ~length >>> 0) {
      return { records, ends, rest: 'damaged' };
    }
    const from = place + frameSize;
    place = from + length;
    if (place > file.length) {
      return { records, ends, rest: 'torn' };
    }
    records.push(file.subarray(from, place));
    ends.push(place);
  }
  return { records, ends, rest: 'nothing' };
}
