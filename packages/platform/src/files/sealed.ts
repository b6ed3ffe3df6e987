import { joinBytes, randomBytes } from '../cryptography';
import { type Part } from '../browserStore/parts';
import { temporary } from './paths';

/**
 * What is deleted stays in the browser's own files for a while. So nothing temporary reaches them in the clear: its key lives in
 * memory only, and the next run of the app can't read it any more.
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

/** Nothing where another run wrote it. */
export async function unseal(bytes: Uint8Array): Promise<Uint8Array | undefined> {
  const [iv, sealed] = [bytes.slice(0, nonceSize), bytes.slice(nonceSize)];
  return crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await key(), sealed).then(
    (plain) => new Uint8Array(plain),
    () => undefined,
  );
}
