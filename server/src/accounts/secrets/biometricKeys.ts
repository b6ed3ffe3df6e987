import { createHash, verify } from 'node:crypto';

import { type Device } from '../accountTypes';
import { isElliptic, isRsa, readKey } from './deviceKeys';

/** Browsers use an RSA or a P-256 key, sent as SPKI in base-64. */
export function isBiometricKey(key: string): boolean {
  const publicKey = readKey(key);
  return publicKey !== null && (isRsa(publicKey) || isElliptic(publicKey));
}

const USER_PRESENT = 1;
const USER_VERIFIED = 4;

const sha256 = (data: string | Buffer) => createHash('sha256').update(data).digest();

function clientDataIn(json: Buffer): { type?: unknown; challenge?: unknown; origin?: unknown } {
  try {
    return Object(JSON.parse(json.toString())) as object;
  } catch {
    return {};
  }
}

interface Asked {
  challenge: string;
  isAppOrigin: (origin: string) => boolean;
}

/**
 * Whether `answer` proves that the user has unlocked the device's biometric key for this challenge in our app. It has three parts:
 * the authenticator data, the browser's client data and the signature over both. Stores the key's new signature counter, so a second
 * call with the same answer can return false.
 */
export function verifyBiometricSignature(device: Device, answer: string, { challenge, isAppOrigin }: Asked): boolean {
  const [said = Buffer.alloc(0), clientData = Buffer.alloc(0), signature = Buffer.alloc(0)] = answer
    .split('.')
    .map((part) => Buffer.from(part, 'base64url'));
  const client = clientDataIn(clientData);
  const isAsked = client.type === 'webauthn.get' && client.challenge === Buffer.from(challenge).toString('base64url');
  if (!isAsked || typeof client.origin !== 'string' || !isAppOrigin(client.origin)) {
    return false;
  }
  // the authenticator data: 32 bytes hash of the host name, 1 byte flags, 4 bytes signature counter
  if (said.length < 37 || !said.subarray(0, 32).equals(sha256(new URL(client.origin).hostname))) {
    return false;
  }
  const flags = said.readUInt8(32);
  const key = readKey(device.biometricKey ?? '');
  const isSigned = key !== null && verify('sha256', Buffer.concat([said, sha256(clientData)]), key, signature);
  if (!(flags & USER_PRESENT) || !(flags & USER_VERIFIED) || !isSigned) {
    return false;
  }
  const count = said.readUInt32BE(33);
  const { signatures = 0 } = device;
  if ((count > 0 || signatures > 0) && count <= signatures) {
    return false; // the key may have been copied
  }
  device.signatures = count;
  return true;
}
