import { toBase64, randomBytes } from '../cryptography';
import { vault } from '../credentials/vault';
import { type EncryptedStore, openEncryptedStore } from './encryptedStore';

let opened: Promise<EncryptedStore> | undefined;

async function openWithOwnKey() {
  const id = 'older';
  return openEncryptedStore({ id, encryptionKey: await vault.ensure(`key of the store ${id}`, () => toBase64(randomBytes(32))) });
}

function open(): Promise<EncryptedStore> {
  opened ??= openWithOwnKey().catch((error: unknown) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

/** An encrypted store with its own key. It holds the parts of the app's state that are kept between runs. */
export const olderEncryptedStore = {
  async get(key: string): Promise<string | null> {
    return (await open()).getString(key) ?? null;
  },
  async set(key: string, text: string): Promise<void> {
    const store = await open();
    store.set(key, text);
    await store.flush();
  },
  async remove(key: string): Promise<void> {
    const store = await open();
    store.delete(key);
    await store.flush();
  },
  async keys(): Promise<string[]> {
    return (await open()).keys();
  },
};
