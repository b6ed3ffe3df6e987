import { openDB } from 'idb';

import { DatabaseOpenError, openObjectDatabase } from '.';
import { DamagedFileError, documents, FileEnd, files } from '../files';
import { framesOf } from './file/frames';
import { headerSize } from './file/seal';
import { contentOf, key } from './testing/content';
import { journalSchema } from './testing/journal';

jest.setTimeout(60_000);

const path = `${documents}/data`;
const open = (at = path) => openObjectDatabase({ path: at, encryptionKey: key(1), schema: journalSchema });

/** The content of the database after the whole file was written, and after each later transaction. */
const states: string[] = [];
let file: Uint8Array<ArrayBuffer>;
/**
 * The position at which each record ends. The first record holds the schema. It is followed by one for each type, by the record that
 * completes the initial content, which is written twice, and by one for each later transaction.
 */
let ends: number[];
let complete: number;
let whole: number;

beforeAll(async () => {
  await files.clearAll();
  const first = await open(`${path}.first`);
  first.write(() => {
    first.create('Entry', { id: 'a', meals: [{ id: 1, foods: [{ id: 5 }] }], unit: { id: 1 } });
    first.create('Entry', { id: 'b', meals: [{ id: 1 }] });
  });
  await first.writeCopyTo({ path, encryptionKey: key(1) });
  ({ ends } = framesOf(await files.readBytes(path), headerSize));
  [complete = 0, whole = 0] = ends.slice(-2);
  const database = await open();
  states.push(contentOf(database));
  for (const change of [
    () => database.create('Entry', { id: 'c', meals: [{ id: 2 }] }),
    () => database.create('Entry', { id: 'a', tags: ['x'] }, 'all'),
    () => database.deleteAll('Meal'),
    () => database.create('Answer', {}),
  ]) {
    database.write(change);
    states.push(contentOf(database));
    await database.flush();
  }
  await database.close();
  file = await files.readBytes(path);
  ({ ends } = framesOf(file, headerSize));
});

beforeEach(() => files.clearAll());

/** Opens a damaged file. Resolves with the outcome, and with whether the damaged file was kept unchanged. */
async function opened(damaged: Uint8Array) {
  await files.write(path, damaged);
  const { keptAs, ...found } = await open().then(
    (database) => ({ keptAs: database.damagedFile ?? path, content: contentOf(database), isWhole: database.damagedFile === null }),
    (error: unknown) => ({ keptAs: path, problem: error instanceof DatabaseOpenError ? error.problem : error }),
  );
  const kept = await files.readBytes(keptAs);
  return { ...found, isKept: kept.length === damaged.length && kept.every((byte, index) => byte === damaged[index]) };
}

const reported = { problem: 'damaged', isKept: true };

const places = (step: number) => Array.from({ length: Math.ceil(file.length / step) }, (_, index) => index * step);

test('a file that was cut off still holds every complete transaction', async () => {
  for (const length of [...ends.flatMap((end) => [end - 1, end, end + 1, end + 9]), ...places(61)].filter(
    (at) => at >= complete && at <= file.length,
  )) {
    const transactions = ends.filter((end) => end > whole && end <= length).length;
    expect([length, await opened(file.slice(0, length))]).toEqual([length, { content: states[transactions], isWhole: true, isKept: true }]);
  }
  const database = await open();
  database.write(() => database.create('Entry', { id: 'new' }));
  const content = contentOf(database);
  await database.close();
  expect(contentOf(await open())).toBe(content);
});

test('reports a file as damaged when it was cut off inside its initial content', async () => {
  for (const length of [...ends.flatMap((end) => [end - 1, end, end + 1]), ...places(61)].filter((at) => at < complete)) {
    const found = await opened(file.slice(0, length));
    const expected = length < (ends[0] ?? 0) ? reported : { ...found, isWhole: false, isKept: true };
    expect([length, found]).toEqual([length, expected]);
  }
});

test('detects every damaged byte, and keeps the transactions before it', async () => {
  for (const place of [...ends.flatMap((end) => [end - 1, end, end + 4, end + 8]), ...places(37)].filter((at) => at < file.length)) {
    const damaged = file.slice();
    damaged[place] = (damaged[place] ?? 0) ^ 4;
    const found = await opened(damaged);
    const transactions = ends.filter((end) => end > whole && end <= place).length;
    const content = place < whole ? {} : { content: states[transactions] };
    const expected = place < (ends[0] ?? 0) ? reported : { ...found, ...content, isWhole: false, isKept: true };
    expect([place, found]).toEqual([place, expected]);
  }
});

test('detects records that were removed, repeated or put in another order', async () => {
  const steps = ends.filter((end) => end > whole);
  const [first = 0, second = 0, third = 0] = steps;
  const part = (from: number, to?: number) => file.subarray(from, to);
  for (const changed of [
    [part(0, first), part(second)],
    [part(0, first), part(second, third), part(first, second), part(third)],
    [part(0, second), part(first)],
  ]) {
    const found = await opened(new Uint8Array(Buffer.concat(changed)));
    expect(found).toEqual({ content: expect.any(String), isWhole: false, isKept: true });
    expect(states).toContain((found as { content: string }).content);
  }
});

test('loses only the damaged record when it belongs to the initial content', async () => {
  const damaged = file.slice();
  const foods = (ends[2] ?? 0) + 20;
  damaged.fill(0, foods, foods + 10);
  await opened(damaged);
  const database = await open();
  expect(['Entry', 'Food', 'Unit', 'Answer'].map((type) => database.objects(type).length)).toEqual([3, 0, 1, 1]);
  expect(database.damagedFile).toBeNull();
});

test('treats a piece of the file that the browser has lost as damage, and keeps what was before it', async () => {
  const [cut = 0] = ends.filter((end) => end > whole);
  let lost: IDBValidKey | undefined;
  for (const method of ['get', 'getAll']) {
    const read = Reflect.get(IDBObjectStore.prototype, method) as IDBObjectStore['get'];
    jest.spyOn(IDBObjectStore.prototype, method as 'get').mockImplementation(function (this: IDBObjectStore, query) {
      if (lost && (query instanceof IDBKeyRange ? query : IDBKeyRange.only(query)).includes(lost)) {
        return Promise.reject(new DOMException('Data lost due to missing file', 'NotReadableError')) as unknown as IDBRequest;
      }
      return read.call(this, query);
    });
  }
  await files.write(path, file.slice(0, cut));
  await files.append(path, file.slice(cut));
  const disk = await openDB('kelvo.files');
  const keys = await disk.getAllKeys('pieces');
  disk.close();

  lost = keys[1];
  await expect(files.readBytes(path)).rejects.toThrow(DamagedFileError);
  const database = await open();
  expect([contentOf(database), (await files.stat(database.damagedFile ?? '')).size]).toEqual([states[1], file.length]);
  await database.close();
  expect(contentOf(await open())).toBe(states[1]);

  await files.move(database.damagedFile ?? '', path);
  lost = keys[0];
  await expect(open()).rejects.toMatchObject({ problem: 'damaged' });
  jest.restoreAllMocks();
});

test('whichever record is damaged, no deleted entry comes back', async () => {
  const database = await open();
  database.write(() => database.create('Entry', { id: 'deleted' }));
  const write = Reflect.get(FileEnd.prototype, 'write') as FileEnd['write'];
  const isRewritten = new Promise<void>((resolve) => {
    jest.spyOn(FileEnd.prototype, 'write').mockImplementation(async function (this: FileEnd, place, bytes, replaced) {
      const writing = write.call(this, place, bytes, replaced);
      if (this.path === `${path}.new` && place > 0 && !replaced) {
        // At this point the new file already contains the entry.
        database.write(() => database.delete(database.objects('Entry').filtered('id == $0', 'deleted')));
      }
      await writing;
      if (replaced) {
        resolve();
      }
    });
  });
  for (let step = 0; step < 4; step++) {
    database.write(() => database.create('Entry', { id: 'long', kind: `${step} ${'long '.repeat(5000)}` }, 'all'));
    await database.flush();
  }
  await isRewritten;
  database.write(() => database.create('Entry', { id: 'newer' }));
  await database.close();
  jest.restoreAllMocks();

  const content = await files.readBytes(path);
  const records = framesOf(content, headerSize).ends;
  const found: string[][] = [];
  // Damages the last byte of each record, and the length of the next one.
  for (const place of records.flatMap((end) => [end - 1, end + 1]).slice(1, -1)) {
    const damaged = content.slice();
    damaged[place] = (damaged[place] ?? 0) ^ 4;
    await files.write(path, damaged);
    const opened = await open();
    found.push(opened.objects<{ id: string }>('Entry').map(({ id }) => id));
    await opened.close();
  }
  expect(found.flat()).not.toContain('deleted');
  expect(found.filter((ids) => ids.includes('newer')).length).toBeGreaterThan(4);
});
