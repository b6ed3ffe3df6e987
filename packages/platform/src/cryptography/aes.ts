import { crypt, type CryptRequest } from './crypt';
import { cryptInWorker } from './workerClient';

/** In bytes. For smaller data, sending it to the worker takes longer than the work itself. */
const bigLength = 256 * 1024;

const run = (request: CryptRequest) => (request.bytes.length < bigLength ? crypt(request) : cryptInWorker(request));

/** AES-256 in CBC mode with PKCS#7 padding. Decrypting rejects when the padding shows that key or data are wrong. */
export const aes256cbc = {
  encrypt(bytes: Uint8Array, key: Uint8Array, iv: Uint8Array): Promise<Uint8Array<ArrayBuffer>> {
    return run({ operation: 'encrypt', bytes, key, iv });
  },
  decrypt(bytes: Uint8Array, key: Uint8Array, iv: Uint8Array): Promise<Uint8Array<ArrayBuffer>> {
    return run({ operation: 'decrypt', bytes, key, iv });
  },
};
