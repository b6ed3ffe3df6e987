import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { credentials, LostSecretError } from '@kelvo/platform/credentials';
import { fromBase64, randomBytes, toBase64 } from '@kelvo/platform/cryptography';

import { reporting } from '../reporting';

const service = 'realmEncryptionKey';
const username = 'realm';
const keyLength = 64;

/** The key is there, but can't be used or never be read again. Without it the journal stays closed. */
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

/** A lost key is never replaced here: the user decides what becomes of the journal that it belongs to. */
async function readKey(): Promise<Uint8Array> {
  const stored = await credentials.get(service).catch((cause: unknown) => {
    throw cause instanceof LostSecretError ? new DatabaseKeyError('The database key is lost', { cause }) : cause;
  });
  return decoded(stored?.password ?? (await credentials.ensure(service, username, generateSecureKey)));
}

let cachedKey: Uint8Array | undefined;

/** The key of the database, made at the first start of all. It stays in memory until the database is open. */
export function getEncryptionKey(): Promise<Uint8Array> {
  return reporting('getEncryptionKey', {}, async () => (cachedKey ??= await readKey()));
}

/** For a user who starts anew. A key that can't be used makes room for a new one; what can be read of it is kept. */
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
