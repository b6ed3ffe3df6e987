/*
 * Checks what the store keeps when writing is interrupted, refused or contested: a process is
 * killed, the disk is full, units overlap, a second server starts, or the database file is damaged
 * or too new. Each test uses real files in its own temporary folder. Changes are made to live
 * objects inside `unit`, and the expectations compare memory, a reopened store or the raw bytes
 * with what should be left. A folder admits one open store at a time, so a test that reopens it
 * first closes or abandons the earlier store.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { copyFileSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

import Database from 'libsql';

import { openStore } from './store';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'kelvo-store-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * Returns the live object, so assigning to `count` inside a unit is enough to store it.
 */
const counterIn = (store: ReturnType<typeof openStore>) => store.document('', 'counter', () => ({ count: 0 }));

/** A program that keeps increasing a stored counter, adds a record for each number, and prints the number once it is on disk. */
const writer = `
  import { openStore } from ${JSON.stringify(pathToFileURL(path.join(__dirname, 'store.ts')).href)};
  const { document, records, unit } = openStore(process.argv[1]);
  for (;;) {
    const count = await unit(() => {
      const counter = document('', 'counter', () => ({ count: 0 }));
      counter.count += 1;
      records('ada', 'entries').put(String(counter.count), { text: 'ä'.repeat(5000) });
      return counter.count;
    });
    process.stdout.write(count + '\\n');
  }`;

test('a server that is killed while writing loses no stored data and leaves no lock behind', async () => {
  let stored = 0;
  for (let round = 1; round <= 3; round += 1) {
    const child = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', writer, folder]);
    child.stdout.on('data', (lines: Buffer) => {
      // One chunk can carry several lines; the last has the highest number known to be on disk.
      stored = Number(lines.toString().trim().split('\n').at(-1));
      // The child is killed above 20, 40 and 60, so each round continues from the count that the
      // previous one left.
      if (stored > round * 20) {
        child.kill('SIGKILL');
      }
    });
    // `close` comes after the output has ended, so `stored` no longer changes.
    await once(child, 'close');
    const store = openStore(folder);
    const { count } = counterIn(store);
    // The count can be higher than the printed number, because the kill may fall between a commit
    // and its output.
    expect(count).toBeGreaterThanOrEqual(stored);
    // Counter and record are changed in one unit, so a different number of keys would mean that
    // half a unit was stored.
    expect(store.records('ada', 'entries').keys()).toHaveLength(count);
    store.close();
  }
  // Without this, a child that fails at its start would go unnoticed: 0 printed and 0 counted
  // satisfy the loop.
  expect(stored).toBeGreaterThan(60);
});

test('after a server was killed, the next one starts on a disk without room for another file', async () => {
  const store = openStore(folder);
  await store.unit(() => (counterIn(store).count = 5));
  const killed = path.join(folder, 'killed');
  mkdirSync(killed);
  // Copied while the store is open, as a kill would leave the files: the change may still be only
  // in the write-ahead log, which closing merges into the database.
  ['kelvo.db', 'kelvo.db-wal'].forEach((file) => copyFileSync(path.join(folder, file), path.join(killed, file)));
  store.close();
  mkdirSync(path.join(killed, 'kelvo.db-shm')); // keeps SQLite from creating a file with this name
  const next = openStore(killed);
  expect(counterIn(next)).toEqual({ count: 5 });
  next.close();
});

/** Makes the database refuse these operations, as if the disk were full. */
function refuse(...conditions: string[]) {
  // Creates the tables that the triggers refer to.
  openStore(folder).close();
  const database = new Database(path.join(folder, 'kelvo.db'));
  // In SQLite, FAIL stops the statement but keeps earlier changes of the transaction, so they
  // disappear only if the transaction is rolled back.
  conditions.forEach((when, index) => database.exec(`CREATE TRIGGER full${index} BEFORE ${when} BEGIN SELECT RAISE(FAIL, 'full'); END`));
  database.close();
}

test('a change that the disk refuses is reported and undone, and later ones are stored', async () => {
  // The length is that of the JSON: 16 characters for 'short', 211 for the long text below.
  refuse(`INSERT ON records WHEN length(NEW.text) > 99`);
  let store = openStore(folder);
  const entries = () => store.records<{ text: string }>('ada', 'entries');
  const save = (key: string, text: string) =>
    store.unit(() => {
      entries().put(key, { text });
      counterIn(store).count += 1;
    });
  await save('e-1', 'short');

  const told = jest.fn();
  const tooLong = store.unit(() => {
    entries().put('e-1', { text: 'long'.repeat(50) });
    counterIn(store).count = 100;
    store.document('ada', 'account', () => ({}));
    store.afterwards(told);
  });
  await expect(tooLong).rejects.toThrow('full');
  expect(told).not.toHaveBeenCalled();
  const known = () => [counterIn(store), entries().all(), store.has('ada', 'account')];
  expect(await store.unit(known)).toEqual([{ count: 1 }, [{ text: 'short' }], false]);

  // This would be refused as well if the long record were still waiting for a retry.
  await save('e-2', 'short, too');
  store.close();
  store = openStore(folder);
  expect(known()).toEqual([{ count: 2 }, [{ text: 'short' }, { text: 'short, too' }], false]);
  store.close();
});

test('units that have read data before a refused write are rejected, because their objects are stale', async () => {
  refuse(`INSERT ON documents WHEN NEW.text = '{"count":100}'`);
  const store = openStore(folder);
  await store.unit(() => (counterIn(store).count = 1));
  let goOn = () => {};
  const refusal = new Promise<void>((resolve) => (goOn = resolve));
  // Both units read the counter before the refusal. The first then changes its stale object and is
  // rejected when its work ends; the second is rejected at its next access, before the account is
  // created.
  const begun = [
    async () => {
      const counter = counterIn(store);
      await refusal;
      counter.count += 1;
    },
    async () => {
      counterIn(store);
      await refusal;
      store.document('ada', 'account', () => ({}));
    },
  ].map((work) => expect(store.unit(work)).rejects.toThrow('full'));
  // Its first access comes after the refusal, so it gets the restored counter and raises it from 1
  // to 2.
  const waiting = store.unit(async () => {
    await refusal; // like a request that waits for a long upload
    counterIn(store).count += 1;
  });
  await expect(store.unit(() => (counterIn(store).count = 100))).rejects.toThrow('full');
  goOn();
  await Promise.all([...begun, waiting]);
  expect([counterIn(store), store.has('ada', 'account')]).toEqual([{ count: 2 }, false]);
  store.close();
});

test('an account stays complete when the disk refuses its deletion', async () => {
  refuse(`DELETE ON documents WHEN OLD.name = 'account'`);
  const store = openStore(folder);
  await store.unit(() => {
    store.document('ada', 'account', () => ({ name: 'Ada' }));
    store.records('ada', 'entries').put('e-1', { value: 57 });
  });
  const removePhotos = jest.fn();
  const deletion = store.unit(() => {
    store.forget('ada');
    store.afterwards(removePhotos);
  });
  await expect(deletion).rejects.toThrow('full');
  // `forget` had already emptied the memory, so the account must have been loaded from the disk
  // again.
  expect([store.documentsOf('ada'), store.records('ada', 'entries').all()]).toEqual([{ account: { name: 'Ada' } }, [{ value: 57 }]]);
  expect(removePhotos).not.toHaveBeenCalled();
  store.close();
});

test('a late change of a request is stored, even if another request has written the document in the meantime', async () => {
  let store = openStore(folder);
  let goOn = () => {};
  // The work runs up to its first `await` at once, so the counter is obtained and `goOn` is set
  // before the next unit starts.
  const late = store.unit(async () => {
    const counter = counterIn(store);
    await new Promise<void>((resolve) => (goOn = resolve));
    counter.count += 1;
  });
  await store.unit(() => (counterIn(store).count = 5));
  goOn();
  await late;
  // `close` would write any changed document itself. Without it, the 6 can only come from the late
  // unit.
  store.abandon();
  store = openStore(folder);
  expect(counterIn(store)).toEqual({ count: 6 });
  store.close();
});

test('deleted data do not come back, and no file of the server contains them any more', async () => {
  const store = openStore(folder);
  const diary = () => store.document('ada', 'diary', () => ({ text: '' }));
  const given = await store.unit(() => {
    store.records('ada', 'entries').put('e-1', { text: 'blood in the stool' });
    return Object.assign(diary(), { text: 'blood in the morning' });
  });
  await store.unit(() => {
    // Obtaining the diary makes the unit check it for changes at its end, where the deleted
    // document must be skipped.
    diary();
    store.forget('ada');
    given.text = 'blood at noon'; // as an upload in progress could do
  });
  expect([store.has('ada', 'diary'), store.records('ada', 'entries').all()]).toEqual([false, []]);
  // Searches the raw bytes while the store is still open, so closing can't be what removes the
  // text.
  for (const file of readdirSync(folder)) {
    expect([file, readFileSync(path.join(folder, file)).includes('blood')]).toEqual([file, false]);
  }
  store.close();
});

test('a second server on the same folder is turned away', () => {
  const store = openStore(folder);
  expect(() => openStore(folder)).toThrow(`Another server uses ${folder}`);
  store.close();
  openStore(folder).close();
});

test('a damaged file is reported and kept', async () => {
  const file = path.join(folder, 'kelvo.db');
  const store = openStore(folder);
  await store.unit(() => store.document('ada', 'diary', () => ({ text: 'pain'.repeat(5000) })));
  store.close();
  const whole = readFileSync(file);
  // The first file has no valid SQLite header; the second keeps its first 4096 bytes and is
  // overwritten after them.
  for (const damaged of [Buffer.from('SQLite fo'.repeat(1000)), Buffer.from(whole).fill(7, 4096)]) {
    writeFileSync(file, damaged);
    expect(() => openStore(folder)).toThrow(file);
    // Compared without the first page, because SQLite notes the journal mode there when it opens the file.
    expect(readFileSync(file).subarray(4096).equals(damaged.subarray(4096))).toBe(true);
  }
});

test('a file that a later version has written is refused and stays unchanged', () => {
  openStore(folder).close();
  const file = path.join(folder, 'kelvo.db');
  const later = new Database(file);
  // If opening recreated the missing table before checking the version, the comparison of the
  // bytes would show it.
  later.exec('PRAGMA user_version = 1; DROP TABLE records');
  later.close();
  const before = readFileSync(file);
  expect(() => openStore(folder)).toThrow('Start that one again');
  expect(readFileSync(file).equals(before)).toBe(true);
});
