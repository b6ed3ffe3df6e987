import { nowMs } from '@kelvo/platform/clock';
import { credentials } from '@kelvo/platform/credentials';
import { fromHex, pbkdf2, randomBytes, toHex, utf8Bytes } from '@kelvo/platform/cryptography';

import { reporting } from '../reporting';

const service = 'fileEncryptionKey';
const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

function randomText(length: number): string {
  // The highest bytes would favour the first letters.
  const usable = randomBytes(length * 2).filter((byte) => byte < 4 * letters.length);
  const text = Array.from(usable, (byte) => letters[byte % letters.length]).join('');
  return text.length < length ? randomText(length) : text.slice(0, length);
}

const createKey = async () => toHex(await pbkdf2(`kelvo-local-file-key-${nowMs()}`, utf8Bytes(randomText(32)), 5000, 32));

let cachedKey: string | undefined;

/** The key of the user's pictures, made at the first call of all. A store that doesn't answer is no reason for a new one. */
export function getFileEncryptionKey(): Promise<string> {
  return reporting('getFileEncryptionKey', {}, async () => {
    cachedKey = await credentials.ensure(service, 'fileEncryption', createKey);
    return cachedKey;
  });
}

/** Answers whether there is a key. */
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
