import { createPublicKey, createVerify } from 'node:crypto';

function read(key: string) {
  try {
    return createPublicKey({ key: Buffer.from(key, 'base64'), format: 'der', type: 'spki' });
  } catch {
    return null;
  }
}

/** A device's key is an RSA key of at least 2048 bits: SPKI in base-64. */
export function isDeviceKey(key: string): boolean {
  const publicKey = read(key);
  return publicKey?.asymmetricKeyType === 'rsa' && (publicKey.asymmetricKeyDetails?.modulusLength ?? 0) >= 2048;
}

/** Checks a base-64 signature: RSA, PKCS#1 v1.5, SHA-256 over the text as it was sent. */
export function isSignedBy(key: string | undefined, text: string, signature: string): boolean {
  const publicKey = key ? read(key) : null;
  return publicKey !== null && createVerify('RSA-SHA256').update(text).verify(publicKey, signature, 'base64');
}
