/*
 * Stages failures that a browser can cause, by deleting a database, closing a connection or spying
 * on IndexedDB methods, and then uses the stores as the app would. The last test also opens the
 * database directly, because the split into parts can't be seen through the store.
 */
import { openDB } from 'idb';

import { documents, FileEnd } from '../files';
import { mockReload } from '../restart/testing';
import { browserStore } from '.';

type Begin = IDBDatabase['transaction'];
const begin = Reflect.get(IDBDatabase.prototype, 'transaction') as Begin;

afterEach(() => jest.restoreAllMocks());

test('when the user clears the browser’s data while the app runs, writes no partial file and restarts the app', async () => {
  const reload = jest.fn();
  mockReload(reload);
  const end = await FileEnd.create(`${documents}/journal`);
  await end.write(0, Uint8Array.of(1, 2, 3));
  await new Promise((resolve) => {
    // The open connection closes itself when the deletion asks for it, so this succeeds although
    // `end` is still in use.
    indexedDB.deleteDatabase('kelvo.files').onsuccess = resolve;
  });
  await expect(end.write(3, Uint8Array.of(4))).rejects.toThrow('was cleared');
  // The failed opening is kept once the data was cleared, so this call can't restart the app
  // again.
  await expect(end.write(3, Uint8Array.of(4))).rejects.toThrow('was cleared');
  expect(reload).toHaveBeenCalledTimes(1);

  // Fresh modules don't remember the earlier database, as after a real restart, so an empty one is
  // accepted.
  await jest.isolateModulesAsync(async () => {
    const { files } = await import('../files');
    expect(await files.list(documents)).toEqual([]);
  });
});

test('tries to open the database again after the browser refused it once', async () => {
  jest.spyOn(indexedDB, 'open').mockImplementationOnce(() => {
    throw new DOMException('The operation is insecure.', 'SecurityError');
  });
  const store = browserStore('refused');
  await expect(store.get('a')).rejects.toThrow('insecure');
  expect(await store.get('a')).toBeUndefined();
});

test('reopens a connection that the browser closed without an event, and completes the write that found it closed', async () => {
  const connections = new Set<IDBDatabase>();
  jest.spyOn(IDBDatabase.prototype, 'transaction').mockImplementation(function (this: IDBDatabase, ...settings) {
    // Recorded before the real call, because that throws on the closed connection: one closed and
    // one new make 2.
    connections.add(this);
    return begin.apply(this, settings);
  });
  const store = browserStore('asleep');
  await store.set('a', 'old');
  connections.forEach((connection) => connection.close());
  await store.set('a', 'new');
  expect([await store.get('a'), connections.size]).toEqual(['new', 2]);
});

test('rejects when a transaction aborts without an event for its requests, and the next write works', async () => {
  const store = browserStore('full');
  const put = Reflect.get(IDBObjectStore.prototype, 'put') as IDBObjectStore['put'];
  jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementationOnce(function (this: IDBObjectStore, ...entry) {
    const request = put.apply(this, entry);
    // The request now never settles, so only the transaction's abort can end the write. It carries
    // no error, hence 'Given up'.
    request.dispatchEvent = () => true;
    this.transaction.commit = () => this.transaction.abort();
    return request;
  });
  await expect(store.set('a', 1)).rejects.toThrow('Given up');
  await store.set('a', 2);
  expect(await store.get('a')).toBe(2);
});

test('splits long byte arrays into parts that the browser keeps inside its database, and still reads older, unsplit values', async () => {
  // Parts start at different points of the pattern, the second with 60,000 % 251 = 11, so a
  // swapped part would show.
  const bytes = (length: number) => Uint8Array.from({ length }, (_, index) => index % 251);
  const store = browserStore<Uint8Array | string>('long');
  const long = bytes(150_000);
  await store.set('b', 'short');
  await store.set('a', long);
  expect(await store.get('a')).toEqual(long);
  expect(await store.entries()).toEqual([
    ['a', long],
    ['b', 'short'],
  ]);
  expect(await store.keys()).toEqual(['a', 'b']);
  const disk = await openDB('long');
  const parts = (await disk.getAll('entries')).filter((value): value is Uint8Array => value instanceof Uint8Array);
  expect(Math.max(...parts.map(({ length }) => length))).toBeLessThan(64_000);

  await store.set('a', bytes(10));
  // Only `a` and `b` are left: the shorter value also removed the parts at 60,000 and 120,000.
  expect(await disk.count('entries')).toBe(2);
  await disk.put('entries', long, 'old');
  expect(await store.get('old')).toEqual(long);
  await store.set('a', long);
  await store.remove('a');
  expect(await store.keys()).toEqual(['b', 'old']);
});
