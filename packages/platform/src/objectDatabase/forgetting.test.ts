/*
 * Checks that deleted data really leaves the database file, by decrypting all its records instead
 * of asking the database. Each test stores an entry, deletes it and starts the removal through
 * `leave`, then disturbs that removal: by a restart, by a page that dies, or by refusing room for
 * the new file. `readable` then shows what is left in the file, and `reopened` whether the next
 * opening finishes the work.
 */
import { openObjectDatabase } from '.';
import { utf8Text } from '../cryptography';
import { documents, files } from '../files';
import { restartApp } from '../restart';
import { mockReload } from '../restart/testing';
import { framesOf } from './file/frames';
import { headerSize, masterKey, Seal } from './file/seal';
import { key } from './testing/content';
import { dyingPage } from './testing/dyingPage';
import { journalSchema } from './testing/journal';
import { type ObjectDatabase } from './types';

jest.setTimeout(60_000);

const path = `${documents}/data`;
/**
 * Taken before any test replaces `put`, so that the mock can pass on the writes it doesn't refuse
 * without calling itself.
 */
const put = Reflect.get(IDBObjectStore.prototype, 'put') as IDBObjectStore['put'];
const configuration = { path, encryptionKey: key(1), schema: journalSchema };

/** Everything in the file that can be decrypted with the key, including deleted records. */
async function readable(): Promise<string> {
  const file = await files.readBytes(path);
  const seal = await Seal.of(file, await masterKey(key(1)));
  if (typeof seal === 'string') {
    throw new Error(seal);
  }
  // The index must be the record's position in the file, because a record opens only with the
  // number it was sealed with.
  const records = await Promise.all(framesOf(file, headerSize).records.map((record, number) => seal.open(number, record)));
  return records.map((record) => record && utf8Text(record)).join('\n');
}

async function leave(database: ObjectDatabase): Promise<void> {
  database.write(() => database.create('Entry', { id: 'her own', kind: 'Bauchweh' }));
  // Without this, creation and deletion would end up in one record that holds only the row's id,
  // and the file would never contain the text.
  await database.flush();
  database.write(() => {
    database.deleteAll('Entry');
    database.create('Answer', { text: 'waits for somebody else' });
  });
  // Not awaited, so that the callers can interrupt the removal while it runs.
  void database.forgetDeleted();
}

beforeEach(() => files.clearAll());
afterEach(() => jest.restoreAllMocks());

test('a restart waits until the file no longer contains deleted data', async () => {
  let left = '';
  const reload = new Promise<void>((resolve) => {
    mockReload(resolve);
  }).then(async () => {
    left = await readable();
  });
  const database = await openObjectDatabase(configuration);
  await leave(database);
  await Promise.all([restartApp(), reload]);
  expect([left.includes('Bauchweh'), left.includes('waits for')]).toEqual([false, true]);
});

/** Opens the database and gives it time to rewrite its file. */
async function reopened() {
  const database = await openObjectDatabase(configuration);
  const entries = database.objects('Entry').length;
  // Opening doesn't wait for the rewrite that it starts, so this looks again for up to 50 turns.
  for (let turn = 0; turn < 50 && (await readable()).includes('Bauchweh'); turn++) {
    await new Promise(setImmediate);
  }
  const text = await readable();
  await database.close();
  // If entries are still there, the page died before the deletion was written, and their text
  // rightly remains.
  return { isForgotten: entries > 0 || !text.includes('Bauchweh'), isWhole: database.damagedFile === null };
}

test('when removing deleted data is interrupted at any moment, the next start completes it', async () => {
  let changes = 0;
  for (let fate = 'died'; fate === 'died'; changes++) {
    await files.clearAll();
    fate = await dyingPage(changes, async (page) => {
      const database = await page.openObjectDatabase(configuration);
      await leave(database);
      await database.forgetDeleted();
    });
    // `changes` stands on both sides so that a failure shows its round.
    expect([changes, await reopened()]).toEqual([changes, { isForgotten: true, isWhole: true }]);
  }
  // Guards against a loop that ends early: 11 means that rounds 0 to 10 ran.
  expect(changes).toBeGreaterThan(10);
});

test('without room for a second file, keeps the first one, and removes deleted data once there is room', async () => {
  const database = await openObjectDatabase(configuration);
  const refusal = jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(function (this: IDBObjectStore, ...entry) {
    // Only the unfinished new file is refused; the old one still takes the record that asks for
    // the rewrite at the next opening.
    if (this.name === 'entries' && (entry[0] as { path: string }).path === `${path}.new`) {
      throw new DOMException('full', 'QuotaExceededError');
    }
    return put.apply(this, entry);
  });
  await leave(database);
  await database.forgetDeleted();
  expect(database.objects('Answer')).toHaveLength(1);
  await database.close();
  expect(await readable()).toContain('Bauchweh');
  refusal.mockRestore();
  expect(await reopened()).toEqual({ isForgotten: true, isWhole: true });
});
