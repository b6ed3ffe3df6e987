import { browserStore } from '../browserStore';
import { toBase64, utf8Bytes } from '../cryptography';

const pairs = browserStore<CryptoKeyPair>('kelvo.signingKeys');
const algorithm = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256', modulusLength: 2048, publicExponent: new Uint8Array([1, 0, 1]) };

async function exported({ publicKey }: CryptoKeyPair): Promise<string> {
  return toBase64(new Uint8Array(await crypto.subtle.exportKey('spki', publicKey)));
}

/** The public keys that are being created, so that simultaneous callers get the same pair. */
const creating = new Map<string, Promise<string>>();

/** Replaces the previous key pair of the tag. */
async function create(tag: string): Promise<string> {
  const pair = await crypto.subtle.generateKey(algorithm, false, ['sign', 'verify']);
  await pairs.set(tag, pair);
  return exported(pair);
}

/** RSA keys that sign for this device. The private keys can't be exported from the browser. */
export const signingKeys = {
  /** Creates a new key pair for the tag and resolves with its public key: SPKI in base64. */
  create(tag: string): Promise<string> {
    const running = creating.get(tag) ?? create(tag).finally(() => creating.delete(tag));
    creating.set(tag, running);
    return running;
  },
  async publicKey(tag: string): Promise<string | null> {
    const pair = await pairs.get(tag);
    return pair ? exported(pair) : null;
  },
  /** PKCS#1 v1.5 with SHA-256, in base-64. */
  async sign(tag: string, text: string): Promise<string> {
    const pair = await pairs.get(tag);
    if (!pair) {
      throw new Error(`There is no signing key ${tag}`);
    }
    return toBase64(new Uint8Array(await crypto.subtle.sign(algorithm.name, pair.privateKey, utf8Bytes(text))));
  },
  remove: pairs.remove,
};
