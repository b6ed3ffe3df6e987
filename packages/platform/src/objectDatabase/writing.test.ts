import { openObjectDatabase } from '.';
import { documents, files } from '../files';
import { claimOwnership, takeOwnership } from '../ownership';
import { contentOf } from './testing/content';
import { journalSchema } from './testing/journal';

const path = `${documents}/data`;
const open = (onWriteFailed?: (error: unknown) => void) => openObjectDatabase({ path, schema: journalSchema, onWriteFailed });

beforeEach(() => files.clearAll());
afterEach(() => jest.restoreAllMocks());

test('what a full device refuses is reported, kept and tried again', async () => {
  const failures: unknown[] = [];
  const database = await open((error) => failures.push(error));
  database.write(() => database.create('Answer', { text: 'first' }));
  await database.flush();
  const full = new DOMException('full', 'QuotaExceededError');
  const put = jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw full;
  });
  database.write(() => database.create('Answer', { text: 'second' }));
  await expect(database.flush()).rejects.toBe(full);
  expect(failures).toContain(full);
  put.mockRestore();
  database.write(() => database.create('Answer', { text: 'third' }));
  await database.flush();
  expect((await open()).objects('Answer').map(({ text }) => text)).toEqual(['first', 'second', 'third']);
});

test('who loses the data to another tab has written everything, and writes no more', async () => {
  const lost = new Promise<void>((resolve) => void claimOwnership('data', { onLost: resolve }));
  const database = await open();
  database.write(() => database.create('Answer', { text: 'last' }));
  const content = contentOf(database);
  await takeOwnership('data', { onLost: () => undefined });
  await lost;
  expect(() => database.write(() => database.deleteAll())).toThrow('Another tab');
  expect([contentOf(database), contentOf(await open())]).toEqual([content, content]);
});

test('a download that repeats what is stored writes nothing', async () => {
  const database = await open();
  const entry = { id: 'a', at: '2026-03-01T08:00:00.000Z', tags: ['x'], meals: [{ id: 1, foods: [{ id: 5 }] }], unit: { id: 1 } };
  database.write(() => database.create('Entry', entry, 'all'));
  await database.flush();
  const { size } = await files.stat(path);
  database.write(() => database.create('Entry', entry, 'all'));
  await database.flush();
  expect((await files.stat(path)).size).toBe(size);
});
