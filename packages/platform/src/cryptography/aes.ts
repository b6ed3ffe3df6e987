import { type CryptRequest, crypt } from './crypt';

type Bytes = Uint8Array<ArrayBuffer>;

/** AES-256 in CBC mode with PKCS#7 padding. Decrypting throws when key or data are wrong. */
export const aes256cbc = {
  encrypt(bytes: Uint8Array, key: Uint8Array, iv: Uint8Array): Promise<Bytes> {
    return run({ operation: 'encrypt', bytes, key, iv });
  },
  decrypt(bytes: Uint8Array, key: Uint8Array, iv: Uint8Array): Promise<Bytes> {
    return run({ operation: 'decrypt', bytes, key, iv });
  },
};

async function run(request: CryptRequest): Promise<Bytes> {
  return crypt(request);
}
