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

test('a write becomes the end of the file, also where a longer one stood', async () => {
  const end = await open();
  await end.write(4, bytes('abcdef'));
  await end.write(4, bytes('xy'));
  await end.write(6, bytes('z'));
  expect(await text()).toBe('0123xyz');
  expect(await files.read(path, 'utf8')).toHaveLength((await files.stat(path)).size);
});

test('writes are handed over inside the call, in their order', async () => {
  const end = await open();
  void end.write(10, bytes('a'));
  void end.write(10, bytes('ab'));
  // What this asks for comes after the writes above only if they were handed over already.
  expect(await text()).toBe('0123456789ab');
});

test('a new file takes the old one’s place in one step', async () => {
  const [old, next] = [await open(), await FileEnd.create(`${path}.new`)];
  await next.write(0, bytes('all'));
  expect(await text()).toBe('0123456789');
  await next.write(3, bytes(' new'), old);
  await next.write(7, bytes('er'));
  expect([await text(), (await files.list(documents)).length]).toEqual(['all newer', 1]);
});

test.each<[string, () => Promise<unknown>]>([
  ['opened it again', () => open()],
  ['removed it', () => files.unlink(path)],
  ['replaced it', () => files.write(path, 'other')],
  ['moved it', () => files.move(path, `${path}.moved`)],
])('who lost the file because somebody %s can’t write any more', async (_, take) => {
  const [old, next] = [await open(), await FileEnd.create(`${path}.new`)];
  await take();
  const before = (await files.exists(path)) && (await text());
  await expect(old.write(2, bytes('spoilt'))).rejects.toThrow(FileTakenError);
  await expect(next.write(0, bytes('spoilt'), old)).rejects.toThrow(FileTakenError);
  expect((await files.exists(path)) && (await text())).toBe(before);
});
