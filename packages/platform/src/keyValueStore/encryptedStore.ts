import { gcm } from '@noble/ciphers/aes.js';
import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';

import { beforeSuspend } from '../appState';
import { browserStore } from '../browserStore';
import { joinBytes, randomBytes, toBase64, utf8Bytes, utf8Text } from '../cryptography';
import { documents, files } from '../files';
import { beforeRestart } from '../restart';

export interface EncryptedStoreOptions {
  id: string;
  /** Any text. The values can be read only with the key that they were written with. */
  encryptionKey: string;
}

/** Reads and writes synchronously, in memory. Each change is also sent to disk immediately. */
export interface EncryptedStore {
  /** Throws when the stored value is damaged. */
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  delete(key: string): void;
  keys(): string[];
  /** Resolves once every change so far is on disk, and rejects when one can't be written. */
  flush(): Promise<void>;
}

const nonceLength = 12;

/** Each encrypted value is bound to its name: a value that was swapped with another can't be decrypted. */
function cipher(encryptionKey: string, id: string) {
  const secret = hkdf(sha256, utf8Bytes(encryptionKey), undefined, utf8Bytes(`key-value store ${id}`), 32);
  return {
    seal: (name: string, text: string) => {
      const nonce = randomBytes(nonceLength);
      return joinBytes(nonce, gcm(secret, nonce, utf8Bytes(name)).encrypt(utf8Bytes(text)));
    },
    open: (name: string, record: Uint8Array) =>
      utf8Text(gcm(secret, record.subarray(0, nonceLength), utf8Bytes(name)).decrypt(record.subarray(nonceLength))),
  };
}

/** Saves records whose key is lost to a file on the device, before the store is emptied. */
async function setAside(id: string, records: ReadonlyMap<string, Uint8Array>): Promise<void> {
  const content = [...records].map(([name, record]) => [name, toBase64(record)]);
  await files.write(`${documents}/${id}.aside`, JSON.stringify(content));
}

/** If none of the stored values can be decrypted, their key is lost. They are then saved to a file, and the store starts empty. */
export async function openEncryptedStore({ id, encryptionKey }: EncryptedStoreOptions): Promise<EncryptedStore> {
  if (!encryptionKey) {
    throw new Error(`The store ${id} needs an encryption key`);
  }
  const { seal, open } = cipher(encryptionKey, id);
  const disk = browserStore<Uint8Array>(`kelvo.encrypted.${id}`);
  const records = new Map((await disk.entries()).map(([name, record = new Uint8Array()]) => [name, record]));
  const isReadable = ([name, record]: [string, Uint8Array]) => {
    try {
      open(name, record);
      return true;
    } catch {
      return false;
    }
  };
  if (records.size > 0 && ![...records].some(isReadable)) {
    await setAside(id, records);
    await disk.clear();
    records.clear();
  }

  /** Names whose last change did not reach the disk. */
  const unsaved = new Set<string>();
  const running = new Set<Promise<void>>();

  function save(name: string) {
    const record = records.get(name);
    unsaved.delete(name);
    const task: Promise<void> = (record ? disk.set(name, record) : disk.remove(name))
      .catch(() => {
        unsaved.add(name);
      })
      .finally(() => running.delete(task));
    running.add(task);
  }
  const saveAgain = () => {
    [...unsaved].forEach(save);
  };
  async function flush() {
    saveAgain();
    await Promise.all(running);
    if (unsaved.size > 0) {
      throw new Error(`${unsaved.size} values of the store ${id} can't be written`);
    }
  }
  beforeSuspend(saveAgain);
  beforeRestart(flush);

  return {
    getString(key) {
      const record = records.get(key);
      try {
        return record && open(key, record);
      } catch (cause) {
        throw new Error(`The value ${key} is damaged`, { cause });
      }
    },
    set(key, text) {
      records.set(key, seal(key, text));
      save(key);
    },
    delete(key) {
      records.delete(key);
      save(key);
    },
    keys: () => [...records.keys()],
    flush,
  };
}
