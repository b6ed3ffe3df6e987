import { browserStore } from '../browserStore';
import { requestPersistentStorage } from '../browserStore/requestPersistentStorage';
import { randomBytes, utf8Bytes, utf8Text } from '../cryptography';
import { finishBeforeRestart } from '../restart';

interface Sealed {
  nonce: Uint8Array<ArrayBuffer>;
  bytes: ArrayBuffer;
}

/** A secret exists but can never be read again, because its key is gone or it is damaged. Any other error may be temporary. */
export class LostSecretError extends Error {
  override name = 'LostSecretError';
}

const entries = browserStore<Sealed>('kelvo.credentials');
const keys = browserStore<CryptoKey>('kelvo.credentials.key');
const keyName = 'wrapping key';

/** Creates a key that can't be exported: the browser encrypts with it, but even the app can't read it. */
async function createKey(): Promise<CryptoKey> {
  void requestPersistentStorage();
  return keys.setOnce(keyName, await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']));
}

const algorithm = (name: string, nonce: Uint8Array<ArrayBuffer>) => ({ name: 'AES-GCM', iv: nonce, additionalData: utf8Bytes(name) });

async function seal(name: string, text: string): Promise<Sealed> {
  const nonce = randomBytes(12);
  const key = (await keys.get(keyName)) ?? (await createKey());
  return { nonce, bytes: await crypto.subtle.encrypt(algorithm(name, nonce), key, utf8Bytes(text)) };
}

async function open(name: string, { nonce, bytes }: Sealed): Promise<string> {
  const key = await keys.get(keyName);
  if (!key) {
    throw new LostSecretError('The key of the credential store is missing');
  }
  try {
    return utf8Text(new Uint8Array(await crypto.subtle.decrypt(algorithm(name, nonce), key, bytes)));
  } catch (cause) {
    throw new LostSecretError(`The credential store can't read ${name}`, { cause });
  }
}

/** Stores secret texts. `get` resolves with `undefined` only when there is no text, and rejects when there is one that can't be read. */
export const vault = {
  async get(name: string): Promise<string | undefined> {
    const sealed = await entries.get(name);
    return sealed && open(name, sealed);
  },
  set(name: string, text: string): Promise<void> {
    return finishBeforeRestart(seal(name, text).then((sealed) => entries.set(name, sealed)));
  },
  /**
   * Resolves with the stored text. If there is none, or it can never be read again, stores a new one. Simultaneous callers get the same
   * text, unless two tabs replace an unreadable one at the same time.
   */
  async ensure(name: string, make: () => string | Promise<string>): Promise<string> {
    try {
      const present = await vault.get(name);
      if (present !== undefined) {
        return present;
      }
    } catch (error) {
      if (!(error instanceof LostSecretError)) {
        throw error;
      }
      await entries.remove(name);
    }
    return open(name, await entries.setOnce(name, await seal(name, await make())));
  },
};
