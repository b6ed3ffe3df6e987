import { nowMs } from '@kelvo/platform/clock';
import { credentials } from '@kelvo/platform/credentials';
import { fromHex, pbkdf2, randomBytes, toHex, utf8Bytes } from '@kelvo/platform/cryptography';

import { reporting } from '../reporting';

const service = 'fileEncryptionKey';
const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

function randomText(length: number): string {
  // Bytes from 248 (four times the number of letters) on are dropped: they would make the first letters more likely.
  const usable = randomBytes(length * 2).filter((byte) => byte < 4 * letters.length);
  const text = Array.from(usable, (byte) => letters[byte % letters.length]).join('');
  return text.length < length ? randomText(length) : text.slice(0, length);
}

const createKey = async () => toHex(await pbkdf2(`kelvo-local-file-key-${nowMs()}`, utf8Bytes(randomText(32)), 5000, 32));

let cachedKey: string | undefined;

/**
 * The key for photos and other encrypted files, generated at the very first call. Rejects when the credential store fails: a new key
 * could not decrypt existing files.
 */
export function getFileEncryptionKey(): Promise<string> {
  return reporting('getFileEncryptionKey', {}, async () => {
    cachedKey = await credentials.ensure(service, 'fileEncryption', createKey);
    return cachedKey;
  });
}

/** Resolves with false when the key can't be read or created. */
export async function initializeFileEncryption(): Promise<boolean> {
  return getFileEncryptionKey().then(
    () => true,
    () => false,
  );
}

export function keyBytes(key = cachedKey): Uint8Array {
  if (!key) {
    throw new Error('Encryption key not initialized. Call getFileEncryptionKey() first.');
  }
  return fromHex(key);
}
