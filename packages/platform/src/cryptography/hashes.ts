import { sha256 as sha256Of } from '@noble/hashes/sha2.js';
import { utf8Bytes } from './encoding';

/** Derives a key of `length` bytes from a text, with PBKDF2 and SHA-256. */
export async function pbkdf2(text: string, salt: Uint8Array, iterations: number, length: number): Promise<Uint8Array<ArrayBuffer>> {
  const key = await crypto.subtle.importKey('raw', utf8Bytes(text), 'PBKDF2', false, ['deriveBits']);
  const settings = { name: 'PBKDF2', hash: 'SHA-256', salt: new Uint8Array(salt), iterations };
  return new Uint8Array(await crypto.subtle.deriveBits(settings, key, length * 8));
}

export function sha256(bytes: Uint8Array): Uint8Array {
  return sha256Of(bytes);
}
