import { browserStore } from '../browserStore';
import { toBase64 } from '../cryptography';
import { documents, files } from '../files';
import { openEncryptedStore } from './index';

const encryptionKey = 'a text with some length';
const disk = (id: string) => browserStore<Uint8Array>(`kelvo.encrypted.${id}`);

test('keeps values across a restart, encrypted on disk', async () => {
  const store = await openEncryptedStore({ id: 'tokens', encryptionKey });
  store.set('@accessToken', 'secret token ä');
  store.set('old', 'x');
  store.delete('old');
  expect(store.getString('@accessToken')).toBe('secret token ä');
  await store.flush();

  const written = (await disk('tokens').entries()).map(([, record]) => new TextDecoder().decode(record)).join();
  expect(written).not.toContain('secret');

  const reopened = await openEncryptedStore({ id: 'tokens', encryptionKey });
  expect(reopened.keys()).toEqual(['@accessToken']);
  expect(reopened.getString('@accessToken')).toBe('secret token ä');
  expect(reopened.getString('old')).toBeUndefined();
});

test('encrypts each value with a fresh nonce, so that equal texts differ on disk, even after a restart', async () => {
  const written = new Set<string>();
  for (let start = 1; start <= 2; start += 1) {
    const store = await openEncryptedStore({ id: 'nonces', encryptionKey });
    for (let time = 1; time <= 2; time += 1) {
      store.set('a', 'the same text');
      await store.flush();
      written.add(toBase64((await disk('nonces').get('a')) ?? new Uint8Array()));
    }
  }
  expect(written.size).toBe(4);
});

test('when the key is lost, saves the unreadable values to a file and starts with an empty store', async () => {
  const store = await openEncryptedStore({ id: 'lost', encryptionKey });
  store.set('a', 'old');
  await store.flush();
  const [[, old] = []] = await disk('lost').entries();
  const next = await openEncryptedStore({ id: 'lost', encryptionKey: 'another text' });
  expect(next.keys()).toEqual([]);
  next.set('a', 'new');
  await next.flush();
  expect((await openEncryptedStore({ id: 'lost', encryptionKey: 'another text' })).getString('a')).toBe('new');
  expect(JSON.parse(await files.read(`${documents}/lost.aside`, 'utf8'))).toEqual([['a', toBase64(old ?? new Uint8Array())]]);
});

test('throws for a value that was swapped with another, and still reads the others', async () => {
  const store = await openEncryptedStore({ id: 'damaged', encryptionKey });
  store.set('a', 'first');
  store.set('b', 'second');
  await store.flush();
  const stored = disk('damaged');
  await stored.set('a', (await stored.get('b')) ?? new Uint8Array());

  const reopened = await openEncryptedStore({ id: 'damaged', encryptionKey });
  expect(() => reopened.getString('a')).toThrow('The value a is damaged');
  expect(reopened.getString('b')).toBe('second');
});

test('throws for a value that the browser has lost, and still reads the others', async () => {
  const store = await openEncryptedStore({ id: 'partly lost', encryptionKey });
  store.set('a', 'first');
  store.set('b', 'second');
  await store.flush();
  const read = Reflect.get(IDBObjectStore.prototype, 'get') as IDBObjectStore['get'];
  jest.spyOn(IDBObjectStore.prototype, 'get').mockImplementation(function (this: IDBObjectStore, key) {
    return key === 'a'
      ? (Promise.reject(new DOMException('missing file', 'NotReadableError')) as unknown as IDBRequest)
      : read.call(this, key);
  });
  const reopened = await openEncryptedStore({ id: 'partly lost', encryptionKey });
  jest.restoreAllMocks();
  expect(() => reopened.getString('a')).toThrow('The value a is damaged');
  expect(reopened.getString('b')).toBe('second');
});

test('flush rejects when a change can’t be written, and the next flush writes it', async () => {
  const store = await openEncryptedStore({ id: 'full disk', encryptionKey });
  const put = jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('No space left', 'QuotaExceededError');
  });
  store.set('a', 'kept in memory');
  await expect(store.flush()).rejects.toThrow("can't be written");
  put.mockRestore();
  await store.flush();
  expect((await openEncryptedStore({ id: 'full disk', encryptionKey })).getString('a')).toBe('kept in memory');
});
