import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { credentials } from '@kelvo/platform/credentials';
import { fromBase64, randomBytes, toBase64 } from '@kelvo/platform/cryptography';

const service = 'realmEncryptionKey';
const keyLength = 64;

const generateSecureKey = (): Uint8Array => randomBytes(keyLength);

function decoded(password: string): Uint8Array {
  const key = fromBase64(password);
  if (key.length !== keyLength) {
    throw new Error('The stored database key has the wrong length');
  }
  return key;
}

export async function storeNewKey(): Promise<Uint8Array> {
  await credentials.set(service, 'realm', toBase64(generateSecureKey()));
  // Another tab may have stored one at the same moment: what the store says counts.
  const stored = await credentials.get(service);
  if (!stored) {
    throw new Error('The credential store did not keep the database key');
  }
  return decoded(stored.password);
}

/** Fails when the store can't be read: a new key in place of one that is there would lock the journal away for good. */
async function readKey(): Promise<Uint8Array> {
  const stored = await credentials.get(service);
  return stored ? decoded(stored.password) : storeNewKey();
}

let cachedKey: Uint8Array | undefined;
let reading: Promise<Uint8Array> | undefined;

/** The key of the database, made at the first start of all. It stays in memory until the database is open. */
export async function getEncryptionKey(): Promise<Uint8Array> {
  if (cachedKey) {
    return cachedKey;
  }
  reading ??= readKey().finally(() => {
    reading = undefined;
  });
  try {
    cachedKey = await reading;
    return cachedKey;
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step: 'getEncryptionKey' } });
    throw error;
  }
}

export function getEncryptionKeySync(): Uint8Array | undefined {
  if (!cachedKey) {
    SentryUtil.captureException(new Error('Encryption key accessed before initialization'));
  }
  return cachedKey;
}

export function clearEncryptionKey(): void {
  cachedKey = undefined;
}
