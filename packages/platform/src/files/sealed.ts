import { joinBytes, randomBytes } from '../cryptography';
import { type Part } from '../browserStore/parts';
import { temporary } from './paths';

/**
 * Temporary files are encrypted, because deleted data stays in the browser's own files for a while. The key exists only in memory, so the
 * next run of the app can't read them any more.
 */
export const isSealed = (path: string) => path.startsWith(`${temporary}/`);

const nonceSize = 12;
let made: Promise<CryptoKey> | undefined;
const key = () => (made ??= crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']));

async function seal({ place, bytes }: Part): Promise<Part> {
  const nonce = randomBytes(nonceSize);
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv: nonce }, await key(), bytes);
  return { place, bytes: joinBytes(nonce, new Uint8Array(sealed)) };
}

export const sealAll = (parts: Part[]): Promise<Part[]> => Promise.all(parts.map(seal));

/** Resolves with `undefined` if another run of the app has encrypted the bytes. */
export async function unseal(bytes: Uint8Array): Promise<Uint8Array | undefined> {
  const [iv, sealed] = [bytes.slice(0, nonceSize), bytes.slice(nonceSize)];
  return crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await key(), sealed).then(
    (plain) => new Uint8Array(plain),
    () => undefined,
  );
}
