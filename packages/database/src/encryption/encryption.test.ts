/*
 * Tests how the database key is created and cached, and how unencrypted database files are
 * converted. The helpers write small databases with or without a key and read them back, and
 * single platform calls are made to fail. Files are cleared before each test, but the cached key
 * is module state and outlives a test. The first test therefore has to run first, because it needs
 * an empty cache.
 */
import { credentials } from '@kelvo/platform/credentials';
import { fromBase64 } from '@kelvo/platform/cryptography';
import { documents, files } from '@kelvo/platform/files';
import { openObjectDatabase } from '@kelvo/platform/objectDatabase';

import { clearEncryptionKey, getEncryptionKey, getEncryptionKeySync, initializeEncryption, REALM_PATH } from '.';

const note = 'Bauchweh-Test';
/**
 * The conversion opens files without naming a schema, so a small one made up for these tests is
 * enough.
 */
const schema = [{ name: 'Entry', primaryKey: 'id', properties: { id: 'integer', text: 'text' } }] as const;

async function writeDatabase(path = REALM_PATH, encryptionKey?: Uint8Array) {
  const database = await openObjectDatabase({ path, encryptionKey, schema, schemaVersion: 3 });
  database.write(() => database.create('Entry', { id: 1, text: note }));
  await database.close();
}

async function noteIn(path: string, encryptionKey?: Uint8Array) {
  const database = await openObjectDatabase({ path, encryptionKey });
  const [entry] = database.objects<{ text: string }>('Entry');
  const text = entry?.text;
  await database.close();
  return text;
}

const fileNames = async () => (await files.list(documents)).map(({ name }) => name).toSorted();
const backups = async () => (await fileNames()).filter((name) => name.startsWith('kelvo.realm.backup.'));

async function plainFiles() {
  const names = await fileNames();
  // Each file is opened without a key, and any failure counts as encrypted. A damaged file would
  // count too, which is why the tests also read notes back with the key.
  const contents = await Promise.all(names.map((name) => noteIn(`${documents}/${name}`).catch(() => 'encrypted')));
  return names.filter((_, index) => contents[index] !== 'encrypted');
}

beforeEach(() => files.clearAll());
afterEach(() => jest.restoreAllMocks());

test('creates no key while the credential store fails, and a single key for simultaneous first calls', async () => {
  // An error other than `LostSecretError` is passed on as it is. Nothing is cached or stored, so
  // the next call starts over.
  jest.spyOn(credentials, 'get').mockRejectedValueOnce(new Error('locked'));
  await expect(getEncryptionKey()).rejects.toThrow('locked');
  expect(await credentials.get('realmEncryptionKey')).toBeNull();

  // Both calls can find the cache empty and go to the credential store, so the store must give
  // both the same key.
  const [first, second] = await Promise.all([getEncryptionKey(), getEncryptionKey()]);
  expect(first).toHaveLength(64);
  expect(second).toEqual(first);
  expect(fromBase64((await credentials.get('realmEncryptionKey'))?.password ?? '')).toEqual(first);

  expect(getEncryptionKeySync()).toEqual(first);
  clearEncryptionKey();
  expect(getEncryptionKeySync()).toBeUndefined();
  // With the cache cleared, this value comes from the credential store again.
  expect(await getEncryptionKey()).toEqual(first);
});

test('creates no copies for a fresh install or an encrypted file', async () => {
  expect(await initializeEncryption()).toBe(true);
  expect(await fileNames()).toEqual([]);
  await writeDatabase(REALM_PATH, await getEncryptionKey());
  // The file doesn't open without its key, so the conversion leaves it alone and writes no backup.
  expect(await initializeEncryption()).toBe(true);
  expect(await fileNames()).toEqual(['kelvo.realm']);
});

test('encrypts an unencrypted file and its backups, and keeps three backups', async () => {
  await writeDatabase();
  const old = [1, 2, 3, 4].map((day) => `${REALM_PATH}.backup.2020-01-0${day}T00-00-00-000Z`);
  for (const path of old) {
    await writeDatabase(path);
  }
  expect(await initializeEncryption()).toBe(true);
  expect(await plainFiles()).toEqual([]);
  const key = await getEncryptionKey();
  expect(await noteIn(REALM_PATH, key)).toBe(note);
  const kept = await backups();
  // The conversion adds a backup named after the current time, which makes five. The newest three
  // stay: days 3 and 4 and the new one. This depends on encrypting the old backups from day 1 to
  // day 4, since each gets a new modification time on the way.
  expect(kept.slice(0, 2)).toEqual(['kelvo.realm.backup.2020-01-03T00-00-00-000Z', 'kelvo.realm.backup.2020-01-04T00-00-00-000Z']);
  expect(kept).toHaveLength(3);
  expect(await noteIn(`${documents}/${kept[2]}`, key)).toBe(note);
});

test('keeps the unencrypted file and older backups when the conversion fails, and succeeds on the next try', async () => {
  await writeDatabase();
  const earlier = `${REALM_PATH}.backup.2020-01-01T00-00-00-000Z`;
  await writeDatabase(earlier, await getEncryptionKey());
  // The earlier backup is already encrypted and is skipped, so the first `copy` is the one in
  // `convert`. By then the new backup is written but the original not yet replaced, so the new
  // backup must be removed again.
  jest.spyOn(files, 'copy').mockRejectedValueOnce(new Error('the device is full'));
  await initializeEncryption();
  expect(await noteIn(REALM_PATH)).toBe(note);
  expect(await backups()).toEqual(['kelvo.realm.backup.2020-01-01T00-00-00-000Z']);

  await initializeEncryption();
  expect(await plainFiles()).toEqual([]);
  expect(await backups()).toHaveLength(2);
});

// In both cases the database file itself is missing. The encrypted copy only has to be put in its
// place, while the unencrypted backup is first restored as it is and then encrypted in the same
// call, along with the restored file.
test.each([
  { what: 'the encrypted copy', file: `${REALM_PATH}.tmp`, isEncrypted: true },
  { what: 'an unencrypted backup', file: `${REALM_PATH}.backup.2020-01-01T00-00-00-000Z`, isEncrypted: false },
])('finishes an interrupted conversion from $what', async ({ file, isEncrypted }) => {
  await writeDatabase(file, isEncrypted ? await getEncryptionKey() : undefined);
  expect(await initializeEncryption()).toBe(true);
  expect(await noteIn(REALM_PATH, await getEncryptionKey())).toBe(note);
  expect(await plainFiles()).toEqual([]);
});
