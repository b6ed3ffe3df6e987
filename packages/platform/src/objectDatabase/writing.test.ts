import { openObjectDatabase } from '.';
import { documents, files } from '../files';
import { claimOwnership, takeOwnership } from '../ownership';
import { contentOf } from './testing/content';
import { journalSchema } from './testing/journal';
import { type ObjectDatabase } from './types';

jest.setTimeout(60_000);

const path = `${documents}/data`;
const open = (onWriteFailed?: (error: unknown) => void) => openObjectDatabase({ path, schema: journalSchema, onWriteFailed });

beforeEach(() => files.clearAll());
afterEach(() => jest.restoreAllMocks());

test('when the device is full, reports the failed write, keeps the change and writes it later', async () => {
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

type Put = (this: IDBObjectStore, value: unknown, key?: IDBValidKey) => IDBRequest<IDBValidKey>;

/** Simulates a full device: writes for which `isTooMuch` returns true fail. */
function refuse(isTooMuch: (table: string, value: unknown) => boolean) {
  const put = Reflect.get(IDBObjectStore.prototype, 'put') as Put;
  jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(function (this: IDBObjectStore, value, key) {
    if (isTooMuch(this.name, value)) {
      throw new DOMException('full', 'QuotaExceededError');
    }
    return put.call(this, value, key);
  });
}

/** Writes so much data that the file is rewritten after a few calls. */
function writeMuch(database: ObjectDatabase, step: number): Promise<void> {
  database.write(() => database.create('Entry', { id: 'a', kind: `${step} ${'long '.repeat(5000)}` }, 'all'));
  return database.flush();
}

test('loses no change when any single write fails because the device is full', async () => {
  let wasFull = true;
  for (let moment = 0; wasFull; moment++) {
    await files.clearAll();
    const database = await open();
    let writes = 0;
    refuse((table) => table === 'pieces' && writes++ === moment);
    for (let step = 0; step < 12; step++) {
      await writeMuch(database, step).catch(() => undefined);
    }
    wasFull = writes > moment;
    jest.restoreAllMocks();
    database.write(() => database.create('Answer', { text: 'last' }));
    const content = contentOf(database);
    await database.close();
    expect([moment, contentOf(await open()) === content]).toEqual([moment, true]);
  }
});

test('keeps saving changes when there is no room to rewrite the file', async () => {
  const database = await open();
  let present: unknown;
  let refused = 0;
  refuse((table, value) => {
    const { path: at, id } = value as { path?: string; id?: number };
    if (table !== 'entries' || at !== path) {
      return false;
    }
    present ??= id;
    refused += id === present ? 0 : 1;
    return id !== present;
  });
  for (let step = 0; refused < 2; step++) {
    await writeMuch(database, step);
  }
  const content = contentOf(database);
  await database.close();
  expect(contentOf(await open()) === content).toBe(true);
});

test('removes an incomplete copy when the device is full', async () => {
  const database = await open();
  database.write(() => database.create('Answer', {}));
  await database.flush();
  let writes = 0;
  refuse((table) => table === 'pieces' && writes++ > 1);
  await expect(database.writeCopyTo({ path: `${path}.copy` })).rejects.toThrow('full');
  jest.restoreAllMocks();
  expect(await files.list(documents)).toHaveLength(1);
});

test('an upgrade without enough room leaves only the unchanged old file, and succeeds once there is room', async () => {
  const old = await open();
  await writeMuch(old, 1);
  await old.close();
  const before = await files.readBytes(path);
  const onMigration = (_: ObjectDatabase, now: ObjectDatabase) => void now.create('Answer', { text: 'converted' });
  const update = () => openObjectDatabase({ path, schema: journalSchema, schemaVersion: 1, onMigration });
  let writes = 0;
  refuse((table) => table === 'pieces' && writes++ > 1);
  await expect(update()).rejects.toMatchObject({ problem: 'no-room' });
  jest.restoreAllMocks();
  expect([await files.list(documents), await files.readBytes(path)]).toEqual([[expect.anything()], before]);
  const database = await update();
  expect([database.objects('Entry').length, database.objects('Answer').map(({ text }) => text)]).toEqual([1, ['converted']]);
});

test('writes everything before another tab takes over, and nothing afterwards', async () => {
  const lost = new Promise<void>((resolve) => void claimOwnership('data', { onLost: resolve }));
  const database = await open();
  database.write(() => database.create('Answer', { text: 'last' }));
  const content = contentOf(database);
  await takeOwnership('data', { onLost: () => undefined });
  await lost;
  expect(contentOf(await open())).toBe(content);
  database.write(() => database.deleteAll());
  await expect(database.flush()).rejects.toThrow('somebody else');
  expect(() => database.write(() => database.deleteAll())).toThrow('Another tab');
  expect(contentOf(await open())).toBe(content);
});

test('writes nothing when a record is created again with the values that it already has', async () => {
  const database = await open();
  const entry = { id: 'a', at: '2026-03-01T08:00:00.000Z', tags: ['x'], meals: [{ id: 1, foods: [{ id: 5 }] }], unit: { id: 1 } };
  database.write(() => database.create('Entry', entry, 'all'));
  await database.flush();
  const { size } = await files.stat(path);
  database.write(() => database.create('Entry', entry, 'all'));
  await database.flush();
  expect((await files.stat(path)).size).toBe(size);
});
