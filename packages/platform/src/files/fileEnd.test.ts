import { documents, FileEnd, files, FileTakenError } from '.';

const path = `${documents}/log`;
const bytes = (text: string) => new TextEncoder().encode(text);
const text = () => files.read(path, 'utf8');

async function open(file = path) {
  const opened = await FileEnd.open(file);
  if (!opened) {
    throw new Error('no file');
  }
  return opened.end;
}

beforeEach(async () => {
  await files.clearAll();
  await files.write(path, '0123456789');
});

test('a write replaces everything from its position on, even if more was there', async () => {
  const end = await open();
  await end.write(4, bytes('abcdef'));
  await end.write(4, bytes('xy'));
  await end.write(6, bytes('z'));
  expect(await text()).toBe('0123xyz');
  expect(await files.read(path, 'utf8')).toHaveLength((await files.stat(path)).size);
});

test('hands writes to the browser during the call, in their order', async () => {
  const end = await open();
  void end.write(10, bytes('a'));
  void end.write(10, bytes('ab'));
  // This reads after the writes above only if the browser already has them.
  expect(await text()).toBe('0123456789ab');
});

test('replaces an old file with a new one in a single step', async () => {
  const [old, next] = [await open(), await FileEnd.create(`${path}.new`)];
  await next.write(0, bytes('all'));
  expect(await text()).toBe('0123456789');
  await next.write(3, bytes(' new'), old);
  await next.write(7, bytes('er'));
  expect([await text(), (await files.list(documents)).length]).toEqual(['all newer', 1]);
});

test.each<[string, () => Promise<unknown>]>([
  ['opened again', () => open()],
  ['removed', () => files.unlink(path)],
  ['replaced', () => files.write(path, 'other')],
  ['moved', () => files.move(path, `${path}.moved`)],
])('a `FileEnd` can’t write any more after its file was %s', async (_, take) => {
  const [old, next] = [await open(), await FileEnd.create(`${path}.new`)];
  await take();
  const before = (await files.exists(path)) && (await text());
  await expect(old.write(2, bytes('spoilt'))).rejects.toThrow(FileTakenError);
  await expect(next.write(0, bytes('spoilt'), old)).rejects.toThrow(FileTakenError);
  expect((await files.exists(path)) && (await text())).toBe(before);
});
