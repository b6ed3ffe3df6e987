import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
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

const counterIn = (store: ReturnType<typeof openStore>) => store.document('', 'counter', () => ({ count: 0 }));

/** Stores an ever higher number, with a record for each, and tells each one that is on disk. */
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

test('a server that is killed while it writes loses nothing that was stored, and locks nobody out', async () => {
  let stored = 0;
  for (let round = 1; round <= 3; round += 1) {
    const child = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', writer, folder]);
    child.stdout.on('data', (lines: Buffer) => {
      stored = Number(lines.toString().trim().split('\n').at(-1));
      if (stored > round * 20) {
        child.kill('SIGKILL');
      }
    });
    await once(child, 'close');
    const store = openStore(folder);
    const { count } = counterIn(store);
    expect(count).toBeGreaterThanOrEqual(stored);
    expect(store.records('ada', 'entries').keys()).toHaveLength(count);
    store.close();
  }
  expect(stored).toBeGreaterThan(60);
});

test('what can’t be written is told to everybody, and written as soon as that is possible', async () => {
  openStore(folder).close();
  const database = new Database(path.join(folder, 'kelvo.db'));
  database.exec(`CREATE TRIGGER full BEFORE INSERT ON documents WHEN NEW.text = '{"count":1}' BEGIN SELECT RAISE(FAIL, 'full'); END`);
  database.close();

  let store = openStore(folder);
  const told = jest.fn();
  const first = store.unit(() => {
    counterIn(store).count = 1;
    store.records('ada', 'entries').put('e-1', { value: 57 });
    store.afterwards(told);
  });
  await expect(first).rejects.toThrow('full');
  await expect(store.unit(() => counterIn(store).count)).rejects.toThrow('full');
  expect(told).not.toHaveBeenCalled();

  await store.unit(() => (counterIn(store).count = 2));
  store.close();
  store = openStore(folder);
  expect([counterIn(store), store.records('ada', 'entries').all()]).toEqual([{ count: 2 }, [{ value: 57 }]]);
  store.close();
});

test('what a request changes late is stored, though another one has written meanwhile', async () => {
  let store = openStore(folder);
  let goOn = () => {};
  const late = store.unit(async () => {
    const counter = counterIn(store);
    await new Promise<void>((resolve) => (goOn = resolve));
    counter.count += 1;
  });
  await store.unit(() => (counterIn(store).count = 5));
  goOn();
  await late;
  store.abandon();
  store = openStore(folder);
  expect(counterIn(store)).toEqual({ count: 6 });
  store.close();
});

test('what is deleted stays so, and no file of the server holds it any more', async () => {
  const store = openStore(folder);
  const diary = () => store.document('ada', 'diary', () => ({ text: '' }));
  const given = await store.unit(() => {
    store.records('ada', 'entries').put('e-1', { text: 'blood in the stool' });
    return Object.assign(diary(), { text: 'blood in the morning' });
  });
  await store.unit(() => {
    diary();
    store.forget('ada');
    given.text = 'blood at noon'; // by an upload that is under way
  });
  expect([store.has('ada', 'diary'), store.records('ada', 'entries').all()]).toEqual([false, []]);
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
  for (const damaged of [Buffer.from('SQLite fo'.repeat(1000)), Buffer.from(whole).fill(7, 4096)]) {
    writeFileSync(file, damaged);
    expect(() => openStore(folder)).toThrow(file);
    // The first page also notes how the file is written.
    expect(readFileSync(file).subarray(4096).equals(damaged.subarray(4096))).toBe(true);
  }
});
