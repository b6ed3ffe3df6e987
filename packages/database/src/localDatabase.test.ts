/*
 * Exercises opening, locking, encrypting and replacing the database against a simulated disk and
 * credential store. Each `start` loads the package with fresh module state, so only files and
 * stored credentials carry over from one start to the next, as they do across real app starts.
 * Tests typically save a note in one start, change the key or the files, and then check in another
 * start which `problem` is reported and what is left on disk.
 */
import { credentials } from '@kelvo/platform/credentials';
import { randomBytes, toBase64 } from '@kelvo/platform/cryptography';
import { documents, files } from '@kelvo/platform/files';
import { openObjectDatabase } from '@kelvo/platform/objectDatabase';

const path = `${documents}/kelvo.realm`;
const note = 'Bauchweh-Test';
/**
 * The default is evaluated on each call, so every call without an argument stores a different key.
 * A file written before such a call no longer opens.
 */
const storeKey = (key = randomBytes(64)) => credentials.set('realmEncryptionKey', 'realm', toBase64(key));

/** Simulates an app start with empty memory and the current disk content. */
async function start<Result>(run: (app: typeof import('.') & { credentials: typeof credentials }) => Promise<Result>): Promise<Result> {
  // `isolateModulesAsync` passes no value back, so the result leaves the callback through this
  // array.
  const results: Result[] = [];
  await jest.isolateModulesAsync(async () => {
    // The isolated modules get their own instance of the credentials module. A spy must be set on
    // this one, because the import at the top of the file is a different object.
    const platform = await import('@kelvo/platform/credentials');
    results.push(await run({ ...(await import('.')), credentials: platform.credentials }));
  });
  const [result] = results;
  // A check for undefined would be wrong here, since many callbacks return nothing.
  return result as Result;
}

const saveNote = () =>
  start(async ({ localDatabase, openLocalDatabase, saveTrackingDataArrayToRealm, TrackingData }) => {
    await openLocalDatabase();
    await saveTrackingDataArrayToRealm([Object.assign(new TrackingData('notes'), { text: note })]);
    // The module state is dropped when this start ends. Without the flush, the next start could
    // read the disk before the note has reached it.
    await localDatabase.flush();
  });

const readNotes = () =>
  start(async ({ localDatabase, openLocalDatabase }) => {
    await openLocalDatabase();
    return localDatabase.objects('TrackingData').map(({ text }) => text);
  });

const asideFiles = async () => (await files.list(documents)).filter(({ name }) => name.startsWith('kelvo.realm.aside.'));

beforeEach(async () => {
  await files.clearAll();
  await storeKey();
});

test('reads a saved note after a restart, but not without its key', async () => {
  await saveNote();
  // The note's text would appear as plain bytes if the file weren't encrypted.
  expect(Buffer.from(await files.readBytes(path)).includes(note)).toBe(false);
  await expect(openObjectDatabase({ path, encryptionKey: randomBytes(64) })).rejects.toMatchObject({ problem: 'wrong-key' });
  await expect(openObjectDatabase({ path })).rejects.toMatchObject({ problem: 'wrong-key' });
  expect(await readNotes()).toEqual([note]);
});

test('neither opens nor creates a database while its key can not be read, and opens it on the next try', async () => {
  await start(async ({ credentials: store, isDatabaseOpen, openLocalDatabase }) => {
    // Only the first read fails. The second attempt succeeds because `open` clears the cached key
    // after each try and so reads the store again.
    jest.spyOn(store, 'get').mockRejectedValueOnce(new Error('locked'));
    await expect(openLocalDatabase()).rejects.toMatchObject({ problem: 'unreadable' });
    expect([isDatabaseOpen(), await files.exists(path)]).toEqual([false, false]);
    await openLocalDatabase();
    expect(isDatabaseOpen()).toBe(true);
  });
});

test('replaces a database that does not open only on request, and keeps the old file', async () => {
  await saveNote();
  const content = await files.readBytes(path);
  // Stores another random key, so that the note's file stays intact but can't be decrypted.
  await storeKey();
  await start(async ({ localDatabase, openLocalDatabase, setDatabaseAside }) => {
    await expect(openLocalDatabase()).rejects.toMatchObject({ problem: 'wrong-key' });
    // The failed attempt must not touch the file, since the right key could still turn up.
    expect(await files.readBytes(path)).toEqual(content);
    await setDatabaseAside();
    await openLocalDatabase();
    expect(localDatabase.objects('TrackingData')).toHaveLength(0);
    await expect(setDatabaseAside()).rejects.toThrow('An open database');
  });
  const [aside, ...others] = await asideFiles();
  expect(others).toEqual([]);
  expect(await files.readBytes(aside?.path ?? '')).toEqual(content);
  expect(await readNotes()).toEqual([]);
});

test('creates a new key when the user starts over because of a damaged one, and keeps the old key', async () => {
  await saveNote();
  await credentials.set('realmEncryptionKey', 'realm', 'spoiled');
  await start(async ({ openLocalDatabase, setDatabaseAside }) => {
    await expect(openLocalDatabase()).rejects.toMatchObject({ problem: 'key-unreadable' });
    await setDatabaseAside();
    await openLocalDatabase();
  });
  expect(await asideFiles()).toHaveLength(1);
  // The unusable value is kept under another name, not discarded with the file it belongs to.
  expect((await credentials.get('realmEncryptionKey.aside'))?.password).toBe('spoiled');
  expect(await readNotes()).toEqual([]);
});

test('reports a failing disk as "unreadable", not as a lost or damaged file', async () => {
  await saveNote();
  await start(async ({ localDatabase, openLocalDatabase }) => {
    // Imported inside the isolated start, so that the spy affects the same `files` object that the
    // package uses.
    const disk = await import('@kelvo/platform/files');
    jest.spyOn(disk.files, 'exists').mockRejectedValueOnce(new Error('no connection'));
    await expect(openLocalDatabase()).rejects.toMatchObject({ problem: 'unreadable' });
    await openLocalDatabase();
    expect(localDatabase.objects('TrackingData')).toHaveLength(1);
  });
});

test('reports a missing database as "damaged" when there is a backup', async () => {
  // There is no file at `path` itself, only a backup. Opening must not quietly begin an empty
  // journal in that case.
  await files.write(`${path}.backup.2020-01-01T00-00-00-000Z`, 'no database');
  await start(async ({ openLocalDatabase, setDatabaseAside }) => {
    await expect(openLocalDatabase()).rejects.toMatchObject({ problem: 'damaged' });
    await setDatabaseAside();
    await openLocalDatabase();
  });
});

test('leaves an old file unchanged when it is not encrypted yet', async () => {
  // Without an encryption key and a schema version, this creates a plain file of version 0.
  const old = await openObjectDatabase({ path, schema: [] });
  await old.close();
  await start(({ openLocalDatabase }) => expect(openLocalDatabase()).rejects.toMatchObject({ problem: 'unreadable' }));
  // Opening without a key works only if the file is still plain, and version 0 shows that no
  // migration was stored.
  expect((await openObjectDatabase({ path })).schemaVersion).toBe(0);
});

test('rejects in a second tab, unless that tab takes over', async () => {
  await start(async ({ openLocalDatabase, setDatabaseAside }) => {
    const { claimOwnership } = await import('@kelvo/platform/ownership');
    const onLost = jest.fn();
    // Plays the first tab, which already holds the lock that `openLocalDatabase` asks for.
    await claimOwnership('database', { onLost });
    await expect(openLocalDatabase()).rejects.toMatchObject({ problem: 'in-use' });
    // Ownership is claimed before any file is renamed, so a second tab can't move the file away
    // from the first.
    await expect(setDatabaseAside()).rejects.toMatchObject({ problem: 'in-use' });
    await openLocalDatabase({ takeOver: true });
    expect(onLost).toHaveBeenCalled();
  });
});
