import { openDB } from 'idb';

import { documents, files, temporary } from '.';

const bytes = (length: number, factor = 7) => Uint8Array.from({ length }, (_, index) => (index * factor) % 251);

beforeEach(() => files.clearAll());

test('reads a large file as a whole, and in parts from any position', async () => {
  const path = `${documents}/films/a.mp4`;
  const content = bytes(700_000);
  await files.write(`file://${path}`, content.subarray(0, 600_000));
  await files.append(path, content.subarray(600_000, 600_003));
  await files.append(path, content.subarray(600_003));
  expect((await files.readBytes(path)).every((byte, index) => byte === content[index])).toBe(true);
  for (const [offset, length] of [
    [0, 10],
    [262_140, 10],
    [599_990, 20],
    [699_995, 100],
    [800_000, 5],
  ] as const) {
    expect([...(await files.readRange(path, length, offset))]).toEqual([...content.subarray(offset, offset + length)]);
  }
  expect(await files.stat(path)).toMatchObject({ size: 700_000 });
});

test('writes and reads text and base64', async () => {
  await files.write(`${temporary}/a`, 'Müsli');
  await files.append(`${temporary}/a`, '4piV', 'base64');
  expect([await files.read(`${temporary}/a`, 'utf8'), await files.readRangeBase64(`${temporary}/a`, 3, 6)]).toEqual(['Müsli☕', '4piV']);
});

test('lists, moves and removes folders with their content', async () => {
  await files.write(`${documents}/a/b/one.txt`, '1');
  await files.write(`${documents}/a/two.txt`, '22');
  await files.write(`${documents}/a0.txt`, '0');
  const names = async (folder: string) => (await files.list(folder)).map(({ name, size, isDirectory }) => [name, size, isDirectory]);
  expect(await names(`${documents}/a/`)).toEqual([
    ['b', 0, true],
    ['two.txt', 2, false],
  ]);
  await files.move(`${documents}/a`, `${documents}/c`);
  expect([await files.exists(`${documents}/a/two.txt`), await files.read(`${documents}/c/b/one.txt`, 'utf8')]).toEqual([false, '1']);
  await files.unlink(`${documents}/c`);
  expect(await names(documents)).toEqual([['a0.txt', 1, false]]);
});

test('writing, copying and moving replace a file', async () => {
  const [a, b] = [`${documents}/a`, `${documents}/b`];
  await files.write(a, 'long content');
  await files.write(b, 'old');
  await files.copy(a, b);
  await files.write(a, 'new');
  expect(await files.read(b, 'utf8')).toBe('long content');
  await files.move(a, b);
  await files.append(b, '!');
  expect([await files.read(b, 'utf8'), await files.exists(a)]).toEqual(['new!', false]);
});

test.each<[string, () => Promise<unknown>]>([
  ['reading a missing file', () => files.readBytes(`${documents}/none`)],
  ['removing a missing file', () => files.unlink(`${documents}/none`)],
  ['moving a missing file over an existing one', () => files.move(`${documents}/none`, `${documents}/kept`)],
  ['copying over a folder', () => files.copy(`${documents}/kept`, documents)],
  ['moving a folder into itself', () => files.move(documents, `${documents}/a/b`)],
  ['writing below a file', () => files.write(`${documents}/kept/a`, '')],
  ['writing to a relative path', () => files.write('kept', '')],
])('%s fails and changes nothing', async (_, attempt) => {
  await files.write(`${documents}/kept`, 'kept');
  await expect(attempt()).rejects.toThrow(/file|folder|path|itself/);
  expect(await files.read(`${documents}/kept`, 'utf8')).toBe('kept');
  expect(await files.list(documents)).toHaveLength(1);
});

test('encrypts temporary files so that only this run can read them, and decrypts a file that leaves the temporary folder', async () => {
  const [archive, taken] = [`${temporary}/exports/archive`, `${documents}/taken`];
  const diary = 'Heute Bauchweh. '.repeat(10_000);
  await files.write(archive, diary.slice(0, 100_001));
  await files.append(archive, diary.slice(100_001));
  const onDisk = async () => {
    const disk = await openDB('kelvo.files');
    const pieces = (await disk.getAll('pieces')) as Uint8Array[];
    disk.close();
    return Buffer.concat(pieces).includes('Bauchweh');
  };
  expect([await onDisk(), await files.read(archive, 'utf8')]).toEqual([false, diary]);
  expect([await files.readRange(archive, 8, 99_990), (await files.stat(archive)).size]).toEqual([
    Uint8Array.from(Buffer.from(diary.slice(99_990, 99_998))),
    diary.length,
  ]);

  const laterRun = async () => {
    let lengths: (number | null)[] = [];
    await jest.isolateModulesAsync(async () => {
      const later = await import('.');
      const length = (path: string) =>
        later.files.read(path, 'utf8').then(
          (text) => text.length,
          () => null,
        );
      lengths = await Promise.all([archive, taken].map(length));
    });
    return lengths;
  };
  expect(await laterRun()).toEqual([null, null]);
  await files.move(archive, taken);
  expect([await laterRun(), await files.exists(archive)]).toEqual([[null, diary.length], false]);
  await files.move(taken, archive);
  expect([await onDisk(), await files.read(archive, 'utf8')]).toEqual([false, diary]);
});
