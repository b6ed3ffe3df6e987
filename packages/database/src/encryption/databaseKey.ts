import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { credentials, LostSecretError } from '@kelvo/platform/credentials';
import { fromBase64, randomBytes, toBase64 } from '@kelvo/platform/cryptography';

import { reporting } from '../reporting';

const service = 'realmEncryptionKey';
const username = 'realm';
const keyLength = 64;

/** The stored key is damaged or can never be read again, so the journal can't be opened. */
export class DatabaseKeyError extends Error {
  override name = 'DatabaseKeyError';
  readonly problem = 'key-unreadable';
}

const generateSecureKey = (): string => toBase64(randomBytes(keyLength));

function decoded(password: string): Uint8Array {
  const key = /^[A-Za-z0-9+/]{86}==$/.test(password) ? fromBase64(password) : undefined;
  if (!key) {
    throw new DatabaseKeyError('The stored database key is damaged');
  }
  return key;
}

/** Never replaces a lost key: the user must decide what happens to the journal that was encrypted with it. */
async function readKey(): Promise<Uint8Array> {
  const stored = await credentials.get(service).catch((cause: unknown) => {
    throw cause instanceof LostSecretError ? new DatabaseKeyError('The database key is lost', { cause }) : cause;
  });
  return decoded(stored?.password ?? (await credentials.ensure(service, username, generateSecureKey)));
}

let cachedKey: Uint8Array | undefined;

/** The database key, generated at the very first start and cached until the database is open. */
export function getEncryptionKey(): Promise<Uint8Array> {
  return reporting('getEncryptionKey', {}, async () => (cachedKey ??= await readKey()));
}

/** Replaces a key that can't be used, before a new database is created. An old value that can be read is kept under another name. */
export async function replaceUnusableKey(): Promise<void> {
  try {
    await getEncryptionKey();
  } catch (error) {
    if (!(error instanceof DatabaseKeyError)) {
      throw error;
    }
    const unusable = await credentials.get(service).catch(() => null);
    if (unusable) {
      await credentials.set(`${service}.aside`, username, unusable.password);
    }
    await credentials.set(service, username, generateSecureKey());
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
