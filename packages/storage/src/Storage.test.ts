import { IDBFactory } from 'fake-indexeddb';

const KEY_NAME = '@gtvfy/parwxxh/guidkxmvru-dtp';

/** Simulates an app start with empty memory and the current disk content. The returned platform modules belong to this start. */
async function start() {
  jest.resetModules();
  const [{ Storage }, { credentials }, { olderEncryptedStore, plainStore }] = await Promise.all([
    import('./Storage'),
    import('@kelvo/platform/credentials'),
    import('@kelvo/platform/keyValueStore'),
  ]);
  return { Storage, credentials, olderEncryptedStore, plainStore };
}

beforeEach(() => {
  globalThis.indexedDB = new IDBFactory();
});

test('keeps values across a restart', async () => {
  const first = await start();
  await Promise.all([first.Storage.setSecureItem('a', '1'), first.Storage.setSecureItem('b', '2'), first.Storage.getSecureItem('a')]);

  const { Storage } = await start();
  expect(await Storage.getSecureItem('a')).toBe('1');
  await Storage.setSecureItem('a', null);
  expect(await Storage.getSecureItem('a')).toBeNull();
  expect(await Storage.getSecureItem('b')).toBe('2');
});

test('keeps the encryption key when the credential store fails', async () => {
  await (await start()).Storage.setSecureItem('token', 'kept');

  const { Storage, credentials } = await start();
  const ensure = jest.spyOn(credentials, 'ensure').mockRejectedValue(new Error('locked'));
  expect(await Storage.getSecureItem('token')).toBeNull();
  expect(ensure).toHaveBeenCalledTimes(3);
  ensure.mockRestore();
  expect(await Storage.getSecureItem('token')).toBe('kept');
});

test.each(['kelvo.credentials', 'kelvo.credentials.key'])('stores new values permanently after the key (%s) was lost', async (lost) => {
  await (await start()).Storage.setSecureItem('token', 'old');
  await (await import('@kelvo/platform/browserStore')).browserStore(lost).clear();
  const { Storage } = await start();
  expect(await Storage.getSecureItem('token')).toBeNull();
  await Storage.setSecureItem('token', 'new');
  expect(await (await start()).Storage.getSecureItem('token')).toBe('new');
});

test('moves old values once, before the first read, and never overwrites newer ones', async () => {
  const first = await start();
  await first.olderEncryptedStore.set('@accessToken', 'old');
  expect(await first.Storage.getSecureItem('@accessToken')).toBe('old');
  expect(await first.olderEncryptedStore.get('@accessToken')).toBeNull();

  await first.plainStore.clear();
  await first.Storage.setSecureItem('@accessToken', 'new');
  await first.olderEncryptedStore.set('@accessToken', 'old');
  const { Storage } = await start();
  expect(await Storage.initialize({ enableAutoMigration: true })).toBe(true);
  expect(await Storage.getSecureItem('@accessToken')).toBe('new');
  expect(await Storage.isMigrationCompleted()).toBe(true);
  expect(await Storage.initialize({ enableAutoMigration: true })).toBeUndefined();
});

test('names an old value that cannot be moved, and still moves the others', async () => {
  const { Storage, olderEncryptedStore } = await start();
  await olderEncryptedStore.set('@refreshToken', 'r');
  const get = olderEncryptedStore.get.bind(olderEncryptedStore);
  jest
    .spyOn(olderEncryptedStore, 'get')
    .mockImplementation((key) => (key === '@accessToken' ? Promise.reject(new Error('broken')) : get(key)));
  await expect(Storage.initialize({ enableAutoMigration: true })).rejects.toThrow('@accessToken: broken');
  expect(await Storage.getSecureItem('@refreshToken')).toBe('r');
  expect(await Storage.isMigrationCompleted()).toBe(false);
});

test('moves an unencrypted copy of the key into the credential store', async () => {
  const { Storage, credentials, plainStore } = await start();
  await plainStore.set(KEY_NAME, 'a-key-of-an-old-version');
  await Storage.setSecureItem('a', '1');
  expect((await credentials.get(KEY_NAME))?.password).toBe('a-key-of-an-old-version');
  expect(await plainStore.get(KEY_NAME)).toBeNull();
});
