import { createPublicKey, createVerify, type KeyObject } from 'node:crypto';

/** A public key: SPKI in base-64. */
export function readKey(key: string): KeyObject | null {
  try {
    return createPublicKey({ key: Buffer.from(key, 'base64'), format: 'der', type: 'spki' });
  } catch {
    return null;
  }
}

export const isRsa = ({ asymmetricKeyType, asymmetricKeyDetails }: KeyObject): boolean =>
  asymmetricKeyType === 'rsa' && (asymmetricKeyDetails?.modulusLength ?? 0) >= 2048;
export const isElliptic = ({ asymmetricKeyType, asymmetricKeyDetails }: KeyObject): boolean =>
  asymmetricKeyType === 'ec' && asymmetricKeyDetails?.namedCurve === 'prime256v1';

/** A device's key is an RSA key of at least 2048 bits. */
export function isDeviceKey(key: string): boolean {
  const publicKey = readKey(key);
  return publicKey !== null && isRsa(publicKey);
}

/** Checks a base-64 signature: RSA, PKCS#1 v1.5, SHA-256 over the text as it was sent. */
export function isSignedBy(key: string | undefined, text: string, signature: string): boolean {
  const publicKey = key ? readKey(key) : null;
  return publicKey !== null && createVerify('RSA-SHA256').update(text).verify(publicKey, signature, 'base64');
}
