import { openDB } from 'idb';

import { DatabaseOpenError, openObjectDatabase } from '.';
import { documents, FileEnd, files } from '../files';
import { contentOf, key } from './testing/content';
import { type Entry, journalSchema } from './testing/journal';
import { type DatabaseConfiguration, type ObjectSchema } from './types';

const path = `${documents}/data`;
const encryptionKey = key(1);
const at = new Date('2026-03-01T08:00:00.123Z');

const open = (change: Partial<DatabaseConfiguration> = {}) =>
  openObjectDatabase({ path, encryptionKey, schema: journalSchema, schemaVersion: 3, ...change });

async function fill() {
  const database = await open();
  database.write(() => {
    const unit = { id: null, name: 'drop' };
    database.create('Entry', {
      id: 'a',
      kind: 'secret',
      value: 0.1,
      at,
      tags: ['ä', '\n"'],
      meals: [{ id: 1, foods: [{ id: 5, notes: [null, 'x'] }] }],
      unit,
    });
    database.create('Entry', { id: 'b', meals: [{ id: 1 }, { id: 2 }] });
  });
  database.write(() => database.delete(database.objects('Meal').filtered('id == 2')));
  database.write(() => database.create('Answer', { text: 'last' }));
  const content = contentOf(database);
  await database.close();
  return content;
}

const problem = (opening: Promise<unknown>) =>
  opening.then(
    () => 'opened',
    (error: unknown) => (error instanceof DatabaseOpenError ? error.problem : error),
  );

beforeEach(() => files.clearAll());

test('keeps everything after closing, and can be reopened without a schema', async () => {
  const content = await fill();
  const database = await openObjectDatabase({ path, encryptionKey });
  expect([contentOf(database), database.schemaVersion, database.damagedFile]).toEqual([content, 3, null]);
  expect(database.objectForPrimaryKey<Entry>('Entry', 'a')?.at).toEqual(at);
  database.write(() => database.create('Answer', { text: 'more' }));
  await database.flush();
  const again = await open();
  expect(again.objects('Answer').map(({ text }) => text)).toEqual(['last', 'more']);
});

test('the encrypted file reveals nothing but its size', async () => {
  await fill();
  const first = await files.readBytes(path);
  await files.unlink(path);
  await fill();
  const second = await files.readBytes(path);
  const text = String.fromCharCode(...first);
  expect(text).not.toMatch(/secret|Entry|drop/);
  const equal = first.filter((byte, index) => byte === second[index]).length;
  expect([second.length, equal < first.length / 20]).toEqual([first.length, true]);
});

test.each<[string, string, Partial<DatabaseConfiguration>]>([
  ['another key', 'wrong-key', { encryptionKey: key(2) }],
  ['no key', 'wrong-key', { encryptionKey: undefined }],
  ['an older schema version', 'newer-schema', { schemaVersion: 2 }],
  [
    'an upgrade that fails',
    'migration-failed',
    {
      schemaVersion: 4,
      onMigration: (_, next) => {
        next.deleteAll();
        throw new Error('stop');
      },
    },
  ],
  [
    'an upgrade that creates duplicate keys',
    'migration-failed',
    { schemaVersion: 4, onMigration: (_, next) => next.objects<Entry>('Entry').forEach((entry) => (entry.id = 'x')) },
  ],
])('with %s the database does not open (%s), and the file stays', async (_, expected, change) => {
  const content = await fill();
  const before = await files.readBytes(path);
  expect(await problem(open(change))).toBe(expected);
  expect(await files.readBytes(path)).toEqual(before);
  expect(contentOf(await open())).toBe(content);
});

test.each(['', 'something else', 'OBJECTS1 but no more of it than that, and then some text to make it long enough'])(
  'reports a file that is no database as damaged, and keeps it',
  async (text) => {
    await files.write(path, text);
    expect(await problem(open())).toBe('damaged');
    expect(await files.read(path, 'utf8')).toBe(text);
  },
);

test('reports a file that has lost its beginning as damaged, not as unreadable', async () => {
  await fill();
  const { size } = await files.stat(path);
  const disk = await openDB('kelvo.files');
  await disk.clear('pieces');
  disk.close();
  expect([await problem(open()), (await files.stat(path)).size]).toEqual(['damaged', size]);
});

test('opens a file even if its previous owner replaces it at the same moment', async () => {
  const content = await fill();
  const last = await open();
  await last.writeCopyTo({ path: `${path}.anew`, encryptionKey });
  const take = FileEnd.open.bind(FileEnd);
  jest.spyOn(FileEnd, 'open').mockImplementationOnce(async (at) => {
    await files.move(`${path}.anew`, path);
    return take(at);
  });
  expect(contentOf(await open())).toBe(content);
});

test('an upgrade can read the old and the new records, in the same order', async () => {
  await fill();
  const next: ObjectSchema[] = [
    {
      name: 'Entry',
      primaryKey: 'uuid',
      properties: { uuid: 'text', id: 'text?', value: 'text?', at: 'text?', rank: { type: 'integer', default: 3 }, meals: 'list<Meal>' },
    },
    { name: 'Meal', primaryKey: 'id', properties: { id: 'integer', name: 'text' } },
  ];
  const database = await open({
    schema: next,
    schemaVersion: 5,
    onMigration(old, now) {
      expect([old.schemaVersion, now.schemaVersion, old.objects('Answer').length]).toEqual([3, 5, 1]);
      expect(() => old.write(() => undefined)).toThrow('read');
      const before = old.objects<Entry>('Entry');
      now.objects<{ uuid: string; id: string; value: string }>('Entry').forEach((entry, index) => {
        entry.uuid = `new ${entry.id}`;
        entry.value = before[index]?.kind ?? '';
      });
      now.write(() => now.create('Meal', { id: 9 }));
    },
  });
  const upgraded = [
    { uuid: 'new a', id: 'a', value: 'secret', at: at.toISOString(), rank: 3, meals: [{ id: 1, name: '' }] },
    { uuid: 'new b', id: 'b', value: 'note', at: null, rank: 3, meals: [{ id: 1, name: '' }] },
  ];
  expect(database.objects('Entry').map((entry) => entry.toJSON())).toEqual(upgraded);
  await database.close();
  const again = await openObjectDatabase({ path, encryptionKey });
  expect(again.objects('Entry').map((entry) => entry.toJSON())).toEqual(upgraded);
  expect(again.objects('Meal')).toHaveLength(2);
});

test('writes encrypted and unencrypted copies, with the changes made in the meantime', async () => {
  const content = await fill();
  const copy = `${documents}/copy`;
  const database = await open();
  const copying = database.writeCopyTo({ path: copy });
  database.write(() => database.create('Answer', { text: 'meanwhile' }));
  await copying;
  await database.close();
  const plain = await openObjectDatabase({ path: copy });
  expect(contentOf(plain)).toBe(contentOf(await open()));
  expect(contentOf(plain)).not.toBe(content);
  await plain.writeCopyTo({ path: copy + 2, encryptionKey: key(3) });
  expect(await problem(openObjectDatabase({ path: copy + 2 }))).toBe('wrong-key');
  expect(contentOf(await openObjectDatabase({ path: copy + 2, encryptionKey: key(3) }))).toBe(contentOf(plain));
});
