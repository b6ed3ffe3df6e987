import { credentials } from '@kelvo/platform/credentials';
import { olderEncryptedStore, plainStore } from '@kelvo/platform/keyValueStore';
import { IDBFactory } from 'fake-indexeddb';

const KEY_NAME = '@gtvfy/parwxxh/guidkxmvru-dtp';

/** A start of the app: nothing in memory, everything on disk. */
async function restart() {
  let storage: typeof import('./Storage') | undefined;
  await jest.isolateModulesAsync(async () => {
    storage = await import('./Storage');
  });
  if (!storage) {
    throw new Error('not loaded');
  }
  return storage;
}

afterEach(() => {
  jest.restoreAllMocks();
});

test('values outlive a restart, and first uses at the same moment make one key', async () => {
  const set = jest.spyOn(credentials, 'set');
  const { Storage } = await import('./Storage');
  await Promise.all([Storage.setSecureItem('a', '1'), Storage.setSecureItem('b', '2'), Storage.getSecureItem('a')]);
  expect(set.mock.calls.filter(([service]) => service === KEY_NAME)).toHaveLength(1);

  const { Storage: later } = await restart();
  expect(await later.getSecureItem('a')).toBe('1');
  await later.setSecureItem('a', null);
  expect(await later.getSecureItem('a')).toBeNull();
  expect(await later.getSecureItem('b')).toBe('2');
});

test('a credential store that does not answer keeps its key', async () => {
  const { Storage: first } = await restart();
  await first.setSecureItem('token', 'kept');
  const set = jest.spyOn(credentials, 'set');
  const get = jest.spyOn(credentials, 'get').mockRejectedValue(new Error('locked'));

  const { Storage } = await restart();
  expect(await Storage.getSecureItem('token')).toBeNull();
  expect(set).not.toHaveBeenCalled();
  get.mockRestore();
  expect(await Storage.getSecureItem('token')).toBe('kept');
});

describe('values of the older store', () => {
  beforeEach(async () => {
    await plainStore.clear();
  });

  test('move once, before anybody reads them, and never over a newer value', async () => {
    await olderEncryptedStore.set('@accessToken', 'old');
    await olderEncryptedStore.set('PREV_EMAIL', 'old@example.org');
    const { Storage: before } = await restart();
    expect(await before.getSecureItem('@accessToken')).toBe('old');
    expect(await olderEncryptedStore.get('@accessToken')).toBeNull();

    await plainStore.clear();
    await before.setSecureItem('@accessToken', 'new');
    await olderEncryptedStore.set('@accessToken', 'old');
    const { Storage } = await restart();
    expect(await Storage.initialize({ enableAutoMigration: true })).toBe(true);
    expect(await Storage.getSecureItem('@accessToken')).toBe('new');
    expect(await Storage.isMigrationCompleted()).toBe(true);
    expect(await Storage.initialize({ enableAutoMigration: true })).toBeUndefined();
  });

  test('a key that fails is named and does not hold back the others', async () => {
    await olderEncryptedStore.set('@refreshToken', 'r');
    const get = olderEncryptedStore.get;
    jest
      .spyOn(olderEncryptedStore, 'get')
      .mockImplementation((key) => (key === '@accessToken' ? Promise.reject(new Error('broken')) : get(key)));
    const { Storage } = await restart();
    await expect(Storage.initialize({ enableAutoMigration: true })).rejects.toThrow('@accessToken: broken');
    expect(await Storage.getSecureItem('@refreshToken')).toBe('r');
    expect(await Storage.isMigrationCompleted()).toBe(false);
  });

  test('a plain copy of the key moves into the credential store', async () => {
    globalThis.indexedDB = new IDBFactory();
    await plainStore.set(KEY_NAME, 'a-key-of-an-old-version');
    const { Storage } = await restart();
    await Storage.setSecureItem('a', '1');
    expect((await credentials.get(KEY_NAME))?.password).toBe('a-key-of-an-old-version');
    expect(await plainStore.get(KEY_NAME)).toBeNull();
  });
});
