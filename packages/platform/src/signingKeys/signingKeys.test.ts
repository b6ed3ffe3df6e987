/*
 * Checks `signingKeys` with Web Crypto itself: a signature must fit the exported public key alone.
 * The tests share one key store, so each first creates the pair that it needs.
 */
import { browserStore } from '../browserStore';
import { fromBase64, utf8Bytes } from '../cryptography';
import { signingKeys } from './index';

const algorithm = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' };

async function isSigned(text: string, signature: string, publicKey: string) {
  const key = await crypto.subtle.importKey('spki', fromBase64(publicKey), algorithm, false, ['verify']);
  return crypto.subtle.verify(algorithm.name, key, fromBase64(signature), utf8Bytes(text));
}

test('signs with the key pair of the tag, and simultaneous calls create only one pair', async () => {
  // The second call starts before the first has finished and gets its promise from `creating`. Two
  // separate pairs would have different public keys.
  const [publicKey, other] = await Promise.all([signingKeys.create('device'), signingKeys.create('device')]);
  expect(other).toBe(publicKey);
  await expect(signingKeys.publicKey('device')).resolves.toBe(publicKey);
  const signature = await signingKeys.sign('device', 'Grüße');
  await expect(isSigned('Grüße', signature, publicKey)).resolves.toBe(true);

  // The first creation is over by now, so this call replaces the pair, and the old public key no
  // longer fits new signatures.
  await signingKeys.create('device');
  await expect(isSigned('Grüße', await signingKeys.sign('device', 'Grüße'), publicKey)).resolves.toBe(false);
});

test('the private key can’t be exported', async () => {
  await signingKeys.create('device');
  // Reads the store directly, because `signingKeys` never hands out the pair.
  const pair = await browserStore<CryptoKeyPair>('kelvo.signingKeys').get('device');
  expect(pair?.privateKey.extractable).toBe(false);
});

test('rejects when there is no key to sign with', async () => {
  await signingKeys.create('short-lived');
  await signingKeys.remove('short-lived');
  await expect(signingKeys.publicKey('short-lived')).resolves.toBeNull();
  await expect(signingKeys.sign('short-lived', 'text')).rejects.toThrow('no signing key');
});
